/*
 * Moves the body of an EntityLook in ready-made ways. Changes of size go through Resize and
 * leaning goes through Lean; each ends only the earlier motion of its own kind, so an object can
 * be squeezed while it trembles. Fade uses neither and works on the alpha.
 */
using System.Numerics;
using Engine.Motion;
using Game.Expedition.Entities.Views;

namespace Game.Expedition.Entities.Reactions;

/// <summary>Gives way like rubber, and a few bits of it fly.</summary>
public sealed class Squash : Reaction
{
    protected override Flow Play(EntityLook look, CancellationToken token)
    {
        Debris.Throw(look, count: 3);
        // The last step aims at 1 itself, so a squash that breaks off another halfway still ends
        // at full size.
        return look.Resize(
            new Sequence()
                .Append(look.Body.ScaleTo(new Vector3(1.1f, 0.86f, 1), 0.07f).With(Ease.OutQuad))
                .Append(look.Body.ScaleTo(new Vector3(0.95f, 1.08f, 1), 0.1f).With(Ease.InOutSine))
                .Append(look.Body.ScaleTo(1, 0.22f).With(Ease.OutBack)),
            token);
    }
}

/// <summary>Trembles, once or until it may rest.</summary>
public sealed class Shake : Reaction
{
    public bool IsEndless { get; init; }

    protected override Flow Play(EntityLook look, CancellationToken token)
    {
        var shake = new Sequence()
            .Append(look.Body.RotateTo(2.2f, 0.06f))
            .Append(look.Body.RotateTo(-2.2f, 0.1f))
            .Append(look.Body.RotateTo(1.2f, 0.08f))
            .Append(look.Body.RotateTo(0, 0.08f));
        if (!IsEndless)
        {
            return look.Lean(shake, token);
        }

        // A round takes 0.32 seconds and a pause of 0.6, until another Lean or the token ends it.
        // The flow is let go, since whoever waited for it would wait as long.
        look.Lean(shake.Wait(0.6f).Repeat(-1), token).SafeForget();
        return Flow.Completed;
    }
}

/// <summary>Stands still again.</summary>
public sealed class Rest : Reaction
{
    /// <summary>
    /// Lean ends a running Shake, even an endless one, wherever it is; the turn to 0 starts from
    /// there.
    /// </summary>
    protected override Flow Play(EntityLook look, CancellationToken token) => look.Lean(look.Body.RotateTo(0, 0.15f), token);
}

/// <summary>Comes to pieces and is gone.</summary>
public sealed class ShrinkAway : Reaction
{
    /// <summary>
    /// The bits fly after 0.09 seconds, when the body is flattest. It is left at a scale of 0;
    /// removing the object is up to the caller.
    /// </summary>
    protected override Flow Play(EntityLook look, CancellationToken token) => look.Resize(
        new Sequence()
            .Append(look.Body.ScaleTo(new Vector3(1.16f, 0.8f, 1), 0.09f).With(Ease.OutQuad))
            .Call(() => Debris.Throw(look, count: 12))
            .Append(look.Body.ScaleTo(0, 0.24f).With(Ease.InBack)),
        token);
}

/// <summary>Springs out of the ground.</summary>
public sealed class Grow : Reaction
{
    protected override Flow Play(EntityLook look, CancellationToken token)
    {
        // Set directly, because the first step grows from whatever size the body has.
        look.Body.LocalScale = new Vector3(0.7f, 0.1f, 1);
        Debris.Throw(look, count: 10);
        return look.Resize(
            new Sequence()
                .Append(look.Body.ScaleTo(new Vector3(0.92f, 1.12f, 1), 0.16f).With(Ease.OutQuad))
                .Append(look.Body.ScaleTo(new Vector3(1.05f, 0.94f, 1), 0.1f).With(Ease.InOutSine))
                .Append(look.Body.ScaleTo(1, 0.2f).With(Ease.OutBack)),
            token);
    }
}

/// <summary>Becomes thin air, or comes out of it.</summary>
public sealed class Fade : Reaction
{
    /// <summary>
    /// Left at 0 the object vanishes; 1 brings it back.
    /// </summary>
    public float Alpha { get; init; }

    public float Seconds { get; init; } = 0.3f;

    /// <summary>
    /// Null means that there is neither a group nor a sprite to fade, so there is nothing to wait
    /// for.
    /// </summary>
    protected override Flow Play(EntityLook look, CancellationToken token) => look.FadeTo(Alpha, Seconds)?.ToFlow(token) ?? Flow.Completed;
}
