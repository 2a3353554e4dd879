using System.Numerics;

namespace Engine.Motion;

/// <summary>Straight lines from point to point, walked at an even speed.</summary>
internal sealed class LinearPath
{
    private readonly Vector3[] _points;
    private readonly float[] _distances;

    public LinearPath(IEnumerable<Vector3> points)
    {
        _points = [.. points];
        _distances = new float[_points.Length];
        for (var i = 1; i < _points.Length; i++)
        {
            _distances[i] = _distances[i - 1] + Vector3.Distance(_points[i - 1], _points[i]);
        }
    }

    /// <summary>The point that lies this share of the way along.</summary>
    public Vector3 At(float way)
    {
        var distance = Math.Clamp(way, 0, 1) * _distances[^1];
        for (var i = 1; i < _points.Length; i++)
        {
            if (distance < _distances[i])
            {
                var share = (distance - _distances[i - 1]) / (_distances[i] - _distances[i - 1]);
                return Vector3.Lerp(_points[i - 1], _points[i], share);
            }
        }

        return _points[^1];
    }
}
