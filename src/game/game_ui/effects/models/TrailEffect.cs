namespace Game.Effects.Model;

/// <summary>Leaves a trail that fades where the effect ended.</summary>
public sealed class TrailEffect(TrailEffectData data) : SimpleEffect(data)
{
    protected override async Flow OnComplete(CancellationToken token)
    {
        if (View.IsAlive())
        {
            SetTarget(View.Transform.Position);
            View.Stop();
            await Flow.Delay(data.CompleteDuration, token);
        }
    }
}
