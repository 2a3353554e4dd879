/*
 * Gives a freshly built object its default effects: sounds, animations and answers to being
 * placed, tapped, selected, worked on or destroyed. Build calls AddReactions last, once the view's
 * own behaviour and components are on the object, and AddMissing then fills only the gaps, so
 * whatever the view brings itself wins. The path narrows on the way: fog and walkers leave first,
 * then things that take no taps, and only the rest get selection and work effects.
 */
using Core.Audio;
using Engine.Drawing;
using Engine.Motion;
using Game.Core.Effects;
using Game.Expedition.Characters;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Entities.Jobs;
using Game.Expedition.Entities.Reactions;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Selection;
using Game.Location.Actions;
using Game.Meta.Buildings;

namespace Game.Expedition.Entities;

/// <summary>What all objects do unless their view says something else.</summary>
public sealed partial class EntityView
{
    /// <summary>
    /// Each access makes a new batch, so no two buildings share the same actions.
    /// </summary>
    private static IAction NewHouse => new Batch
    {
        Actions = [new PlaySound { Sound = AudioReference.At("Common/Audio/BuildingUpgrade") }, new Grow()],
    };

    private void AddReactions(SceneObject thing)
    {
        // Null when the view names no behaviour. The type tests below then fail, and the thing
        // gets at most a sound, from _material, and Grow.
        var behaviour = thing.Get<EntityBehaviour>();
        if (MaterialOf(behaviour) is { } material)
        {
            AddMissing(thing, new InteractionSound { Sound = material });
        }

        if (behaviour is Cloud)
        {
            AddMissing(thing, new DestroyReaction { Action = new Disperse() });
        }

        var isWalker = _figure is not null || _model is not null;
        // The skeleton hangs somewhere below the body, not on the thing itself, hence the search
        // through the children.
        if (thing.GetInChildren<Skeleton>(includeInactive: true) is { } figure)
        {
            var posture = thing.Add(new Posture { Skeleton = figure });
            AddMissing(thing, FigureAnimations.Create(posture));
            AddMissing(thing, new SkeletonAnimationStateEventListener());
        }

        if (isWalker)
        {
            AddMissing(thing, new HideReaction { Action = new Fade() });
            // Zero seconds make the same fade happen at once.
            AddMissing(thing, new HideImmediateReaction { Action = new Fade { Seconds = 0 } });
            AddMissing(thing, new ShowReaction { Action = new Fade { Alpha = 1 } });
            AddMissing(thing, new ShowImmediateReaction { Action = new Fade { Alpha = 1, Seconds = 0 } });
        }

        // Fog doesn't give way, nor do people.
        if (_isFog || isWalker)
        {
            return;
        }

        AddMissing(thing, new PlaceReaction { Action = behaviour is Building ? NewHouse : new Grow() });
        if (behaviour is not ITapHandler)
        {
            return;
        }

        AddMissing(thing, new TapReaction { Action = new Squash() });
        AddMissing(thing, new SelectionReaction
        {
            Action = new SelectionSwitch
            {
                SkipInvalidCases = true,
                Cases = [new() { Key = SelectionType.Select, EnterAction = new Glow(), ExitAction = new Glow { IsOn = false } }],
            },
        });
        AddWork(thing, behaviour);

        // What stays would keep its rewards back until it goes.
        if (behaviour is Obstacle && !_entityConfig.HasComponent<MultipleEntity>())
        {
            AddMissing(thing, new DestroyReaction { Action = new ShrinkAway() });
        }
    }

    /// <summary>Trembles while something is done to it. What rests grows pale instead; resting buildings look as always.</summary>
    private void AddWork(SceneObject thing, EntityBehaviour behaviour)
    {
        // Without a Cooldown this pair is used as it stands. With one, an Obstacle turns grey
        // instead, and anything else returns before a ProcessReaction is added.
        IAction enter = new Shake { IsEndless = true };
        IAction exit = new Rest();
        if (_entityConfig.HasComponent<Cooldown>())
        {
            if (behaviour is not Obstacle)
            {
                return;
            }

            enter = new SetRendererMaterial { Material = Material.Grey };
            exit = new SetRendererMaterial();
        }

        AddMissing(thing, new ProcessReaction
        {
            Action = new ProcessReactionSwitch
            {
                SkipInvalidCases = true,
                Cases = [new() { Key = ProcessReactionType.InProcess, EnterAction = enter, ExitAction = exit }],
            },
        });
    }

    /// <summary>
    /// A material set in the view comes first. Otherwise the obstacle's type decides; for other
    /// behaviours that type is null, which ends in the last case and gives no sound.
    /// </summary>
    private InteractionSoundType? MaterialOf(EntityBehaviour? behaviour) => _material ?? (behaviour as Obstacle)?.ObstacleType switch
    {
        ObstacleType.Building => InteractionSoundType.BuildingProcess,
        ObstacleType.Grass => InteractionSoundType.Grass,
        ObstacleType.Tree => InteractionSoundType.Tree,
        ObstacleType.Stone => InteractionSoundType.Stone,
        _ => null,
    };

    /// <summary>
    /// The lookup goes by T, which the compiler takes from the argument's declared type, so a
    /// component must be passed as the type under which a view's own one should be found.
    /// </summary>
    private static void AddMissing<T>(SceneObject thing, T component)
        where T : Component
    {
        if (thing.Get<T>() is null)
        {
            thing.Add(component);
        }
    }
}
