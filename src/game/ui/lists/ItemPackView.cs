using Core.Common;
using Core.Items;
using Engine.Text;

namespace Core.UI.Components;

/// <summary>Shows an item and how much of it.</summary>
public sealed class ItemPackView : ItemView
{
    private IPack? _pack;

    public Label? Amount { get; set; }

    /// <summary>Stands before the amount: a plus where it could be taken for a price.</summary>
    public string Sign { get; set; } = "";

    /// <summary>None shows nothing.</summary>
    public IPack? Pack
    {
        get => _pack;
        set => Setup(value);
    }

    public void Setup(IPack? pack)
    {
        _pack = pack;
        Item = pack?.Reference;
        if (Amount is not null)
        {
            Amount.Text = pack switch
            {
                ConsumablePack consumable => $"{Sign}{consumable.Amount}",
                TransientPack transient => $"{Sign}{transient.Amount}",
                UnlimitedPack unlimited => Time.WidgetFormat(unlimited.Period),

                // What one has for good has no number.
                _ => "",
            };
        }
    }
}

/// <summary>An element of a list that shows a pack, such as a reward.</summary>
public sealed class ListItemPackView : ListViewComponent<IPack>
{
    public ItemPackView? ItemPackView { get; set; }

    public override Flow Initialize()
    {
        ItemPackView?.Setup(Model);
        return Flow.Completed;
    }
}
