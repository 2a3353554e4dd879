using Game.TamselECS;

namespace Game.Expedition.Features.Interaction;

/// <summary>Can be used again and again.</summary>
public sealed class MultipleEntity : IComponent;

/// <summary>Never goes by being used.</summary>
public sealed class IsPermanent : IComponent;

/// <summary>Needs no tap: it begins by itself whenever nothing else is going on.</summary>
public sealed class AutoStartInteraction : IComponent;

/// <summary>Reports when the player selects it.</summary>
public sealed class TrackSelection : IComponent;

/// <summary>Finished work waits until the player has seen it.</summary>
public sealed class ProcessFinishConfirmation : IComponent;

/// <summary>Its price promises what it gives for the board.</summary>
public sealed class GeneratorEntity : IComponent;

/// <summary>Notes what it is, for whoever reads blueprints; no system asks.</summary>
public sealed class IsObstacle : IComponent;

/// <inheritdoc cref="IsObstacle"/>
public sealed class IsExchangerBoat : IComponent;
