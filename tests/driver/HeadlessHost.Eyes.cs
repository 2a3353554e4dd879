using System.Numerics;
using System.Text;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Text;

namespace Driver;

public sealed partial class HeadlessHost
{
    /// <summary>What the place where the player is knows, such as what they have: <c>Get&lt;ItemManager&gt;()</c>.</summary>
    public static T Get<T>()
        where T : class => LoadedScenes.Current.Container!.Get<T>();

    /// <summary>
    /// The first active object with a name, or with a path such as "Settings/Close": the last name somewhere within an
    /// object of the name before it. The number that a pool gives its objects, as in "SettingsWindow (1)", can be left out.
    /// </summary>
    public SceneObject Find(string path) =>
        TryFind(path) ?? throw new InvalidOperationException($"There is no active '{path}'.\n{Tree()}");

    /// <summary>Like <see cref="Find"/>, but none when there is no such object.</summary>
    public SceneObject? TryFind(string path) => Search(Roots(), path.Split('/'));

    /// <summary>Whether a text can be read somewhere.</summary>
    public bool Shows(string text) =>
        LoadedScenes.Current.FindAll<Label>().Exists(label => label.IsActiveAndEnabled && label.Text.Contains(text, StringComparison.Ordinal));

    /// <summary>The pixel of the screen at which the middle of an object lies.</summary>
    public Vector2 PointOf(SceneObject target)
    {
        var place = target.Transform;
        var world = place switch
        {
            RectTransform rect => rect.ToWorldPoint(new Vector3(rect.Rect.Center, 0)),
            _ when target.Get<StageComponent>() is { } shown => new Vector3(shown.WorldBounds.Center, 0),
            _ => place.Position,
        };
        return Vector2.Transform(new Vector2(world.X, world.Y), (Camera.Main?.View ?? View.Default).ToPixels);
    }

    /// <summary>All objects of the loaded scenes with their components and texts, one a line.</summary>
    public string Tree()
    {
        var text = new StringBuilder();
        foreach (var root in Roots())
        {
            Describe(root, text, depth: 0);
        }

        return text.ToString();
    }

    /// <summary>Saves what the player would see now as a PNG file.</summary>
    public void SavePicture(string path) => Snapshot.Save(path);

    private static IEnumerable<Transform> Roots() => [.. LoadedScenes.Current.Persistent.Roots, .. LoadedScenes.Current.Active.Roots];

    private static SceneObject? Search(IEnumerable<Transform> places, ReadOnlySpan<string> names)
    {
        foreach (var place in places)
        {
            if (!place.SceneObject.IsActive)
            {
                continue;
            }

            var isMatch = IsNamed(place.SceneObject.Name, names[0]);
            if (isMatch && names.Length == 1)
            {
                return place.SceneObject;
            }

            if ((isMatch ? Search(place.Children, names[1..]) : null) is { } inner)
            {
                return inner;
            }

            if (Search(place.Children, names) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    private static bool IsNamed(string name, string wanted) =>
        name.StartsWith(wanted, StringComparison.Ordinal)
        && (name.Length == wanted.Length || (name[wanted.Length..] is [' ', '(', .. var number, ')'] && number.All(char.IsDigit)));

    private static void Describe(Transform place, StringBuilder text, int depth)
    {
        var item = place.SceneObject;
        text.Append(' ', depth * 2).Append(item.Name).Append(item.IsActiveSelf ? "" : " (off)").Append(':');
        foreach (var component in item.Components)
        {
            text.Append(' ').Append(component.GetType().Name);
            if (component is Label label)
            {
                text.Append(" \"").Append(label.Text).Append('"');
            }
        }

        text.AppendLine();
        foreach (var child in place.Children)
        {
            Describe(child, text, depth + 1);
        }
    }
}
