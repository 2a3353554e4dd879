using System.Numerics;

namespace Game.Location.CameraControl;

/// <summary>Where the camera was in the last frames: a single one would say little about how fast a hand moves.</summary>
internal sealed class Momentum
{
    private const int Frames = 4;

    private readonly (Vector2 Position, float Seconds)[] _frames = new (Vector2, float)[Frames];

    /// <summary>How long a frame took, on the average.</summary>
    public float FrameSeconds
    {
        get
        {
            var sum = 0f;
            foreach (var (_, seconds) in _frames)
            {
                sum += seconds;
            }

            return sum / Frames;
        }
    }

    public void Reset(Vector2 position) => Array.Fill(_frames, (position, Clock.Current.Delta));

    /// <summary>To be told once a frame, before the camera moves.</summary>
    public void Note(Vector2 position)
    {
        Array.Copy(_frames, 1, _frames, 0, Frames - 1);
        _frames[^1] = (position, Clock.Current.Delta);
    }

    /// <summary>
    /// How far the camera went in a frame, on the average. The frame in which a finger is lifted counts only if it moved.
    /// </summary>
    public Vector2 StepTo(Vector2 position) =>
        (position - _frames[0].Position) / (position == _frames[^1].Position ? Frames - 1 : Frames);
}
