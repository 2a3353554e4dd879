using Game.TamselECS;

namespace Game.LockedZone;

/// <summary>The zone opens now.</summary>
public sealed class UnlockZone : IComponent;
