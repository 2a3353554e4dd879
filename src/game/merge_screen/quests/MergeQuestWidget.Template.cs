using Core.UI.Components;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Merge.UI;

[Template(Address)]
public sealed partial class MergeQuestWidget
{
    public const string Address = "Assets/GameAssets/UI/Merge/QuestCard";

    private const int Goals = 3;
    private const float Goal = 80 * Sizes.Unit;

    /// <summary>Makes a place a column of such cards.</summary>
    public static ListView BuildList(Ui place)
    {
        place.Vertical(Sizes.Gap, align: Align.UpperCenter);
        var list = place.Add<ListView>();
        list.Element = Address;
        return list;
    }

    private static SceneObject Build()
    {
        var card = Ui.New("Quest").Size(302 * Sizes.Unit, 130 * Sizes.Unit).Card();
        card.Horizontal(Sizes.SmallGap);
        card.Element.GetOrAdd<LayoutElement>().KeepsSize = true;
        var widget = card.Add<MergeQuestWidget>();
        for (var i = 0; i < Goals; i++)
        {
            var tray = card.Child($"Goal {i + 1}");
            var item = tray.ItemTray(Goal).Get<ItemView>();
            var count = tray.Child("Count").Dock(Edge.Bottom, 24 * Sizes.Unit, -8 * Sizes.Unit).Count();
            widget._goals.Add((item, count.Get<Label>()));
        }

        return card;
    }
}
