/*
 * Checks models in two ways: by the pixels that a model camera paints, and by the points that an
 * animation yields. The first test draws a stored model in many poses and directions and holds
 * each painted pixel against the area that ModelCamera.AreaOf promises. The second writes a tiny
 * glTF file with two bones, reads it back and compares the posed points with values worked out by
 * hand.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Files;
using SkiaSharp;

/// <summary>Models with depth, as 3D programs save them.</summary>
public sealed class ModelTests
{
    [Fact]
    public void It_stays_within_its_area_whatever_it_does_and_wherever_it_looks()
    {
        const int Size = 160;
        var model = ModelStore.Find("moth")!;
        var area = ModelCamera.AreaOf(model);
        var points = new Vector3[model.PointCount];
        using var camera = new ModelCamera();
        using var picture = new SKBitmap(Size, Size);
        using var canvas = new SKCanvas(picture);
        // The longer side of the area takes only 80 of the 160 pixels. The room around it is
        // needed, since paint beyond the area would otherwise be cut off unseen.
        var scale = Size / 2 / Math.Max(area.Size.X, area.Size.Y);
        canvas.Translate(Size / 2, Size / 2);
        // The negative factor turns y upwards, as pixel rows count down.
        canvas.Scale(scale, -scale);
        foreach (var animation in model.Animations)
        {
            for (var i = 0; i < 12; i++)
            {
                // Without this the pixels of earlier poses would count for the present one.
                picture.Erase(SKColors.Transparent);
                animation.Pose(i / 12f, points);
                // Pose and direction change together, so twelve steps show the model from many
                // sides without trying each pair.
                camera.Draw(canvas, model, points, yaw: i * 77);
                // Turns a pixel's index back into model coordinates by undoing the scaling and
                // shift of the canvas, with 0.5 for the middle of the pixel. Index 12880 is column
                // 80 in row 80 and becomes (0.5, -0.5) / scale.
                var painted = picture.Pixels.Index().Where(pixel => pixel.Item.Alpha > 0)
                    .Select(pixel => new Vector2(pixel.Index % Size + 0.5f - (Size / 2), (Size / 2) - (pixel.Index / Size) - 0.5f) / scale).ToList();
                // Assert.All passes on an empty list, so an invisible model has to be caught here.
                Assert.True(painted.Count > 500, $"{animation.Name} shows nothing.");
                Assert.All(painted, point => Assert.True(area.Contains(point), $"{animation.Name} leaves its area at {point}."));
            }
        }
    }

    /// <summary>People from 3D programs have bones, which move what hangs on them.</summary>
    [Fact]
    public void Bones_move_what_hangs_on_them()
    {
        using var folder = new TemporaryFolder();
        var path = folder["bones.gltf"];
        // Each point has four weights. The first two points hang wholly on joint 0, the third half
        // on joint 0 and half on joint 1.
        float[] triangle = [0, 0, 0, 1, 0, 0, 0, 1, 0], weights = [1, 0, 0, 0, 1, 0, 0, 0, 0.5f, 0.5f, 0, 0];
        // Within one second the moving bone goes from the origin to (0, 2, 0). The identity matrix
        // is written twice below, once for each joint, so both bones rest at the origin.
        float[] times = [0, 1], places = [0, 0, 0, 0, 2, 0], still = [1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1];
        byte[] joints = [0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0, 0];
        // The position in this list is the number of the buffer view and of the accessor in the
        // JSON, so a new part belongs at the end or the numbers there must change too.
        byte[][] parts = [Bytes(triangle), Bytes(weights), Bytes(times), Bytes(places), Bytes([.. still, .. still]), joints];
        // Each part starts where those before it end: 0, 36, 84, 92, 116 and 244, with 256 bytes
        // in all.
        var starts = parts.Select((_, i) => parts[..i].Sum(part => part.Length)).ToArray();
        // With two dollar signs only double braces insert values, so the single ones of the JSON
        // stand as they are. The buffer is embedded as a data URI, which spares a second file.
        SafeFile.Write(path, $$"""
            {
              "asset": { "version": "2.0" }, "scene": 0, "scenes": [{ "nodes": [0, 1] }],
              "nodes": [{ "mesh": 0, "skin": 0 }, { "children": [2, 3] }, { "name": "moving" }, { "name": "still" }],
              "skins": [{ "joints": [2, 3], "inverseBindMatrices": 4 }],
              "meshes": [{ "primitives": [{ "attributes": { "POSITION": 0, "WEIGHTS_0": 1, "JOINTS_0": 5 } }] }],
              "animations": [{ "name": "up", "samplers": [{ "input": 2, "output": 3 }], "channels": [{ "sampler": 0, "target": { "node": 2, "path": "translation" } }] }],
              "accessors": [
                { "bufferView": 0, "componentType": 5126, "count": 3, "type": "VEC3", "min": [0, 0, 0], "max": [1, 1, 0] },
                { "bufferView": 1, "componentType": 5126, "count": 3, "type": "VEC4" },
                { "bufferView": 2, "componentType": 5126, "count": 2, "type": "SCALAR", "min": [0], "max": [1] },
                { "bufferView": 3, "componentType": 5126, "count": 2, "type": "VEC3" },
                { "bufferView": 4, "componentType": 5126, "count": 2, "type": "MAT4" },
                { "bufferView": 5, "componentType": 5121, "count": 3, "type": "VEC4" }
              ],
              "bufferViews": [{{string.Join(", ", parts.Select((part, i) => $$"""{ "buffer": 0, "byteOffset": {{starts[i]}}, "byteLength": {{part.Length}} }"""))}}],
              "buffers": [{ "byteLength": {{parts.Sum(part => part.Length)}}, "uri": "data:application/octet-stream;base64,{{Convert.ToBase64String([.. parts.SelectMany(part => part)])}}" }]
            }
            """);
        var model = ModelFile.Read(path);
        var points = new Vector3[3];
        model.Animations.Single().Pose(1, points);
        // The third point is the mean of (0, 3, 0), where the moving bone takes it, and (0, 1, 0),
        // where the still one keeps it.
        Assert.Equal([new Vector3(0, 2, 0), new Vector3(1, 2, 0), new Vector3(0, 2, 0)], points);

        static byte[] Bytes(float[] numbers) => [.. numbers.SelectMany(BitConverter.GetBytes)];
    }
}
