using Core.Items;
using Core.Localization;
using Core.UI.ModuleInjection;

namespace Core.UI.Tooltips;

/// <summary>
/// One tooltip: its place, and pieces of content one below the other. Make it with <see cref="CreateTextTooltip(Transform,
/// LocalizationText, TooltipPosition)"/> or its neighbours and open it with the <see cref="TooltipController"/>.
/// </summary>
public sealed partial class TooltipModel(TooltipParameters parameters, string? templateKey = null)
    : UIModel(templateKey ?? Tooltip.Address)
{
    public TooltipModel(Transform target, TooltipPosition position)
        : this(BuildParameters(target, position))
    {
    }

    public TooltipParameters Parameters { get; } = parameters;

    public List<IUIModuleInjection> Injections { get; } = [];

    /// <summary>What a tap on the tooltip does.</summary>
    public Action? ClickCallback { get; set; }

    /// <summary>Called when the tooltip is gone.</summary>
    public Action? CloseCallback { get; set; }

    public TooltipModel AddContent(IUIModuleInjection injection)
    {
        Injections.Add(injection);
        return this;
    }

    public TooltipModel AddContentText(LocalizationText text) =>
        AddContent(new TooltipContentTextInjection(text, key: null, $"text_{Injections.Count}", Injections.Count));

    public TooltipModel AddContentPack(IEnumerable<IPack> packs) =>
        AddContent(new TooltipContentPackInjection(packs, key: null, Injections.Count));

    /// <summary>Whether the other shows the same pieces at the same place, whatever they say.</summary>
    public bool ContentEquals(object? other) =>
        ReferenceEquals(this, other)
        || (other is TooltipModel tooltip
            && tooltip.Parameters == Parameters
            && tooltip.Injections.Count == Injections.Count
            && Injections.TrueForAll(tooltip.Injections.Contains));
}
