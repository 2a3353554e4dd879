/*
 * Decides which objects carry the mark for a half-paid interaction. Initialize goes through the
 * saved records once, and afterwards the events keep the marks up to date: FILL may open one,
 * READY and REMOVED close it. Both ways in lead through MarkIfBegun, which enters each model in
 * _models under the object's number, so that OnDone can find it.
 */
using Core.UI;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Events;

namespace Game.Location.UI;

/// <summary>Marks the objects of an expedition for which some pieces have been given.</summary>
public sealed class ComplexInteractionInProgressInlayController : UIController<ComplexInteractionInProgressInlayModel>
{
    // Those that are complete stay: they must not be marked again.
    private readonly Dictionary<int, ComplexInteractionInProgressInlayModel> _models = [];

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    private ExpeditionRecord Record => Context.Model!.Record;

    /// <summary>Marks what was begun earlier, and forgets what nobody can finish any more.</summary>
    public void Initialize()
    {
        // Works on a copy, because the loop removes records from the collection it reads.
        foreach (var (id, record) in Record.EntityInteractions.ToArray())
        {
            if (record.CollectedItems.Count == 0)
            {
                continue;
            }

            var entity = Context.Model!.Map!.GetEntity(id);
            if (entity is null)
            {
                Record.RemoveEntityInteractionRecord(id);
            }
            else if (!entity.EntityConfig.HasComponent<InteractionCost>())
            {
                Log.Warning($"Entity {id} Blueprint {entity.EntityConfig.Name} doesn't contain InteractionCost component");
                Record.RemoveEntityInteractionRecord(id);
            }
            else
            {
                MarkIfBegun(entity);
            }
        }
    }

    [EventHandler(InteractionEvent.FILL)]
    private void OnFill(IEntity entity)
    {
        // An object gets into _models only once it is marked, so one that failed the test in
        // MarkIfBegun is tried again at its next FILL.
        if (!_models.ContainsKey(entity.InstanceId))
        {
            MarkIfBegun(entity);
        }
    }

    [EventHandler(InteractionEvent.READY)]
    [EventHandler(EntityEvent.REMOVED)]
    private void OnDone(IEntity entity)
    {
        if (_models.TryGetValue(entity.InstanceId, out var model))
        {
            Hide(model);
        }
    }

    private void MarkIfBegun(IEntity entity)
    {
        var given = Record.GetCollectedItems(entity.InstanceId).Count;
        // With three packs, one or two given pieces bring up the mark; none or all three don't.
        // The object must have an InteractionCost here, which Initialize checks beforehand.
        if (given > 0 && given < entity.EntityConfig.GetComponent<InteractionCost>().Packs.Count)
        {
            var model = new ComplexInteractionInProgressInlayModel(entity.GetPivot(PivotType.Middle), entity.InstanceId);
            _models[entity.InstanceId] = model;
            Show(model);
        }
    }
}
