using Engine.Assets;

namespace Dialogs;

/// <summary>What people say to each other. The asset's name is the dialog's name in reports.</summary>
public sealed class Dialog : ConfigAsset
{
    private readonly IDialogPreferences? _preferences = new NarrativeDialogPreferences();
    [Needed]
    private readonly List<IDialogEntry> _entries = [];

    public IDialogPreferences? Preferences => _preferences;

    public IReadOnlyList<IDialogEntry> Entries => _entries;
}
