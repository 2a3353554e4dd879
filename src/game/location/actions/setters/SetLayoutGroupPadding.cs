using Engine.Drawing;
using Engine.Ui;

namespace Game.Location.Actions;

/// <summary>Changes the room that a layout keeps free at its edges.</summary>
public sealed class SetLayoutGroupPadding : TargetAction<LayoutGroup>
{
    public Insets Padding { get; init; }

    protected override Flow OnExecute(LayoutGroup target, CancellationToken token)
    {
        target.Padding = Padding;
        return Flow.Completed;
    }
}
