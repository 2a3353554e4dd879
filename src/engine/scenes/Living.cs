using System.Diagnostics.CodeAnalysis;

namespace Engine.Scenes;

/// <summary>
/// Something that can be destroyed while others still hold it. They can keep asking it, and treat it as missing
/// (<see cref="LivingExtensions.IsAlive"/>).
/// </summary>
public abstract class Living
{
    private CancellationTokenSource? _destroyed;

    /// <summary>True from its destruction on.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>Fires when the object is destroyed.</summary>
    public CancellationToken DestroyToken
    {
        get
        {
            if (IsDestroyed)
            {
                return new CancellationToken(canceled: true);
            }

            return (_destroyed ??= new CancellationTokenSource()).Token;
        }
    }

    private protected void MarkDestroyed()
    {
        IsDestroyed = true;
        _destroyed?.Cancel();
        _destroyed?.Dispose();
        _destroyed = null;
    }
}

/// <summary>The one test for "there, and not destroyed".</summary>
public static class LivingExtensions
{
    /// <summary>False for null and for anything destroyed.</summary>
    public static bool IsAlive([NotNullWhen(true)] this Living? living) => living is { IsDestroyed: false };

    /// <summary>The object, or null when it is destroyed.</summary>
    public static T? OrNull<T>(this T? living)
        where T : Living => living.IsAlive() ? living : null;
}
