using Core.Items;
using Core.UI.Components.Window;

namespace Game.Rewards;

/// <summary>A window that shows what the player gets. Whoever opens it gives them that when it closes.</summary>
public abstract class RewardPopupModelBase(IReadOnlyList<IPack> rewards, string templateKey) : WindowModel(templateKey)
{
    public event Action? OnClose;

    public IReadOnlyList<IPack> Rewards { get; } = rewards;

    /// <summary>Tells that the window closes, once.</summary>
    public void Close()
    {
        var listeners = OnClose;
        OnClose = null;
        listeners?.Invoke();
    }
}

/// <param name="rewards">What the player gets.</param>
/// <param name="rewardHeaderKey">What for; none leaves out the words.</param>
/// <param name="templateKey">The address of the view.</param>
public sealed class RewardPopupModel(IReadOnlyList<ConsumablePack> rewards, string? rewardHeaderKey, string templateKey)
    : RewardPopupModelBase(rewards, templateKey)
{
    public string? RewardHeaderKey { get; } = rewardHeaderKey;
}

/// <param name="rewards">What is in the chest.</param>
/// <param name="isMeta">Whether it is opened at home.</param>
/// <param name="showBubbles">Whether somebody says something about it.</param>
public sealed class RewardChestPopupModel(IReadOnlyList<IPack> rewards, bool isMeta, bool showBubbles)
    : RewardPopupModelBase(rewards, RewardChestPopupView.Address)
{
    public bool IsMeta { get; } = isMeta;

    public bool ShowBubbles { get; } = showBubbles;
}
