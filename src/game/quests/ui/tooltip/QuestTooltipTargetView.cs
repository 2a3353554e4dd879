/*
 * Supplies the pictures for the target part of the quest tooltip; title, amount, check mark and
 * tap come from the base class. One view shows the icon of the task and serves both the large and
 * the side template, the other shows an item. Each Build calls Draw for the common parts and puts
 * its own picture into the place that Draw returns.
 */
using Core.UI.Components;
using Engine.Assets;
using Engine.Ui;
using Game.Look;

namespace Game.Quests.UI;

[Template(Address)]
public sealed class QuestTooltipTargetView : QuestTooltipTargetViewBase<QuestTooltipTargetModel>
{
    public const string Address = "Assets/GameAssets/UI/Quests/TooltipTarget";

    private Image _icon = null!;

    protected override IQuestTaskModel Model => Injection.Model;

    /// <summary>
    /// Shared by both templates, which differ only in size: 120 units for the main column, 92 for
    /// the side.
    /// </summary>
    internal static SceneObject Build(float size)
    {
        var place = Ui.New("Target");
        // The view has to exist before Draw, which is called on it and fills the fields of its
        // base class.
        var view = place.Add<QuestTooltipTargetView>();
        view._icon = view.Draw(place, size).Element.Add(new Image { KeepsAspect = true });
        return place;
    }

    /// <summary>
    /// The icon made for the tooltip goes first, and the quest's usual icon stands in when there is
    /// none.
    /// </summary>
    protected override void ShowTarget() => _icon.Picture = Model.Config.TooltipIcon ?? Model.Config.Icon;

    private static SceneObject Build() => Build(size: 120 * Sizes.Unit);
}

/// <summary>A smaller one, to stand beside what is to be brought.</summary>
[Template(Address)]
public static class QuestTooltipSideTarget
{
    public const string Address = "Assets/GameAssets/UI/Quests/TooltipSideTarget";

    private static SceneObject Build() => QuestTooltipTargetView.Build(size: 92 * Sizes.Unit);
}

/// <summary>Shows an item as the target.</summary>
[Template(Address)]
public sealed class QuestTooltipTargetItemView : QuestTooltipTargetViewBase<QuestTooltipTargetItem>
{
    public const string Address = "Assets/GameAssets/UI/Quests/TooltipTargetItem";

    private ItemView _itemView = null!;

    protected override IQuestTaskModel Model => Injection.Model;

    /// <summary>
    /// Called from the base's Initialize once the injection has been taken in, so Injection can be
    /// read here.
    /// </summary>
    protected override void ShowTarget() => _itemView.Item = Injection.Item;

    private static SceneObject Build()
    {
        var place = Ui.New("Item");
        var view = place.Add<QuestTooltipTargetItemView>();
        view._itemView = view.Draw(place, size: 112 * Sizes.Unit).Item().Get<ItemView>();
        return place;
    }
}
