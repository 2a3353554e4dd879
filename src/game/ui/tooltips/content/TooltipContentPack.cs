/*
 * Fills a tooltip with a list of item packs. The injection falls back to this template's Address
 * when no key is given and builds its instance ID from the order, so order 2 gives "pack_2".
 * Initialize then spawns one TooltipPackView per pack into the list that Build wired up.
 */
using Core.Items;
using Core.UI.Components;
using Core.UI.ModuleInjection;
using Engine.Assets;
using Engine.Ui;
using Game.Look;

namespace Core.UI.Tooltips;

/// <summary>Items with their amounts in a tooltip.</summary>
public sealed class TooltipContentPackInjection(IEnumerable<IPack> packs, object? key, int order)
    : UIModuleInjection(key ?? TooltipContentPack.Address, Tooltip.Slot, $"pack_{order}", order)
{
    /// <summary>
    /// Copied into a list of its own, so later changes to the caller's sequence don't reach the
    /// tooltip.
    /// </summary>
    public List<IPack> Packs { get; } = [.. packs];
}

[Template(Address)]
public sealed class TooltipContentPack : UIModule<TooltipContentPackInjection>
{
    public const string Address = "Assets/GameAssets/UI/Tooltips/PackContent";

    private ListView _packs = null!;

    public override async Flow Initialize(IUIModuleInjection injection)
    {
        await base.Initialize(injection);
        await _packs.Spawn<IPack, TooltipPackView>(Injection.Packs);
    }

    private static SceneObject Build()
    {
        var row = Ui.New("Packs").Horizontal(spacing: Sizes.Gap);
        var view = row.Add<TooltipContentPack>();
        view._packs = row.Add<ListView>();
        view._packs.Element = TooltipPackView.Address;
        return row;
    }
}
