namespace Core.UI.Components;

/// <summary>The ordinary anchor: it can be found by its name while it is switched on.</summary>
public class Anchor : BaseComponentAnchor
{
    private string _id = "";

    public override string Id => _id;

    public void SetId(string id)
    {
        if (!SceneObject.IsActive)
        {
            _id = id;
            return;
        }

        Unregister();
        _id = id;
        Register();
    }

    public void Register()
    {
        if (!string.IsNullOrEmpty(Id))
        {
            AnchorManager.Register(this);
        }
    }

    public void Unregister() => AnchorManager.Unregister(this);

    protected override void OnEnable() => Register();

    protected override void OnDisable() => Unregister();
}
