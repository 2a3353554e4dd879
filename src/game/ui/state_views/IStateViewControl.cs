namespace Core.UI.StateView;

/// <summary>Something that looks different in each of its named states.</summary>
public interface IStateViewControl
{
    string? State { get; set; }
}
