using Core.GameState;

namespace Core.UI;

/// <summary>
/// Keeps the screen dimmed once, however many windows lie over each other: of all veils only the uppermost is seen.
/// </summary>
public sealed class UIVeilManager : IGameStateContainer
{
    private readonly List<UIVeil> _list = [];

    /// <summary>Lays a veil over the others, in place of the one that was seen.</summary>
    public Flow Show(UIVeil veil, bool instant = false)
    {
        var covered = Top;
        if (!_list.Contains(veil))
        {
            _list.Add(veil);
        }

        covered?.Hide(instant: true).SafeForget();
        return veil.Show(covered?.Color, instant);
    }

    /// <summary>Takes a veil away. The one below it is back at once.</summary>
    public Flow Hide(UIVeil veil, bool instant = false)
    {
        _list.Remove(veil);
        if (Top is not { } uncovered)
        {
            return veil.Hide(instant: instant);
        }

        veil.Hide(instant: true).SafeForget();
        uncovered.Show(instant: true).SafeForget();
        return uncovered.Show(uncovered.Color, instant);
    }

    /// <summary>Forgets all veils: they go with their scene.</summary>
    public void Clear() => _list.Clear();

    // Veils that were destroyed count no more.
    private UIVeil? Top
    {
        get
        {
            _list.RemoveAll(static veil => !veil.IsAlive());
            return _list.LastOrDefault();
        }
    }
}
