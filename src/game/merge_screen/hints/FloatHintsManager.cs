using System.Numerics;
using Engine.Ui;

namespace Game.Common;

/// <summary>Shows short texts that rise and fade.</summary>
public sealed class FloatHintsManager : Component
{
    public static FloatHintsManager Build(Ui place) => place.Add<FloatHintsManager>();

    public Flow Show(string message, CancellationToken token = default) => Flow.Completed;

    public Flow ShowAt(string message, Vector3 position, CancellationToken token = default) => Flow.Completed;

    /// <summary>Shows the text at a target, unless it is there already.</summary>
    public Flow ShowWithLinking(string message, Transform target, CancellationToken token = default) => Flow.Completed;
}
