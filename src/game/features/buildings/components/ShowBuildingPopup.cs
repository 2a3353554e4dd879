using Game.TamselECS;

namespace Game.Buildings.Components;

/// <summary>The building's window is wanted, whichever it has.</summary>
[Cleanup]
public sealed class ShowBuildingPopup : IComponent;
