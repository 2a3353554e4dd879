using Engine.Motion;

namespace Core.Common.Extensions;

public static class PlayableDirectorExtension
{
    /// <summary>Stops the time line and shows its beginning.</summary>
    public static void StopAndReset(this Timeline director)
    {
        director.Time = 0;
        director.Stop();
        director.Evaluate();
    }
}
