/*
 * Runs the page's buttons against the server and the player's profile. Save and Replace both go
 * through Upload, which describes the current profile as a snapshot, sends it and then calls
 * Refresh to fetch the list anew. Delete and Load act on the selected snapshot and do nothing
 * without one. A request that fails is caught and logged here.
 */
using System.Globalization;
using System.Text;
using Core.Common;
using Core.JsonCore;

namespace Core.SnapshotSaviour;

/// <summary>What the buttons do.</summary>
public sealed partial class SnapshotsSaver
{
    /// <summary>
    /// True from the start of an upload until the list has been refreshed after it; a second Save
    /// or Replace in that time is dropped.
    /// </summary>
    private bool _loading;

    private async Flow Refresh()
    {
        try
        {
            _snapshots = await Remote.List();
        }
        catch (Exception error)
        {
            Log.Error($"[Snapshots] Failed to load: {error.Message}");
            // Leaves the old list in place, so a failed refresh doesn't empty the dropdowns.
            return;
        }

        UpdateVersions(reset: true);
        Log.Info("[Snapshots] Snapshot refreshed");
    }

    private Flow Save() => Upload(Device.Version, _currentEnvironment, id: "");

    private Flow Replace() => Selected is { } old ? Upload(old.Version, _currentReplaceEnvironment, old.Id) : Flow.Completed;

    private async Flow Upload(string version, string environment, string id)
    {
        if (_nameInput.Value == "")
        {
            Tell("Enter name!");
            return;
        }

        if (_loading)
        {
            return;
        }

        _loading = true;
        try
        {
            await Remote.Upload(Describe(version, environment), id);
            Tell("Snapshot Saved");
            Log.Info($"[Snapshots] Saved {id}");
        }
        catch (Exception error)
        {
            Log.Error($"[Snapshots] Failed to save {id}: {error.Message}");
        }
        finally
        {
            // Runs after a failed upload too, while _loading still blocks the next one.
            await Refresh();
            _loading = false;
        }
    }

    private Snapshot Describe(string version, string environment)
    {
        profileManager.Save(force: true);
        return new Snapshot
        {
            Name = string.Create(CultureInfo.InvariantCulture, $"{_nameInput.Value}_{Clock.Current.Now:dd_MMM_HH_mm}"),
            Version = version,
            Environment = environment,
            Data = Convert.ToBase64String(Encoding.UTF8.GetBytes(Json.Serialize(profileManager.Profile))),
        };
    }

    private async Flow Delete()
    {
        if (Selected is not { } snapshot)
        {
            return;
        }

        try
        {
            await Remote.Delete(snapshot.Id);
        }
        catch (Exception error)
        {
            Log.Error($"[Snapshots] Failed to delete {snapshot.Id}: {error.Message}");
            return;
        }

        _snapshots.Remove(snapshot);
        // Keeps the chosen version, where Refresh may jump back to the device's own.
        UpdateVersions(reset: false);
        Tell("Snapshot Deleted");
        Log.Info($"[Snapshots] Snapshot deleted {snapshot.Id}");
    }

    /// <summary>The game goes on with the snapshot at its next start. One that it couldn't read changes nothing.</summary>
    private async Flow Load()
    {
        if (Selected is not { Data: not "" } snapshot)
        {
            return;
        }

        try
        {
            var profile = snapshot.Profile;
            // A trial run whose result is dropped: if it throws, Exchange below is never reached.
            reader.Read(profile, out _);
            await profileManager.Exchange(profile);
        }
        catch (Exception error)
        {
            Tell("Snapshot can't be loaded");
            Log.Error($"[Snapshots] Failed to load {snapshot.Id}: {error.Message}");
        }
    }
}
