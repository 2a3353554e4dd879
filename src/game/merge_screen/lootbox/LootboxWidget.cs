using Core.Common.Components;
using Core.Items;
using Core.PlayerProfile;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;
using Game.Look;
using Game.Merge.Configs;
using Game.Profile;

namespace Game.Merge.UI;

/// <summary>On the button that brings lootboxes onto the board: how many wait. It glows while there are any.</summary>
public sealed class LootboxWidget : ComponentListener
{
    private const string GlowParameter = "glow";
    private Label _counter = null!;
    private Animator _glowAnimator = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private LootboxGlobalConfig LootboxConfig { get; set; } = null!;

    public static LootboxWidget Build(Ui place, Action onClick, float size)
    {
        var shine = place.Child("Glow").Size(size * 1.5f, size * 1.5f).Image("ui/rays").Alpha(0).Untouchable();
        var button = place.Child("Button").RoundButton(Paint.Blue, "items/lootbox", onClick, size);
        var badge = button.Child("Badge").Anchor(0.86f, 0.14f).Size(size * 0.4f, size * 0.41f).Image("ui/round_red").Untouchable();
        var animator = place.Add<Animator>();
        var group = shine.Get<CanvasGroup>();
        RectTransform rays = shine;
        animator.State("still", 0.2f, s => s.Fade(group, 0, 0)).On(GlowParameter, false);
        animator.State("glowing", 6, s => s.Fade(group, 0, 0.9f, duration: 0.4f).Rotate(rays, 0, -360, Ease.Linear), loop: true).On(GlowParameter, true);
        var view = place.Add<LootboxWidget>();
        view._counter = badge.Child("Count").Fill(bottom: size * 0.03f).Number(Sizes.Count, Paint.Red.Rim()).Get<Label>();
        view._glowAnimator = animator;
        return view;
    }

    protected override void OnEnable()
    {
        // The animator forgets the glow when it is switched off.
        if (ProfileManager is not null)
        {
            UpdateCount();
        }
    }

    [Inject]
    private void Initialize()
    {
        SceneObject.SetActive(ProfileManager.Get<GameFeaturesRecord>().LootboxUnlocked);
        UpdateCount();
    }

    [EventHandler(LootboxEvent.UPDATED, Priority = int.MaxValue)]
    private void OnConsumableChange(ItemReference reference)
    {
        if (LootboxConfig.HasLootbox(reference))
        {
            UpdateCount();
        }
    }

    [EventHandler(LootboxEvent.UNLOCKED)]
    private void OnLootboxUnlocked()
    {
        SceneObject.SetActive(true);
        UpdateCount();
    }

    private void UpdateCount()
    {
        var count = ProfileManager.Get<MergeLootboxRecord>().Count;
        _counter.Text = $"{count}";
        _glowAnimator.SetBool(GlowParameter, count > 0);
    }
}
