using System.Collections.Concurrent;
using Engine.Assets;

namespace Engine.Drawing;

/// <summary>The models of the content folder by name: their path without ending.</summary>
public static class ModelStore
{
    private static readonly string s_folder = Path.Combine(ContentFolder.Path, "models");
    private static readonly Lazy<Dictionary<string, string>> s_files = new(() => ContentFolder.FindFiles(s_folder, ".gltf", ".glb"));

    // Whoever needs a model that is being read waits for it.
    private static readonly ConcurrentDictionary<string, Lazy<Model>> s_models = [];

    /// <summary>The names of all models.</summary>
    public static IReadOnlyCollection<string> Names => s_files.Value.Keys;

    /// <summary>The model, or null when there is none of that name.</summary>
    public static Model? Find(string name) =>
        s_files.Value.TryGetValue(name, out var path) ? s_models.GetOrAdd(name, _ => new(() => ModelFile.Read(path))).Value : null;

    /// <summary>Reads all models, which takes longer than a frame, so that nobody has to wait for them later.</summary>
    public static void Prepare()
    {
        foreach (var name in Names)
        {
            Find(name);
        }
    }
}
