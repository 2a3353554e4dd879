/*
 * Builds the quest list in code and wires it to the QuestList component: a scrolling column that a
 * ListView fills with quest cards.
 */
using Core.UI.Components;
using Engine.Assets;
using Engine.Ui;
using Game.Look;
using Game.UI;

namespace Game.Quests.UI;

[Template(Address)]
public partial class QuestList
{
    public const string Address = "Assets/GameAssets/UI/HUD/QuestList";

    /// <summary>
    /// FitHeight(3) makes room for three cards with their gaps, FitHeight(8) for five; the scroll
    /// helper gets the same limit.
    /// </summary>
    private const int MostAtOnce = 5;

    private static SceneObject Build()
    {
        // The height is 0 until Spawn calls FitHeight.
        var list = Ui.New("Quests").Size(QuestWidget.Size, 0);
        var view = list.Add<QuestList>();
        var content = list.Scroll().Vertical(Sizes.SmallGap, align: Align.UpperCenter);
        view._scrollPanelHelper = list.Element.Add(new ScrollRectHelper { IgnoreScrollElementCount = MostAtOnce });
        view._content = content.Add<ListView>();
        view._content.Element = QuestWidget.Address;
        return list;
    }

    // As high as its quests; more than a handful scroll.
    private void FitHeight(int count) => new Ui(SceneObject).Size(
        QuestWidget.Size, Math.Min(count, MostAtOnce) * (QuestWidget.Size + Sizes.SmallGap));
}
