namespace Engine.Motion;

/// <summary>What a layer of an <see cref="Animator"/> shows at this moment.</summary>
/// <param name="Name">The state's name; empty when the layer has none.</param>
/// <param name="Tag">The state's tag.</param>
/// <param name="Length">Seconds of the state, or of one of its rounds.</param>
/// <param name="NormalizedTime">Rounds played: 0.5 is the middle, 2.5 the middle of the third round.</param>
public readonly record struct AnimatorStateInfo(string Name, string Tag, float Length, float NormalizedTime);
