/*
 * Takes messages off the queue and turns them into log lines, profile changes and analytics
 * properties. LateTick handles one message per call and picks the handler by type. Attribution and
 * session messages and the delayed UpdateIDs all lead to UpdateIds, which asks the SDK for the
 * current ids. The advertising id comes back as a further queued message, so this class writes the
 * profile only within LateTick.
 */
namespace Adjust;

/// <summary>What the service tells, one thing a frame: it does so on threads of its own, and the profile belongs to the frame.</summary>
public sealed partial class AdjustManager
{
    public void LateTick()
    {
        if (!_commands.TryDequeue(out var command))
        {
            return;
        }

        switch (command)
        {
            case AdjustAttribution attribution:
                OnAttributionChanged(attribution);
                break;
            case Deeplink deeplink:
                Log.Info($"[Adjust] Deeplink URL: {deeplink.Link}");
                break;
            case AdjustSession session:
                OnSession(session);
                break;
            // Has to stand before the plain AdjustEvent case, which would otherwise take successes
            // too and log them as failures.
            case AdjustEvent { IsSuccess: true } success:
                Log.Info($"[Adjust] Event Success\n{success.Info}");
                break;
            case AdjustEvent failure:
                Log.Warning($"[Adjust] Event Failure\n{failure.Info}");
                break;
            case AdvertID advertID:
                UpdateAdvertID(advertID.OldID, advertID.NewID);
                break;
            case UpdateIDs:
                UpdateIds();
                break;
        }
    }

    private static string? Text(string? text) => string.IsNullOrWhiteSpace(text) ? null : text;

    private void OnAttributionChanged(AdjustAttribution attribution)
    {
        Log.Info($"[Adjust] Attribution changed\n{attribution.Info}");
        // Blank names become Organic and None, so the profile is no longer empty and OnSession
        // leaves it alone. The event below still sends the values as they came.
        Profile.Network = Text(attribution.Network) ?? "Organic";
        Profile.Campaign = Text(attribution.Campaign) ?? "None";
        KTS?.SetProperties(new() { ["client_media_source"] = Profile.Network, ["client_campaign"] = Profile.Campaign });
        KTS?.LogEvent("adjust", new()
        {
            ["adjust_id"] = attribution.AdjustID,
            ["adgroup"] = attribution.AdGroup,
            ["network"] = attribution.Network,
            ["campaign"] = attribution.Campaign,
            ["creative"] = attribution.Creative,
            ["cost_type"] = attribution.CostType,
            ["cost_amount"] = attribution.CostAmount,
            ["cost_currency"] = attribution.CostCurrency,
            ["tracker_name"] = attribution.TrackerName,
            ["tracker_token"] = attribution.TrackerToken,
        });
        UpdateIds();
    }

    private void OnSession(AdjustSession session)
    {
        if (!session.IsSuccess)
        {
            Log.Warning($"[Adjust] Session Failure\n{session.Info}");
            UpdateIds();
            return;
        }

        Log.Info($"[Adjust] Session Success\n{session.Info}");
        UpdateIds();
        // Fills the names only while both are empty, so an attribution handled earlier stays. A
        // blank answer is stored as empty, not as Organic, which lets a later session try again.
        if (Profile is { Network: "", Campaign: "" } && Sdk!.Attribution is { } attribution)
        {
            Profile.Network = Text(attribution.Network) ?? "";
            Profile.Campaign = Text(attribution.Campaign) ?? "";
        }
    }

    private void UpdateIds()
    {
        // Sdk can't be null here: messages enter the queue only after Setup has found one.
        UpdateAdjustID(Profile.AdjustID, Sdk!.DeviceID);
        // Read now, on the frame, because the answer may arrive on another thread, which must not
        // touch the profile. That callback only compares and queues.
        var known = Profile.AdvertID;
        Sdk.RequestAdvertID(id =>
        {
            if (Text(id) is { } text && text != known)
            {
                _commands.Enqueue(new AdvertID(text, known));
            }
        });
        if (Sdk.TrackingStatus is { } status)
        {
            KTS?.SetProperty("tracking", status);
        }
    }

    private void UpdateAdjustID(string old, string? id)
    {
        if (IsNew("Adjust", "adjust_id", old, id))
        {
            // IsNew answers false for a blank id, so this one is not null.
            Profile.AdjustID = id!;
        }
    }

    private void UpdateAdvertID(string old, string? id)
    {
        if (IsNew("Advert", "advert_id", old, id))
        {
            Profile.AdvertID = id!;
        }
    }

    /// <summary>Reports the id, and answers whether it is to be kept.</summary>
    private bool IsNew(string name, string property, string old, string? id)
    {
        if (Text(id) is null)
        {
            Log.Warning($"[Adjust] Update {name} ID: newID is EMPTY, keeping old: {old}");
            return false;
        }

        // Sent even when the id is unchanged; only the return value decides whether the caller
        // stores it. With old "a" and id "a" the property is set and the answer is false.
        KTS?.SetProperty(property, id);
        Log.Info($"[Adjust] Update {name} ID: " + (id == old ? $"not changed, keeping old: {old}" : $"{old} -> {id}"));
        return id != old;
    }

    /// <summary>An advertisement wants to open a place of the game.</summary>
    public sealed record Deeplink(string Link) : AdjustCallback;

    /// <summary>
    /// Carries the id known when the request was made, which IsNew then compares and logs.
    /// </summary>
    private sealed record AdvertID(string NewID, string OldID) : AdjustCallback;

    private sealed record UpdateIDs : AdjustCallback;
}
