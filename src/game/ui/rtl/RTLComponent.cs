using Core.Localization;
using Engine.Text;

namespace Core.UI.Components.RTL;

/// <summary>Something that is arranged the other way round where people read from right to left.</summary>
public abstract class RTLComponent : Component, ILocalizable
{
    private bool _rtl;

    [Inject(Optional = true)]
    private ILocalizationManager? LocalizationManager { get; set; }

    public void Localize()
    {
        var rtl = Fonts.ReadsRightToLeft;
        if (rtl != _rtl)
        {
            _rtl = rtl;
            Validate(rtl);
        }
    }

    /// <summary>The reading direction has changed.</summary>
    protected abstract void Validate(bool rtl);

    protected override void OnDestroy() => LocalizationManager?.RemoveLocalizable(this);

    [Inject]
    private void Follow()
    {
        LocalizationManager?.AddLocalizable(this);
        Localize();
    }
}
