using Game.TamselECS;

namespace Game.OrderBoard.ECS.Components;

/// <summary>An order can be served: the board tells it.</summary>
public sealed class ShowOrderBoardTooltip : IComponent;

/// <summary>No order can be served: the board is silent.</summary>
public sealed class HideOrderBoardTooltip : IComponent;
