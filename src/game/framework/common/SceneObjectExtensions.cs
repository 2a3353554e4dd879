using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine.Drawing;

namespace Core.Common.Extensions;

public static class SceneObjectExtensions
{
    public static T GetOrAddComponent<T>(this SceneObject sceneObject)
        where T : Component, new() => sceneObject.GetOrAdd<T>();

    /// <summary>Fills a field that may hold the component already.</summary>
    public static void GetOrAddComponent<T>(this SceneObject sceneObject, [NotNull] ref T? component)
        where T : Component, new() => component = component.OrNull() ?? sceneObject.GetOrAdd<T>();

    /// <summary>Looks on the object and below it.</summary>
    public static bool TryGetComponentInChildren<T>(
        this SceneObject sceneObject, [NotNullWhen(true)] out T? component, bool includeInactive = false)
        where T : class => (component = sceneObject.GetInChildren<T>(includeInactive)) is not null;

    /// <summary>Looks on the object and above it.</summary>
    public static bool TryGetComponentInParent<T>(this SceneObject sceneObject, [NotNullWhen(true)] out T? component)
        where T : class => (component = sceneObject.GetInParents<T>()) is not null;

    /// <summary>Whether the object lies in no scene, and so is only there to be shown later.</summary>
    public static bool IsTemplate(this SceneObject sceneObject) => sceneObject.Scene is null;

    /// <summary>The camera through which the player sees the object. The canvas hangs before the main one.</summary>
    public static Camera GetCamera(this SceneObject sceneObject) =>
        Camera.Main is { } camera && (camera.Layers & sceneObject.Layer) != 0
            ? camera
            : throw new InvalidOperationException(
                $"Failed to find camera for object name: {sceneObject.Name} layer: {sceneObject.Layer}");

    /// <summary>The point that the target's camera shows where the source's camera shows a position.</summary>
    public static Vector2 ConvertWorldPosition(this Vector2 position, SceneObject source, SceneObject target) =>
        target.GetCamera().ViewportToWorld(source.GetCamera().WorldToViewport(position));
}
