/*
 * Passes one colour down to the labels, images and nested groups in its lists, at once or step by
 * step through a tween that calls Set.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;

namespace Core.UI.Components;

/// <summary>Gives texts, images and other groups one colour.</summary>
public sealed class ColorGroup : Component
{
    public List<ColorGroup> Groups { get; } = [];

    public List<Label> Texts { get; } = [];

    public List<Image> Images { get; } = [];

    public void Set(Color color)
    {
        Groups.ForEach(group => group.Set(color));
        Texts.ForEach(text => text.Color = color);
        Images.ForEach(image => image.Color = color);
    }

    public void Animate(Color from, Color to, float duration) => Tween.Value(from, to, duration, Set).LiveWith(this);

    /// <summary>Takes in everything below, in place of what was there.</summary>
    public void AutoPickUp()
    {
        Refill(Groups);
        Refill(Texts);
        Refill(Images);
        // The search covers this object too and so finds this very group; left in the list, it
        // would make Set call itself without end.
        Groups.Remove(this);
    }

    private void Refill<T>(List<T> list)
        where T : Component
    {
        list.Clear();
        SceneObject.GetAllInChildren(list, includeInactive: true);
    }
}
