using System.Numerics;

namespace Core.UI.Components;

/// <summary>A point that others find by its name, to send things there or to point at it.</summary>
public interface IAnchor
{
    string Id { get; }

    /// <summary>Belongs to the <see cref="AnchorManager"/>.</summary>
    object? Node { get; set; }

    /// <summary>Where it is in the world now.</summary>
    Vector3 GetPosition();
}

/// <summary>An anchor that is an object of the scene.</summary>
public interface IAnchorTransform : IAnchor
{
    Transform GetTransform();
}
