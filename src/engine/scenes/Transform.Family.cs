using System.Numerics;

namespace Engine.Scenes;

public partial class Transform
{
    /// <summary>Place among the parent's children, from 0; later ones are drawn on top.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings || siblings.IndexOf(this) is var old && old == Math.Clamp(value, 0, siblings.Count - 1))
            {
                return;
            }

            siblings.RemoveAt(old);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            SceneObject.TellOrderChange();
        }
    }

    private List<Transform>? Siblings => Parent?._children ?? SceneObject.Scene?.RootList;

    /// <summary>Draws this transform below all its siblings.</summary>
    public void SetFirst() => SiblingIndex = 0;

    /// <summary>Draws this transform above all its siblings.</summary>
    public void SetLast() => SiblingIndex = int.MaxValue;

    /// <summary>
    /// Moves the object below another parent, as its last child; with none it becomes a root of its scene.
    /// It either keeps its place in the world, or its local position, rotation and scale.
    /// </summary>
    public void SetParent(Transform? parent, bool keepWorldPlace = true)
    {
        if (ReferenceEquals(parent, Parent))
        {
            return;
        }

        for (var above = parent; above is not null; above = above.Parent)
        {
            if (ReferenceEquals(above, this))
            {
                throw new InvalidOperationException($"{SceneObject.Name} can't lie within itself.");
            }
        }

        var position = Position;
        var euler = Euler;
        var scale = Scale;
        var scene = SceneObject.Scene;

        Siblings?.Remove(this);
        Parent = parent;
        (parent is null ? scene?.RootList : parent._children)?.Add(this);
        AdoptSpace();
        ParentRectChanged();
        Invalidate();

        if (keepWorldPlace)
        {
            var around = parent?.Scale ?? Vector3.One;
            LocalScale = new Vector3(Ratio(scale.X, around.X), Ratio(scale.Y, around.Y), Ratio(scale.Z, around.Z));
            Euler = euler;
            Position = position;
        }

        SceneObject.ParentChanged();
    }

    /// <summary>The first child, grandchild and so on with this name, along a path like "Body/Title".</summary>
    public Transform? Find(string path)
    {
        var current = this;
        foreach (var name in path.Split('/'))
        {
            current = current._children.Find(child => child.SceneObject.Name == name);
            if (current is null)
            {
                return null;
            }
        }

        return current;
    }

    internal void Leave()
    {
        Siblings?.Remove(this);
        Parent = null;
    }

    /// <summary>The rectangle around this transform may have another size now.</summary>
    protected internal virtual void ParentRectChanged()
    {
    }

    private static float Ratio(float value, float by) => by == 0 ? 0 : value / by;
}
