using System.Numerics;

namespace Game.Location.CameraControl;

/// <summary>Lets the player see something of the map that others hide, and doesn't move it without need.</summary>
public sealed partial class CameraController
{
    // How far from the middle of the window one sees well, as a part of its size.
    private const float Well = 0.3f;
    private const float TimeToShow = 0.6f;
    private const float TimeToStepAside = 0.3f;

    /// <summary>Goes where something happens, unless the player sees that place well already.</summary>
    public Flow ShowAsync(Vector3 worldPosition, CancellationToken token = default)
    {
        var place = GetViewportPosition(worldPosition);
        return Math.Abs(place.X - 0.5f) < Well && Math.Abs(place.Y - 0.5f) < Well
            ? Flow.Completed
            : ScrollToAsync(worldPosition, TimeToShow, token: token);
    }

    /// <summary>Brings something into the middle of a part of the screen, unless all of it is there already.</summary>
    /// <param name="thing">What it covers of the map.</param>
    /// <param name="part">What that part of the screen shows of the map now.</param>
    /// <param name="token">Ends it on the way.</param>
    public Flow ShowWithinAsync(Bounds thing, Bounds part, CancellationToken token = default) => part.Union(thing) == part
        ? Flow.Completed
        : ScrollToAsync(new Vector3(Position + thing.Center - part.Center, 0), TimeToShow, token: token);

    /// <summary>Moves on just as far as it takes for something to be seen beside what lies over the map.</summary>
    /// <param name="thing">What it covers of the map.</param>
    /// <param name="cover">What lies over the map now.</param>
    /// <param name="part">What can be seen of the map now.</param>
    public Flow ShowBesideAsync(Bounds thing, Bounds cover, Bounds part)
    {
        Vector2[] ways =
        [
            new(thing.Min.X - cover.Max.X, 0), new(thing.Max.X - cover.Min.X, 0),
            new(0, thing.Max.Y - cover.Min.Y), new(0, thing.Min.Y - cover.Max.Y),
        ];
        var best = ways.Select(way => ClampPosition(Position + way, Size) - Position).OrderBy(GetHidden).ThenBy(way => way.Length()).First();
        return ScrollToAsync(new Vector3(Position + best, 0), TimeToStepAside);

        // Rounded, since none of the ways is quite free of errors.
        double GetHidden(Vector2 way)
        {
            var seen = thing.Transform(Matrix3x2.CreateTranslation(-way));
            return Math.Round(GetArea(seen) - GetArea(seen.Intersect(part)) + GetArea(seen.Intersect(cover)), 2);
        }
    }

    private static float GetArea(Bounds bounds) => bounds.Size.X * bounds.Size.Y;
}
