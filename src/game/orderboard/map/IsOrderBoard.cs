using Game.TamselECS;

namespace Game.OrderBoard.ECS.Components;

/// <summary>Here people hang up what they would like to have.</summary>
public sealed class IsOrderBoard : IComponent;
