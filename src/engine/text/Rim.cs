using System.Numerics;
using Engine.Drawing;

namespace Engine.Text;

/// <summary>A line around the letters, drawn behind them.</summary>
/// <param name="Color">Its colour; opaque looks best.</param>
/// <param name="Width">Its whole width, half of which shows, as a share of the letters' size.</param>
public readonly record struct Rim(Color Color, float Width = 0.2f);

/// <summary>A soft shadow that a text throws.</summary>
/// <param name="Color">Its colour with its strength as opacity.</param>
/// <param name="Offset">Where it falls, as a share of the letters' size.</param>
/// <param name="Softness">How far it blurs, as a share of the letters' size.</param>
public readonly record struct Shadow(Color Color, Vector2 Offset, float Softness = 0.1f);
