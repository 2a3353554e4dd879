/*
 * Shows two numbers side by side and marks whether the first reaches the second. Build creates the
 * labels and must run before a count is set, since SetCount writes into them. Setting either
 * number goes through SetCount, so texts and state change together.
 */
using Core.UI.StateView;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Crafting.UI;

/// <summary>Counts what the player has against what is needed.</summary>
public sealed class CollectiblesTextCounter : Component
{
    public const string ENOUGH = "Enough";
    public const string NOT_ENOUGH = "NotEnough";

    private Label _current = null!;
    private Label _required = null!;
    private StateViewContainer _stateViewContainer = null!;
    private int _currentValue;
    private int _requiredValue;

    public int Current
    {
        get => _currentValue;
        // Passes the other number on unchanged, so that the comparison is made anew.
        set => SetCount(value, _requiredValue);
    }

    public int Required
    {
        get => _requiredValue;
        set => SetCount(_currentValue, value);
    }

    public void SetCount(int current, int required)
    {
        (_currentValue, _requiredValue) = (current, required);
        _current.Text = $"{current}";
        _required.Text = $"{required}";
        // Equal is enough: 3 of 3 gives Enough, 2 of 3 NotEnough.
        _stateViewContainer.State = current < required ? NOT_ENOUGH : ENOUGH;
    }

    /// <summary>Writes into an element that has its size.</summary>
    internal static CollectiblesTextCounter Build(Ui place)
    {
        place.States(ENOUGH, NOT_ENOUGH);
        var counter = place.Add<CollectiblesTextCounter>();
        var (current, required) = place.OutOf(static text => text.Heading().Untouchable());
        // Just the player's number changes colour; the required one keeps its own.
        counter._current = current.When(NOT_ENOUGH, static text => text.Tint(Inks.Lacking)).Otherwise(static text => text.Tint(Inks.Ink))
            .Get<Label>();
        counter._required = required.Get<Label>();
        counter._stateViewContainer = place.Get<StateViewContainer>();
        return counter;
    }
}
