namespace Core.UI.Tooltips;

/// <summary>Lets an element say where its tooltips stand.</summary>
public class TooltipParametersProvider : Component
{
    /// <summary>What they point at; the element itself, unless another is given.</summary>
    public Transform? Target { get; set; }

    public TooltipPosition Position { get; set; } = TooltipParameters.DEFAULT_RELATIVE_POSITION;

    public int MaxWidth { get; set; } = TooltipParameters.DEFAULT_MAX_WIDTH;

    public int MaxHeight { get; set; } = TooltipParameters.DEFAULT_MAX_HEIGHT;

    /// <summary>Seconds until they go by themselves; 0 for the usual time.</summary>
    public float Timeout { get; set; } = TooltipParameters.DEFAULT_TIMEOUT;

    public static implicit operator TooltipParameters(TooltipParametersProvider provider) => new(
        provider.Target ?? provider.Transform,
        provider.Position,
        provider.MaxWidth,
        provider.MaxHeight,
        provider.Timeout > 0 ? provider.Timeout : null);
}
