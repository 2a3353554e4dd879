/*
 * Passes milestones on to whichever of Adjust, Facebook and Firebase are present; a missing one is
 * skipped. Each handler builds an event name and hands it to Track, except for purchases, which go
 * to Facebook with their payment details and to Adjust as a bare event.
 */
using Adjust;
using Core.Common;
using Core.Interface.Facebook;
using Core.Interface.Firebase;
using Core.Purchasing.Runtime;
using Game.Location;
using Game.Profile.Events;

namespace Game.Analytics;

/// <summary>Tells the outside services how far players get.</summary>
public sealed class MarketingTracker
{
    [Inject(Optional = true)]
    private IAdjustManager? AdjustManager { get; set; }

    [Inject(Optional = true)]
    private IFacebookManager? FacebookManager { get; set; }

    [Inject(Optional = true)]
    private IFirebaseManager? FirebaseManager { get; set; }

    [Inject]
    private LocationConfigMap Config { get; set; } = null!;

    [EventHandler(ApplicationEventSignal.STARTED)]
    private void TrackStart() => Track("app_opened");

    [EventHandler(LevelOfProfileEvent.LEVEL_UP)]
    private void TrackLevel(int level) => Track($"level_{level}");

    /// <summary>
    /// Episode numbers are places in Config.Locations counted from 0, so the third location gives
    /// unlock_episode_2. Reordering that list changes the names that are reported.
    /// </summary>
    [EventHandler(LocationEvent.UNLOCK)]
    private void TrackUnlock(string locationID) => Track($"unlock_episode_{EpisodeOf(locationID)}");

    [EventHandler(LocationEvent.COMPLETE)]
    private void TrackComplete(string locationID) => Track($"complete_episode_{EpisodeOf(locationID)}");

    [EventHandler(LocationEvent.FINISH)]
    private void TrackFinish(string locationID) => Track($"finish_episode_{EpisodeOf(locationID)}");

    [EventHandler(PurchaseEvent.SUCCESS)]
    private void TrackPurchase(Purchase purchase)
    {
        // The metadata has to be there by the time SUCCESS is raised, since the payment's details
        // are read from it below.
        var payment = purchase.Metadata!;
        FacebookManager?.TrackPurchase((float)Math.Round(payment.Price, 2), payment.Currency, payment.StoreID, payment.TransactionID);
        AdjustManager?.Track("purchase");
    }

    // The home location is no episode and counts as -1.
    private int EpisodeOf(string locationID) => Config.Locations.ToList().FindIndex(location => location.ID == locationID);

    private void Track(string @event)
    {
        AdjustManager?.Track(@event);
        FacebookManager?.Track(@event);
        FirebaseManager?.Track(@event);
    }
}
