using Game.Location;

namespace Game.Expedition.Entities.Jobs;

/// <summary>Which part of a path is really walked.</summary>
public sealed partial class MoveJob
{
    /// <summary>Fills the list with the cells to walk. True when the first of them is reached by a jump.</summary>
    private bool PreparePathPositions(List<AxialPosition> cells, AxialPosition finish)
    {
        var path = _pathAxialPositions;
        if (path[0] == _startPosition && !(_run && path.Count > JobRunner.MaxPathLength))
        {
            cells.AddRange(path);
            return false;
        }

        cells.AddRange(_allowToTeleportInView ? path.TakeLast(2) : path.SkipWhile(cell => !IsAxialPositionInView(cell)));
        if (cells.Count == 0)
        {
            cells.Add(finish);
        }

        return true;
    }

    private bool IsAxialPositionInView(AxialPosition cell) =>
        CameraController.GetViewportPosition(Map.GetWorldPosition(cell)) is { X: >= 0 and <= 1, Y: >= 0 and <= 1 };
}
