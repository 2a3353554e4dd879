using Core.UI.Components;
using Core.UI.StateView;
using Engine.Ui;
using Game.Merge.UI;

namespace Game.OrderBoard.UI;

/// <summary>What the template of a card gives its view.</summary>
/// <param name="Portrait">Who ordered.</param>
/// <param name="Requirements">What they want.</param>
/// <param name="Rewards">What they give.</param>
/// <param name="States">Whether something is missing.</param>
/// <param name="Cost">Buys what is missing.</param>
/// <param name="RewardAnchor">From where the reward flies.</param>
internal sealed record OrderCardParts(
    Image Portrait, ListView Requirements, ListView Rewards, StateViewContainer States, SellButton Cost, Anchor RewardAnchor);
