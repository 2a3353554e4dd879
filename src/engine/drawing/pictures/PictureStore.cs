using System.Collections.Concurrent;
using System.Collections.Immutable;
using Engine.Assets;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// The pictures of the content folder by name: their path without ending, as in "items/coin". A name can go on with
/// "#" and the id of a group, as in "map/characters/keeper_down#head", and then means that part alone.
/// </summary>
public static class PictureStore
{
    private static readonly string s_folder = Path.Combine(ContentFolder.Path, "pictures");
    private static readonly Lazy<Dictionary<string, string>> s_files = new(() => ContentFolder.FindFiles(s_folder, ".svg", ".png"));
    private static readonly Lazy<PictureTable> s_table = new(() => PictureTable.Load(Path.Combine(s_folder, "pictures.json")));
    private static readonly ConcurrentDictionary<string, Picture?> s_pictures = [];
    private static ImmutableSortedSet<string> s_damaged = [];

    /// <summary>The names of all pictures, without their parts.</summary>
    public static IReadOnlyCollection<string> Names => s_files.Value.Keys;

    /// <summary>
    /// The files of the content folder that have turned out to be damaged. Each is only read when somebody needs its picture, and
    /// drawn when somebody sees it, so more can follow.
    /// </summary>
    public static IReadOnlyCollection<string> DamagedFiles => s_damaged;

    /// <summary>What is written beside the pictures.</summary>
    internal static PictureTable Table => s_table.Value;

    /// <summary>The picture; an error when there is none of that name.</summary>
    public static Picture Get(string name) =>
        Find(name) ?? throw new KeyNotFoundException($"There is no picture '{name}'.");

    /// <summary>The picture, or null when there is none of that name.</summary>
    public static Picture? Find(string name) => s_pictures.GetOrAdd(name, Load);

    // Names can come from saved files. Only what was found in the folder counts, never a path made from a name.
    private static Picture? Load(string name)
    {
        var (file, part) = name.IndexOf('#') is >= 0 and var hash ? (name[..hash], name[(hash + 1)..]) : (name, null);
        if (!s_files.Value.TryGetValue(file, out var path))
        {
            return null;
        }

        try
        {
            var drawing = path.EndsWith(".svg", StringComparison.OrdinalIgnoreCase)
                ? SvgFile.Read(path, part)
                : BitmapFile.Read(path);
            return drawing is null ? null : s_table.Value.Describe(name, drawing with { Draw = Draw });

            void Draw(SKCanvas canvas)
            {
                try
                {
                    drawing.Draw(canvas);
                }
                catch
                {
                    // Nobody else shall count on it.
                    s_pictures[name] = null;
                    NoteDamage(path);
                    throw;
                }
            }
        }
        catch
        {
            NoteDamage(path);
            throw;
        }
    }

    private static void NoteDamage(string path) => ImmutableInterlocked.Update(
        ref s_damaged, static (files, file) => files.Add(file), Path.GetRelativePath(ContentFolder.Path, path).Replace('\\', '/'));
}
