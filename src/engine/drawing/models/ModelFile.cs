/*
 * Loads a glTF file and bakes it into a Model of plain points, triangles, edges and poses. Read
 * makes one Shape for each primitive of each node with a mesh, and Sample then puts all shapes
 * through each animation at even steps. Parts, triangles, edges and poses share one numbering of
 * points across the whole model, so the order of the shapes must stay the same from beginning to
 * end.
 */
using System.Numerics;
using SharpGLTF.Schema2;
using SharpGLTF.Transforms;

namespace Engine.Drawing;

/// <summary>Reads a model from a glTF file, and moves it through its animations once, so that no frame needs the file.</summary>
internal static class ModelFile
{
    /// <summary>
    /// Turns the file's linear colours into ones for the screen: 0.5 becomes about 0.73. Alpha
    /// stays as it is.
    /// </summary>
    private const float Gamma = 1 / 2.2f;

    public static Model Read(string path)
    {
        var file = ModelRoot.Load(path);
        var skins = new List<Shape>();
        var parts = new List<ModelPart>();
        foreach (var node in file.LogicalNodes.Where(node => node.Mesh is not null))
        {
            foreach (var primitive in node.Mesh.Primitives)
            {
                // The points of a shape follow those of all earlier ones: after shapes of 100 and
                // 50 points, the next starts at 150.
                var shape = new Shape(node, primitive, skins.Sum(earlier => earlier.Points.Count));
                skins.Add(shape);
                parts.Add(MakePart(node, primitive.Material, shape, parts.Count));
            }
        }

        // The list keeps the samples, since the extents below run through them several times and
        // would otherwise pose the model anew each time.
        var animations = file.LogicalAnimations.Select(animation => Sample(animation, skins)).ToList();
        // Reach is the greatest distance from the vertical axis in any pose. Max and Min throw on
        // an empty sequence, so a file needs an animation and at least one point.
        return new Model
        {
            Parts = parts,
            PointCount = skins.Sum(shape => shape.Points.Count),
            Animations = [.. animations.Select(animation => animation.Animation)],
            Reach = animations.Max(animation => animation.Points.Max(point => new Vector2(point.X, point.Z).Length())),
            Heights = (animations.Min(animation => animation.Points.Min(point => point.Y)), animations.Max(animation => animation.Points.Max(point => point.Y))),
        };
    }

    private static ModelPart MakePart(Node node, SharpGLTF.Schema2.Material? material, Shape shape, int index)
    {
        var isFlat = material?.DoubleSided == true;
        var color = material?.FindChannel("BaseColor")?.Color ?? Vector4.One;
        // Flat parts under one parent share a negative sheet: parent 0 gives -1, parent 4 gives
        // -5. Other parts use their own index from 0 up, so the two can't collide.
        return new ModelPart
        {
            Color = new Color(MathF.Pow(color.X, Gamma), MathF.Pow(color.Y, Gamma), MathF.Pow(color.Z, Gamma), color.W),
            Rim = Color.Parse(material?.Extras?["rim"]?.GetValue<string>() ?? "301A50"),
            IsFlat = isFlat,
            Sheet = isFlat && node.VisualParent is { } parent ? -1 - parent.LogicalIndex : index,
            Points = shape.First..(shape.First + shape.Points.Count),
            Triangles = [.. shape.Triangles],
            Edges = [.. shape.FindEdges()],
        };
    }

    private static (ModelAnimation Animation, List<Vector3> Points) Sample(Animation animation, List<Shape> shapes)
    {
        // Rounded up, so that poses lie no further apart than asked: 12.3 becomes 13 steps, hence
        // 14 poses with both ends. At least one step keeps the division below from dividing by
        // zero.
        var steps = Math.Max(1, (int)MathF.Ceiling(animation.Duration * ModelAnimation.PosesPerSecond));
        var poses = new Vector3[steps + 1][];
        for (var i = 0; i <= steps; i++)
        {
            var time = animation.Duration * i / steps;
            poses[i] = [.. shapes.SelectMany(shape => shape.At(animation, time))];
        }

        return (new ModelAnimation(animation.Name, animation.Duration, poses), [.. poses.SelectMany(pose => pose)]);
    }

    /// <summary>What one node shows, with every point only once: programs repeat those at which colours or lights meet.</summary>
    private sealed class Shape
    {
        private readonly Node _node;

        public Shape(Node node, MeshPrimitive primitive, int first)
        {
            (_node, First) = (node, first);
            var positions = primitive.GetVertexAccessor("POSITION").AsVector3Array();
            var joints = primitive.GetVertexAccessor("JOINTS_0")?.AsVector4Array();
            var weights = primitive.GetVertexAccessor("WEIGHTS_0")?.AsVector4Array();
            var known = new Dictionary<Vector3, int>();
            var numbers = new int[positions.Count];
            for (var i = 0; i < positions.Count; i++)
            {
                // Positions A, B, A with first = 10 get the numbers 10, 11, 10, and only two
                // points are stored. Where positions are equal, the weights of the first one
                // count.
                if (!known.TryGetValue(positions[i], out numbers[i]))
                {
                    known.Add(positions[i], numbers[i] = first + Points.Count);
                    Points.Add((positions[i], joints is null || weights is null ? default : SparseWeight8.Create(joints[i], weights[i])));
                }
            }

            Triangles = [.. primitive.GetTriangleIndices().Select(t => new ModelTriangle(numbers[t.A], numbers[t.B], numbers[t.C]))];
        }

        public int First { get; }

        public List<(Vector3 Position, SparseWeight8 Weights)> Points { get; } = [];

        public List<ModelTriangle> Triangles { get; }

        public IEnumerable<Vector3> At(Animation animation, float time)
        {
            // A skinned mesh follows its joints alone; the node's own matrix counts only without a
            // skin.
            IGeometryTransform transform = _node.Skin is { } skin
                ? new SkinnedTransform(
                    [.. skin.InverseBindMatrices], [.. skin.Joints.Select(joint => joint.GetWorldMatrix(animation, time))], default, false)
                : new RigidTransform(_node.GetWorldMatrix(animation, time));
            return Points.Select(point => transform.TransformPosition(point.Position, null, point.Weights));
        }

        /// <summary>
        /// Each edge is stored under its direction. After triangle 0 (0, 1, 2), triangle 1 (2, 1,
        /// 3) finds (1, 2) when it comes to (2, 1), and becomes its Right; an edge without a
        /// neighbour keeps -1. This relies on merged points, as a seam would otherwise look like a
        /// border.
        /// </summary>
        public IEnumerable<ModelEdge> FindEdges()
        {
            var edges = new Dictionary<(int From, int To), ModelEdge>();
            for (var i = 0; i < Triangles.Count; i++)
            {
                var (a, b, c) = Triangles[i];
                foreach (var (from, to) in new[] { (a, b), (b, c), (c, a) })
                {
                    // A neighbour runs along the same edge the other way.
                    edges[(from, to)] = edges.Remove((to, from), out var known) ? known with { Right = i } : new ModelEdge(from, to, i, -1);
                }
            }

            return edges.Values;
        }
    }
}
