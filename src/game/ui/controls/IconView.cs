using Engine.Ui;

namespace Core.UI.Components;

/// <summary>Shows an icon in the place of its element. A template fills that with whatever it likes.</summary>
public sealed class IconView : Component
{
    private SceneObject? _living;

    /// <summary>None shows nothing.</summary>
    public Icon? Icon
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Show(value);
            }
        }
    }

    [Inject]
    private Container Container { get; set; } = null!;

    private void Show(Icon? icon)
    {
        var still = SceneObject.GetOrAdd<Image>();
        still.KeepsAspect = true;
        still.Picture = icon?.Picture;
        still.IsEnabled = still.Picture is not null;
        _living?.Destroy();
        _living = icon?.Template?.Build();
        if (_living is not null)
        {
            Container.InjectTree(_living);
            _living.Transform.SetParent(Transform, keepWorldPlace: false);
        }
    }
}
