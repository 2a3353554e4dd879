using Engine.Loop;

namespace Engine.Motion;

/// <summary>All tweens that run by themselves; those inside a sequence are not among them.</summary>
public sealed class RunningTweens
{
    private readonly List<Tween> _tweens = [];

    /// <summary>The tweens of the running game.</summary>
    public static RunningTweens Current => GameLoop.Current.Tweens;

    /// <summary>Adds the tweens that change this target, and are not paused, to the list.</summary>
    public void FindPlaying(object target, ICollection<Tween> found)
    {
        foreach (var tween in _tweens)
        {
            if (IsRunning(tween) && !tween.IsPaused && Equals(tween.Target, target))
            {
                found.Add(tween);
            }
        }
    }

    /// <summary>Kills every tween that has this target or id.</summary>
    public void Kill(object targetOrId, bool complete = false)
    {
        for (var i = 0; i < _tweens.Count; i++)
        {
            var tween = _tweens[i];
            if (IsRunning(tween) && (Equals(tween.Target, targetOrId) || Equals(tween.Id, targetOrId)))
            {
                tween.Kill(complete);
            }
        }
    }

    /// <summary>Ends the playing tweens of a target, or only those with this id, at their start.</summary>
    public void TakeBack(object target, object? id = null)
    {
        var playing = new List<Tween>();
        FindPlaying(target, playing);
        foreach (var tween in playing)
        {
            if (id is null || Equals(tween.Id, id))
            {
                tween.Rewind();
                tween.Kill();
            }
        }
    }

    /// <summary>Ends every tween where it is. Whoever waits for one is cancelled.</summary>
    public void KillAll()
    {
        // What the awakened start is new and stays.
        var count = _tweens.Count;
        for (var i = 0; i < count; i++)
        {
            if (IsRunning(_tweens[i]))
            {
                _tweens[i].Break(new OperationCanceledException());
            }
        }
    }

    internal void Add(Tween tween) => _tweens.Add(tween);

    /// <summary>Moves every tween by the time that has passed. New ones take their first step in the next frame.</summary>
    internal void Update()
    {
        var count = _tweens.Count;
        for (var i = 0; i < count; i++)
        {
            if (IsRunning(_tweens[i]))
            {
                Update(_tweens[i]);
            }
        }

        _tweens.RemoveAll(static tween => !IsRunning(tween));
    }

    private static bool IsRunning(Tween tween) => tween is { IsAlive: true, IsDriven: false };

    private static void Update(Tween tween)
    {
        try
        {
            tween.Update();
        }
        catch (Exception error)
        {
            // One faulty call must not stop the others, nor be repeated in every frame.
            Log.Exception(error);
            tween.Break(error);
        }
    }
}
