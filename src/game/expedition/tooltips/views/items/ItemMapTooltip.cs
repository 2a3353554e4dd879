using System.Globalization;
using Core.UI.Components;
using Engine.Text;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>A bubble that shows an item and, where there is room, its amount.</summary>
public class ItemMapTooltip : MapTooltipBase<BaseMapItemTooltipModel>
{
    internal Label? Count { get; set; }

    internal ItemView Icon { get; set; } = null!;

    protected override async Flow ShowInitiation()
    {
        await base.ShowInitiation();
        Icon.Item = Model.Pack.Reference;
        Count?.Text = Model.Pack.Amount.ToString(CultureInfo.InvariantCulture);
    }
}
