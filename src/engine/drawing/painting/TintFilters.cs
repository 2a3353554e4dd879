using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Filters that multiply a picture with a colour; most pictures need none.</summary>
internal sealed class TintFilters
{
    private readonly Dictionary<uint, SKColorFilter> _filters = [];

    public SKColorFilter? Get(SKColor tint)
    {
        var color = tint.WithAlpha(255);
        if (color == SKColors.White)
        {
            return null;
        }

        if (_filters.TryGetValue((uint)color, out var filter))
        {
            return filter;
        }

        // A colour that changes in every frame leaves many behind.
        if (_filters.Count == 256)
        {
            _filters.Clear();
        }

        return _filters[(uint)color] = SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate);
    }
}
