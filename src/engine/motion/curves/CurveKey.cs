namespace Engine.Motion;

/// <summary>A point through which a <see cref="Curve"/> goes, and its slopes before and after it.</summary>
public readonly record struct CurveKey(float Time, float Value, float SlopeIn = 0, float SlopeOut = 0);
