/*
 * Shows the chosen value on a button that unfolds a grid of options and folds it again. A choice
 * runs the item, redraws the button and only then tells the menu through Next, which may destroy
 * this component. _options is null exactly while the grid is folded.
 */
using Core.Admin.Cheat;
using Engine.Ui;
using Game.Look;

namespace Game.Cheats;

/// <summary>A value whose options unfold below it.</summary>
internal sealed class CheatDropdown : Component
{
    private Ui _button;
    private SceneObject? _options;

    public required CheatItem.Dropdown Choice { get; init; }

    /// <summary>Told what the menu does after a choice.</summary>
    public required Action<CheatAction> Next { get; init; }

    private string Shown => Choice.Value == "" ? "Choose" : Choice.Value;

    protected override void OnCreate()
    {
        var place = new Ui(SceneObject).Vertical(CheatRows.Gap, align: Align.UpperLeft).Fit();
        _button = place.Child("Choice").GoldButton(default, Unfold, height: CheatRows.Height);
        Refresh();
        Choice.Updated += Refresh;
    }

    protected override void OnDestroy() => Choice.Updated -= Refresh;

    private void Refresh()
    {
        Fold();
        // Sized for the widest option, so the button keeps its width whichever is chosen; the
        // appended text also gives Max an element when there are no options.
        CheatRows.Inscribe(_button.Size(Choice.Options.Append(Shown).Max(CheatRows.WidthOf), CheatRows.Height), Shown);
    }

    private void Unfold()
    {
        if (_options is not null)
        {
            Fold();
            return;
        }

        var width = Choice.Options.Select(CheatRows.WidthOf).DefaultIfEmpty(CheatRows.WidestButton).Max();
        // Options of 10 letters are 230 wide: 1048 / 238 gives 4 columns. WidthOf never exceeds
        // WidestButton, so there is at least one.
        var columns = (int)((CheatRows.WidestButton + CheatRows.Gap) / (width + CheatRows.Gap));
        var options = new Ui(SceneObject).Child("Options").Grid(width, CheatRows.Height, CheatRows.Gap, columns).Fit();
        for (var i = 0; i < Choice.Options.Count; i++)
        {
            // A copy for each round; the lambda would otherwise see the loop's final i.
            var index = i;
            CheatRows.Inscribe(options.Child(Choice.Options[i]).BlueButton(default, () => Choose(index), width, CheatRows.Height), Choice.Options[i]);
        }

        _options = options;
    }

    private void Fold()
    {
        _options?.Destroy();
        _options = null;
    }

    private void Choose(int index)
    {
        var next = Choice.Execute(index);
        Refresh();
        Next(next);
    }
}
