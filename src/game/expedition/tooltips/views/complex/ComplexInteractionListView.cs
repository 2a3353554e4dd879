/*
 * Spawns a view for each wanted thing and picks its template by the type of the model, so one list
 * can mix items and objects.
 */
using Core.UI.Components;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>A list of all that an object wants, whatever it is.</summary>
public sealed class ComplexInteractionListView : ListView
{
    public override bool UseElement => false;

    public Flow Spawn(
        IReadOnlyList<IMapInteractionTooltipItemModel> models,
        Action<IMapInteractionTooltipItemModel, MapInteractionTooltipItemBase> callback) => Spawn(models, ChooseTemplate, callback);

    /// <summary>
    /// A new kind of model needs its own case here, or spawning it throws.
    /// </summary>
    private static string ChooseTemplate(IMapInteractionTooltipItemModel model) => model switch
    {
        MapInteractionTooltipItemModel => MapInteractionTooltipItem.Address,
        MapInteractionTooltipEntityItemModel => MapInteractionTooltipEntityItem.Address,
        _ => throw new ArgumentOutOfRangeException(nameof(model), model, "Nothing shows this."),
    };
}
