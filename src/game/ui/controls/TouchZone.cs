using Engine.Ui;

namespace Core.UI.Components;

/// <summary>Can be touched and not be seen.</summary>
public sealed class TouchZone : HitArea;

/// <summary>The same, where it only keeps touches from what lies behind.</summary>
public sealed class InvisibleRaycastCatcher : HitArea;
