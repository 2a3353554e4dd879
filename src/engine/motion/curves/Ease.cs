namespace Engine.Motion;

/// <summary>
/// How a motion speeds up and slows down. "In" bends its beginning, "Out" its end. The numbers are used in content.
/// </summary>
public enum Ease
{
    /// <summary>Not chosen: moves like <see cref="OutQuad"/>.</summary>
    Unset = 0,

    /// <summary>The same speed all the way.</summary>
    Linear = 1,

    /// <summary>A soft start.</summary>
    InSine = 2,

    /// <summary>A soft end.</summary>
    OutSine = 3,

    /// <summary>A soft start and end.</summary>
    InOutSine = 4,

    /// <summary>A gentle start.</summary>
    InQuad = 5,

    /// <summary>A gentle end.</summary>
    OutQuad = 6,

    /// <summary>A gentle start and end.</summary>
    InOutQuad = 7,

    /// <summary>A clear start.</summary>
    InCubic = 8,

    /// <summary>A clear end.</summary>
    OutCubic = 9,

    /// <summary>A clear start and end.</summary>
    InOutCubic = 10,

    /// <summary>A slow start.</summary>
    InQuart = 11,

    /// <summary>A slow end.</summary>
    OutQuart = 12,

    /// <summary>A slow start and end.</summary>
    InOutQuart = 13,

    /// <summary>A very slow start.</summary>
    InQuint = 14,

    /// <summary>A very slow end.</summary>
    OutQuint = 15,

    /// <summary>A very slow start and end.</summary>
    InOutQuint = 16,

    /// <summary>Hardly moves, then shoots off.</summary>
    InExpo = 17,

    /// <summary>Shoots off, then hardly moves.</summary>
    OutExpo = 18,

    /// <summary>Shoots through the middle.</summary>
    InOutExpo = 19,

    /// <summary>Along a quarter of a circle, steep at the end.</summary>
    InCirc = 20,

    /// <summary>Along a quarter of a circle, steep at the start.</summary>
    OutCirc = 21,

    /// <summary>Along two quarters of a circle, steep in the middle.</summary>
    InOutCirc = 22,

    /// <summary>Swings more and more before it goes.</summary>
    InElastic = 23,

    /// <summary>Arrives and swings out.</summary>
    OutElastic = 24,

    /// <summary>Swings before it goes and after it has arrived.</summary>
    InOutElastic = 25,

    /// <summary>Takes a run-up.</summary>
    InBack = 26,

    /// <summary>Goes a little too far and comes back.</summary>
    OutBack = 27,

    /// <summary>Takes a run-up, goes too far and comes back.</summary>
    InOutBack = 28,

    /// <summary>Hops higher and higher before it goes.</summary>
    InBounce = 29,

    /// <summary>Falls into place and bounces out.</summary>
    OutBounce = 30,

    /// <summary>Bounces at both ends.</summary>
    InOutBounce = 31,

    /// <summary>There, back, and there again.</summary>
    Flash = 32,

    /// <summary>Flashes that grow.</summary>
    InFlash = 33,

    /// <summary>Flashes that settle.</summary>
    OutFlash = 34,

    /// <summary>Flashes that grow, then settle.</summary>
    InOutFlash = 35,
}
