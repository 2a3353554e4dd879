using Core.UI.ModuleInjection;
using Core.UI.Tooltips;
using Engine.Assets;
using Game.Look;

namespace Game.Quests.UI;

/// <summary>The tooltip of a quest has room beside the main thing.</summary>
[Template(Address)]
public static class QuestTooltip
{
    public const string Address = "Assets/GameAssets/UI/Quests/QuestTooltip";
    public const string MAIN = "main";
    public const string SIDE = "side";

    // It leaves the rows above and below free: the stars that a quest gives fly to the level, which has to be seen.
    private const float Border = 80 * Sizes.Unit;

    private static SceneObject Build() => Tooltip.Build(padding: 20 * Sizes.Unit, paper =>
    {
        var row = paper.Child("Row").Row(Sizes.Gap);
        row.Child("Side").Vertical().ModuleRoot(SIDE);
        row.Child("Main").Vertical(Sizes.SmallGap).ModuleRoot(MAIN);
    }).Fill(top: Border, bottom: Border);
}
