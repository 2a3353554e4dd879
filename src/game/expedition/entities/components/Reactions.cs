using Game.Location.Actions;

namespace Game.Expedition.Entities.EntityComponents;

/// <summary>What an object of the map does to be seen or heard at a certain moment. Without it the moment just passes.</summary>
public abstract class BaseActionComponent : Component
{
    public IAction Action { get; init; } = new Batch();

    public Flow Execute(Living context, CancellationToken token = default) => Action.Execute(context, token);
}

/// <summary>On every tap, even if the tap is refused afterwards.</summary>
public sealed class TapReaction : BaseActionComponent;

/// <summary>The object goes; it stays on the map until this is over.</summary>
public sealed class DestroyReaction : BaseActionComponent;

/// <summary>The object has just come into being.</summary>
public sealed class PlaceReaction : BaseActionComponent;

/// <summary>Its product is taken.</summary>
public sealed class CollectReaction : BaseActionComponent;

/// <summary>Its product is there again.</summary>
public sealed class RenewReaction : BaseActionComponent;

/// <summary>Its work is done and waits to be looked at.</summary>
public sealed class ProcessConfirmationShownReaction : BaseActionComponent;

/// <summary>Somebody appears at another place.</summary>
public sealed class ShowReaction : BaseActionComponent;

/// <summary>The same without a show.</summary>
public sealed class ShowImmediateReaction : BaseActionComponent;

/// <summary>Somebody vanishes to appear elsewhere.</summary>
public sealed class HideReaction : BaseActionComponent;

/// <summary>The same without a show.</summary>
public sealed class HideImmediateReaction : BaseActionComponent;

/// <summary>Notes a change of pace. Nothing runs it by itself.</summary>
public sealed class AnimationTimeScale : BaseActionComponent;
