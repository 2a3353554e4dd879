using Core.UI.Components.Window;
using Engine.Flows;
using Engine.Text;

/// <summary>What one opening of the <see cref="NoteWindow"/> shows.</summary>
public sealed class NoteModel(string text) : WindowModel(NoteWindow.Address)
{
    public string Text { get; } = text;
}

/// <summary>Shows a few words until the player closes it: the smallest window there can be.</summary>
public sealed partial class NoteWindow : Window<NoteModel>
{
    private Label _text = null!;

    protected override Flow Initialize()
    {
        _text.Text = Model.Text;
        return Flow.Completed;
    }
}
