namespace Core.UI.Components;

/// <summary>What happens at an anchor when something that was sent there arrives.</summary>
public sealed class AnchorReaction : Component
{
    public Action? Reaction { get; set; }

    public void Execute() => Reaction?.Invoke();
}
