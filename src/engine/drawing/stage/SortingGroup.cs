using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>
/// Draws its object and all below it as one, at one place between back and front. Within the group, members are sorted
/// among themselves.
/// </summary>
public sealed class SortingGroup : StageComponent
{
    internal DrawingOrder Members { get; } = new();

    /// <inheritdoc/>
    public override void Draw(Painter painter) => Members.Draw(painter, Camera.Main?.Layers ?? Layer.All);

    /// <inheritdoc/>
    protected override void OnDisable()
    {
        base.OnDisable();
        Stage.Current.RenumberTree();
    }
}
