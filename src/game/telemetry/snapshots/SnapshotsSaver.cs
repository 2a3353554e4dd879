/*
 * Builds the cheat page for snapshots and keeps the state that its buttons work on. With a server
 * set, reading Cheats builds the widgets anew, and the widget fields point to the latest ones.
 * _snapshots is the list as last fetched; UpdateSnapshots filters it by version and environment
 * into _options, whose keys fill the snapshot dropdown and lead Selected back to the snapshot. The
 * list is empty until Refresh has run.
 */
using Core.Admin.Cheat;
using Core.Common;
using Core.Common.Server;
using Core.PlayerProfile;
using Game.Profile;
using Game.UI.Alert;

namespace Core.SnapshotSaviour;

/// <summary>
/// The page on which testers keep saved games on a server, and take one from there in the place of their own.
/// </summary>
public sealed partial class SnapshotsSaver(
    ProfileManager profileManager, ProfileReader reader, ServerConfig serverConfig, AlertManager alertManager) : ICheatProvider
{
    private const string ANY = "Any";
    private const string DEV = "Dev";
    private const string QA = "QA";

    private static readonly string[] ENVIRONMENTS = [QA, DEV];

    // What the dropdown offers. A text may contain anything, so it can't say which snapshot it means.
    private readonly SortedDictionary<string, Snapshot> _options = new(StringComparer.Ordinal);
    private List<Snapshot> _snapshots = [];
    private string _currentVersion = ANY;
    private string _currentEnvironment = QA;
    private string _currentReplaceEnvironment = QA;
    /// <summary>
    /// Null until BuildPage has run, as are the two fields below, so the buttons' methods need a
    /// built page.
    /// </summary>
    private CheatItem.Dropdown _snapshotDropdown = null!;
    private CheatItem.Dropdown _versionDropdown = null!;
    private CheatItem.Input _nameInput = null!;

    public IEnumerable<CheatList> Cheats => [new CheatList("!Snapshots", HasServer ? BuildPage() : new CheatItem.Text("No server is set."))];

    [Inject]
    private PlayerController PlayerController { get; set; } = null!;

    private bool HasServer => !string.IsNullOrEmpty(Url);

    private string? Url => serverConfig.Get(Server.SnapshotsServerURL);

    /// <summary>
    /// Needs HasServer to be true, which is checked before the page with the buttons is built. Made
    /// anew on each use, so it follows the address in the config.
    /// </summary>
    private SnapshotServer Remote => new(Url!);

    private IEnumerable<string> Versions => _snapshots.Select(snapshot => snapshot.Version).Distinct().Prepend(ANY);

    /// <summary>
    /// Null when the dropdown's text is no key of _options, as when no snapshot passes the filters.
    /// </summary>
    private Snapshot? Selected => _options.GetValueOrDefault(_snapshotDropdown.Value);

    private CheatItem.GroupV BuildPage()
    {
        _snapshotDropdown = new("", _options.Keys, text => text);
        _nameInput = new($"level_{PlayerController.PlayerRecord.Level}", text => (CheatAction.None, text)) { Title = "Name" };
        _versionDropdown = new(_currentVersion, Versions, version => Filter(ref _currentVersion, version)) { Title = "Version" };
        return new(
            new CheatItem.GroupH(_snapshotDropdown, Button("Refresh", Refresh)) { Title = "Snapshot" },
            _nameInput,
            _versionDropdown,
            new CheatItem.Dropdown(_currentEnvironment, ENVIRONMENTS, environment => Filter(ref _currentEnvironment, environment)) { Title = "Environment" },
            new CheatItem.GroupH(
                Button("Save", Save),
                Button("Load", Load),
                Button("Delete", Delete),
                Button("Replace", Replace),
                new CheatItem.Dropdown(_currentReplaceEnvironment, ENVIRONMENTS, environment => _currentReplaceEnvironment = environment)));
    }

    private static CheatItem.Button Button(string label, Func<Flow> deed) => new(label, () => deed().SafeForget(), CheatAction.None);

    /// <summary>
    /// The ref parameter lets both filter dropdowns share this: it writes to whichever field was
    /// passed, then refills the list with the new value in force.
    /// </summary>
    private string Filter(ref string filter, string value)
    {
        filter = value;
        UpdateSnapshots();
        return value;
    }

    /// <param name="reset">Whether to look at the snapshots of this version first, if there are any.</param>
    private void UpdateVersions(bool reset)
    {
        _versionDropdown.UpdateOptions(Versions);
        // After a refresh the device's own version wins if a snapshot has it; otherwise the
        // dropdown's present choice stays.
        var version = reset && Versions.Contains(Device.Version) ? Device.Version : _versionDropdown.Value;
        _versionDropdown.Execute(_versionDropdown.Options.IndexOf(version));
        _versionDropdown.ForceUpdate();
    }

    private void UpdateSnapshots()
    {
        _options.Clear();
        foreach (var snapshot in _snapshots.Where(IsWanted))
        {
            var text = $"{snapshot.Name}_{snapshot.Id}";
            // Different snapshots can give the same text: name a with id b_c and name a_b with id
            // c both give a_b_c, so the second becomes a_b_c'.
            while (!_options.TryAdd(text, snapshot))
            {
                text += "'";
            }
        }

        _snapshotDropdown.UpdateOptions(_options.Keys);
    }

    private bool IsWanted(Snapshot snapshot) =>
        snapshot.Environment == _currentEnvironment && (_currentVersion == ANY || snapshot.Version == _currentVersion);

    private void Tell(string text) => alertManager.ShowAlert(new AlertOverlayModel(text)).SafeForget();
}
