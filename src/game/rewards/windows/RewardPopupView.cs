using Core.UI.Components;
using Core.UI.Components.Window;
using Engine.Motion;
using Engine.Ui;
using Game.Look;

namespace Game.Rewards;

/// <summary>Rewards with a few words on what they are for. Each feature has it with a picture of its own.</summary>
public sealed class RewardPopupView : RewardPopupViewBase<RewardPopupModel>
{
    private const string ShowTrigger = "show";
    private const float Width = 900 * Sizes.Unit;
    private const float Height = 680 * Sizes.Unit;
    private const float PictureSize = 250 * Sizes.Unit;

    private LocalizationModule _localizationModule = null!;
    private Animator _animator = null!;

    /// <summary>Draws such a window around a picture.</summary>
    internal static SceneObject Build(string name, string picture)
    {
        var window = Ui.New(name);
        var view = window.Add<RewardPopupView>();
        var body = window.WindowBody(Width, Height);

        // It has no paper of its own, and often opens over another window.
        new Ui(window.Element.Transform.Find("Veil")!.SceneObject).Tint(WindowBuilder.VeilColor.WithAlpha(0.9f));
        AddRays(body, Height);

        var gift = body.Child("Picture").Anchor(0.5f, 0.58f).Size(PictureSize, PictureSize).Icon(picture).Untouchable();
        view._animator = gift.Add<Animator>();
        view._animator.State("Idle");
        view._animator.State("Shown", 0.5f, s => s.Scale(gift, 0.6f, 1, Ease.OutBack)).On(ShowTrigger);

        view._localizationModule = body.Child("Header").Anchor(0.5f, 1).Pivot(0.5f, 1).Size(760 * Sizes.Unit, 70 * Sizes.Unit).Title()
            .Untouchable().Get<LocalizationModule>();
        view.AddRewards(body, Width);
        return window;
    }

    protected override async Flow Initialize()
    {
        await base.Initialize();
        if (Model.RewardHeaderKey is { } header)
        {
            _localizationModule.UpdateKey(header);
        }
        else
        {
            _localizationModule.Clear();
        }
    }

    protected override Flow ShowCompletion()
    {
        _animator.SetTrigger(ShowTrigger);
        return base.ShowCompletion();
    }
}
