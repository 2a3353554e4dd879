namespace Engine.Drawing;

/// <summary>A field of a grid. On the screen x leads up and to the right, y up and to the left.</summary>
public readonly record struct Cell(int X, int Y);
