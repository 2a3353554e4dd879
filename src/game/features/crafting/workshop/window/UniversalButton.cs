/*
 * Makes one button out of three looks, of which the state shows one: green, grey or with a price.
 * Build creates all three as children of the same place and leads their taps to the same handler,
 * which raises Clicked whatever the state is. The owner therefore has to check State itself before
 * it acts, and can answer a tap on a grey button with ShowTooltip.
 */
using Core.Localization;
using Core.UI.Components;
using Core.UI.StateView;
using Core.UI.Tooltips;
using Core.UI.Tooltips.Components;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Crafting.UI;

/// <summary>
/// Chooses the look only; Disabled doesn't keep taps from the owner.
/// </summary>
public enum UniversalButtonState
{
    Normal = 0,
    Disabled = 1,

    /// <summary>It costs coins.</summary>
    Purchase = 2,
}

/// <summary>A button whose colour says whether it does something. It hears each tap, so that its owner can say why not.</summary>
public sealed class UniversalButton : Component
{
    public const string STATE_NORMAL = "Normal";
    public const string STATE_DISABLED = "Disabled";
    public const string STATE_PURCHASE = "Purchase";

    /// <summary>
    /// Holds the texts of the normal and the disabled look, so that both change together.
    /// </summary>
    private readonly List<LocalizationModule> _captions = [];
    private StateViewContainer _stateViewContainer = null!;
    private Label _cost = null!;
    private TooltipPresenter _tooltipPresenter = null!;
    private UniversalButtonState _state;

    public event Action<UniversalButton>? Clicked;

    public UniversalButtonState State
    {
        get => _state;
        set
        {
            _state = value;
            _stateViewContainer.State = value switch
            {
                UniversalButtonState.Purchase => STATE_PURCHASE,
                UniversalButtonState.Disabled => STATE_DISABLED,
                _ => STATE_NORMAL,
            };
        }
    }

    /// <summary>
    /// Only the label of the priced look is written, so a cost can be set in any state and is seen
    /// once the state is Purchase.
    /// </summary>
    public int Cost
    {
        set => _cost.Text = $"{value}";
    }

    public LocalizationText Caption
    {
        set => _captions.ForEach(caption => caption.UpdateKey(value));
    }

    public void ShowTooltip(LocalizationText text) => _tooltipPresenter.ShowTooltip(text);

    internal static UniversalButton Build(Ui place, LocalizationText caption, float width, float height)
    {
        place.Size(width, height).States(STATE_NORMAL, STATE_DISABLED, STATE_PURCHASE);
        // The component is added before the looks are made, because each of them takes its
        // OnClick.
        var button = place.Add<UniversalButton>();
        var normal = place.Child("Normal").GreenButton(caption, button.OnClick, width, height).ShownIn(STATE_NORMAL);
        var disabled = place.Child("Disabled").GreyButton(caption, button.OnClick, width, height).ShownIn(STATE_DISABLED);
        button._cost = place.Child("Purchase").ShownIn(STATE_PURCHASE).PriceButton(button.OnClick, width, height).Amount;
        // Inactive children are searched too, since the look that isn't shown at the moment may be
        // switched off. The priced look is left out, as it shows an amount instead of the caption.
        button._captions.AddRange(new[] { normal, disabled }.Select(static look =>
            look.Element.GetInChildren<LocalizationModule>(includeInactive: true)!));
        button._stateViewContainer = place.Get<StateViewContainer>();
        button._tooltipPresenter = place.Add<TooltipPresenter>();

        // Above the button stands what the tooltip is about.
        button._tooltipPresenter.Position = TooltipPosition.Below;
        return button;
    }

    private void OnClick() => Clicked?.Invoke(this);
}
