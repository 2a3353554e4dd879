using Engine.Drawing;

namespace Game.Effects.View;

/// <summary>What one sees of an effect. Its particles fly when it is in its place.</summary>
public sealed class EffectView : Component
{
    /// <summary>Seconds that it lasts; 0 for until somebody ends it.</summary>
    public float Duration { get; init; }

    private List<TransformFollower> Followers
    {
        get
        {
            if (field is null)
            {
                field = [];
                SceneObject.GetAllInChildren(field, includeInactive: true);
            }

            return field;
        }
    }

    private ParticleEmitter? Particles => SceneObject.Get<ParticleEmitter>();

    /// <summary>Ends when there is no more to see, or with the token.</summary>
    public Flow Play(EffectTarget target, CancellationToken token)
    {
        SetLayer(Transform, target.Layer);
        SetTarget(target);
        Particles?.Play();
        return Duration > 0 ? Flow.Delay(Duration, token) : new FlowSource().Flow.AttachToken(token);
    }

    public void SetTarget(EffectTarget target) => Followers.ForEach(follower => follower.SetTarget(target));

    /// <summary>Throws no more particles; those that fly live on.</summary>
    public void Stop() => Particles?.Stop();

    private static void SetLayer(Transform part, Layer layer)
    {
        part.SceneObject.Layer = layer;
        foreach (var child in part.Children)
        {
            SetLayer(child, layer);
        }
    }
}
