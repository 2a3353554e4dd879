using Core.Audio;
using Core.Items;
using Engine.Motion;
using Engine.Ui;

namespace Game.FlyItems;

/// <summary>Landing places for the templates of counters.</summary>
public static class LandingBuilder
{
    /// <summary>Heard when a projectile lands.</summary>
    public static AudioReference Sound => AudioReference.At("Common/Audio/RewardLanding");

    /// <summary>Lets an item's projectiles land on the element, which hops with each, and higher with the last.</summary>
    public static Ui LandingPlace(this Ui ui, ItemReference item)
    {
        var animator = ui.Hops();
        ui.Element.Add(new ItemAnchor { ItemReference = item });
        ui.Element.Add(new FlyReaction { Animator = animator, ReactSfx = Sound, ItemReferences = [item] });
        return ui;
    }

    /// <summary>Lets the element hop for a <see cref="FlyReactionBase"/>.</summary>
    public static Animator Hops(this Ui ui)
    {
        var animator = ui.Add<Animator>();

        // Whoever is hidden in the middle of a hop begins here again.
        animator.State("Idle", 0, idle => idle.Scale(ui.Element.Transform, 1, 1));
        AddHop(FlyReactionBase.COMPLETE, 0.34f, 1.36f);
        AddHop(FlyReactionBase.REACT, 0.22f, 1.22f);
        return animator;

        void AddHop(string trigger, float length, float height) => animator
            .State(trigger, length, hop => hop
                .Scale(ui.Element.Transform, 1.08f, height, Ease.OutQuad, duration: length * 0.3f)
                .Scale(ui.Element.Transform, height, 1, Ease.OutBack, at: length * 0.3f))
            .On(trigger)
            .Then("Idle");
    }
}
