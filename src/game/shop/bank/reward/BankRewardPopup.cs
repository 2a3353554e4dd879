/*
 * Shows what was bought, with one thing large below a picture and the others on trays. Build makes
 * the window and sets the view's fields, which Initialize then fills from the model. First decides
 * which pack is the large one, and PacksOnTrays leaves out just that pack, so both must go by the
 * same choice.
 */
using Core.Items;
using Core.UI.Components;
using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Drawing;
using Engine.Text;
using Engine.Ui;
using Game.Look;
using Game.Rewards;

namespace Core.Bank.View;

/// <param name="packs">What was bought.</param>
/// <param name="rewardIcon">What it looks like together. Without a picture, the first thing stands for all.</param>
public sealed class BankRewardPopupModel(IReadOnlyList<IPack> packs, Picture? rewardIcon)
    : RewardPopupModelBase(packs, BankRewardPopup.Address)
{
    public Picture? RewardIcon { get; } = rewardIcon;
}

/// <summary>Gives what was bought, however it is closed.</summary>
[Template(Address)]
public sealed class BankRewardPopup : RewardPopupViewBase<BankRewardPopupModel>
{
    /// <summary>
    /// Names the template, and the model passes it to its base, so that model and window find each
    /// other by this one constant.
    /// </summary>
    public const string Address = "Assets/GameAssets/UI/BankRewardPopup";

    private const float Width = 900 * Sizes.Unit;
    private const float Height = 680 * Sizes.Unit;
    private const float PictureSize = 270 * Sizes.Unit;
    private const float AmountSize = 64 * Sizes.Unit;

    private Image _rewardIcon = null!;
    private ItemPackView _rewardAmount = null!;
    private Anchor _rewardAnchor = null!;

    /// <summary>All but what stands large below the picture.</summary>
    protected override IEnumerable<IPack> PacksOnTrays => Model.Rewards.Where(pack => pack != First);

    /// <summary>
    /// The first consumable wins, even if other packs come before it. Without one it is the first
    /// pack, and null if nothing was bought. With a chest, 50 coins and 10 gems, where the last two
    /// are consumable, it is the coins.
    /// </summary>
    private IPack? First => Model.Rewards.FirstOrDefault(static pack => pack is ConsumablePack) ?? Model.Rewards.FirstOrDefault();

    protected override async Flow Initialize()
    {
        await base.Initialize();
        // Kept in a local, as the property searches the rewards anew each time.
        var first = First;
        // The pack's own sprite is loaded only if the model brings no picture. With no packs
        // either, the picture is null.
        _rewardIcon.Picture = Model.RewardIcon ?? (first is null ? null : AssetStore.Current.LoadNow<Item>(first.Reference)?.Sprite);
        _rewardAmount.Setup(first);
        if (first is ConsumablePack { Amount: var amount })
        {
            // Comes after Setup, so that this text is the one that stays: 50 gives "x50". Other
            // packs keep what Setup wrote.
            _rewardAmount.Amount!.Text = $"x{amount}";
        }

        // The ID is made of the item's GUID, so it changes with the pack that stands here.
        _rewardAnchor.SetId($"pack_{first?.Reference.Guid}");
    }

    private static SceneObject Build()
    {
        var window = Ui.New("BankRewardPopup");
        var view = window.Add<BankRewardPopup>();
        var body = window.WindowBody(Width, Height);
        AddRays(body, Height);
        // The coin is only a placeholder until Initialize sets the real picture.
        view._rewardIcon = body.Child("Picture").Anchor(0.5f, 0.68f).Size(PictureSize, PictureSize).Icon("items/coin").Untouchable().Get<Image>();

        var first = body.Child("First").Anchor(0.5f, 0.42f).Size(Width, AmountSize).Row(Sizes.SmallGap).Untouchable();
        view._rewardAmount = first.Add<ItemPackView>();
        var icon = first.Child("Icon").Size(AmountSize, AmountSize).Icon("items/coin");
        view._rewardAmount.Icon = icon.Get<Image>();
        view._rewardAnchor = icon.Add<Anchor>();
        view._rewardAmount.Amount = first.Child("Amount").Number(AmountSize * 0.75f, Inks.Ink).Get<Label>();
        view.AddRewards(body, Width);
        return window;
    }
}
