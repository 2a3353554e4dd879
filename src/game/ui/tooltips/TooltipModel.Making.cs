/*
 * Makes tooltip models already filled with text or packs. The overloads that take a target turn it
 * into parameters with BuildParameters and pass on to those that take parameters, which choose the
 * template and append the content. When the target has a TooltipParametersProvider, that decides
 * and the position passed in goes unused.
 */
using Core.Items;
using Core.Localization;

namespace Core.UI.Tooltips;

public sealed partial class TooltipModel
{
    /// <summary>What the target itself says about its tooltips, or else the position given here.</summary>
    public static TooltipParameters BuildParameters(Transform target, TooltipPosition position) =>
        target.SceneObject.Get<TooltipParametersProvider>() is { } provider
            ? provider
            : new TooltipParameters(target, position);

    /// <summary>
    /// The parameters are used as they come; a provider on the target is asked only by the overload
    /// that takes the target.
    /// </summary>
    public static TooltipModel CreateTextTooltip(TooltipParameters parameters, LocalizationText text) =>
        new TooltipModel(parameters, TextTooltip.Address).AddContentText(text);

    public static TooltipModel CreateTextTooltip(
        Transform target, LocalizationText text, TooltipPosition position = TooltipParameters.DEFAULT_RELATIVE_POSITION) =>
        CreateTextTooltip(BuildParameters(target, position), text);

    public static TooltipModel CreatePackTooltip(TooltipParameters parameters, IEnumerable<IPack> packs) =>
        new TooltipModel(parameters, PackTooltip.Address).AddContentPack(packs);

    public static TooltipModel CreatePackTooltip(
        Transform target, IEnumerable<IPack> packs, TooltipPosition position = TooltipParameters.DEFAULT_RELATIVE_POSITION) =>
        CreatePackTooltip(BuildParameters(target, position), packs);

    /// <summary>
    /// Each piece gets the number of pieces before it as its order, so the header gets 0 and the
    /// packs 1. Swapping the two calls would swap these numbers.
    /// </summary>
    public static TooltipModel CreatePackTooltip(TooltipParameters parameters, LocalizationText header, IEnumerable<IPack> packs) =>
        new TooltipModel(parameters, PackTooltip.Address).AddContentText(header).AddContentPack(packs);

    public static TooltipModel CreatePackTooltip(
        Transform target,
        LocalizationText header,
        IEnumerable<IPack> packs,
        TooltipPosition position = TooltipParameters.DEFAULT_RELATIVE_POSITION) =>
        CreatePackTooltip(BuildParameters(target, position), header, packs);
}
