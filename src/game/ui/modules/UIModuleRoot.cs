using Engine.Ui;

namespace Core.UI.ModuleInjection;

/// <summary>
/// A slot for modules. They lie in it by their order; if a component beside it compares modules, as that one says.
/// </summary>
public sealed class UIModuleRoot : Component
{
    private readonly List<UIModule> _injections = [];

    public string ID { get; set; } = "";

    public IReadOnlyList<UIModule> Injections => _injections;

    public UIModule? Find(string instanceID) => _injections.Find(module => module.InstanceID == instanceID);

    internal void Insert(UIModule module)
    {
        TakePart(true);
        if (SceneObject.Get<IComparer<UIModule>>() is { } comparer)
        {
            _injections.Add(module);
            _injections.Sort(comparer);
            _injections.ForEach(static listed => listed.Transform.SetLast());
            return;
        }

        var index = _injections.FindLastIndex(listed => listed.Order <= module.Order) + 1;
        _injections.Insert(index, module);
        module.Transform.SiblingIndex = index;
    }

    /// <summary>False when the module has left already.</summary>
    internal bool Remove(UIModule module)
    {
        var isRemoved = _injections.Remove(module);
        TakePart(_injections.Count > 0);
        return isRemoved;
    }

    internal void Clear()
    {
        _injections.Clear();
        TakePart(false);
    }

    protected override void OnCreate() => TakePart(_injections.Count > 0);

    // An empty slot takes no gap between its neighbours.
    private void TakePart(bool takesPart) => SceneObject.GetOrAdd<LayoutElement>().IgnoresLayout = !takesPart;
}
