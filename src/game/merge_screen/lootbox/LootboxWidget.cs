/*
 * Shows the number of waiting lootboxes on their button and keeps the button hidden until the
 * feature is unlocked. The count is read afresh from the profile each time, so repeated events
 * can't make it drift.
 */
using Core.Common.Components;
using Core.Items;
using Core.PlayerProfile;
using Engine.Ui;
using Game.Merge.Configs;
using Game.Profile;
using Game.UI;

namespace Game.Merge.UI;

/// <summary>On the button that brings lootboxes onto the board: how many wait.</summary>
public sealed class LootboxWidget : ComponentListener
{
    private CountedButton _button = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private LootboxGlobalConfig LootboxConfig { get; set; } = null!;

    public static LootboxWidget Build(Ui place, Action onClick, float size)
    {
        var view = place.Add<LootboxWidget>();
        view._button = CountedButton.Build(place, "items/lootbox", onClick, size);
        return view;
    }

    /// <summary>
    /// Runs on injection. UpdateCount writes to _button, so Build must have set it by then.
    /// </summary>
    [Inject]
    private void Initialize()
    {
        SceneObject.SetActive(ProfileManager.Get<GameFeaturesRecord>().LootboxUnlocked);
        UpdateCount();
    }

    [EventHandler(LootboxEvent.UPDATED, Priority = int.MaxValue)]
    private void OnConsumableChange(ItemReference reference)
    {
        // The event names an item; references that the config doesn't list as lootboxes leave the
        // count alone.
        if (LootboxConfig.HasLootbox(reference))
        {
            UpdateCount();
        }
    }

    [EventHandler(LootboxEvent.UNLOCKED)]
    private void OnLootboxUnlocked()
    {
        // Undoes the hiding from Initialize without rebuilding the button.
        SceneObject.SetActive(true);
        UpdateCount();
    }

    private void UpdateCount() => _button.Count = ProfileManager.Get<MergeLootboxRecord>().Count;
}
