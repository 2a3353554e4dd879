using System.Numerics;
using Core.UI.Components;
using Engine.Assets;
using Engine.Motion;
using Engine.Ui;
using Game.Look;

namespace Game.Map.MapSelection;

/// <summary>The way from one island to the next.</summary>
public sealed record ExpeditionLineItem(int Idx, Vector2 From, Vector2 To);

[Template(Address)]
public sealed class ExpeditionLineView : ListViewComponent<ExpeditionLineItem>
{
    public const string Address = "Assets/GameAssets/UI/Map/ExpeditionLine";

    private const int Dots = 4;
    private const float Seconds = 0.5f;
    private const float DotSize = 13 * Sizes.Unit;

    // The shares of the way at which it leaves the upper island, comes to the lower one, and has the next dot.
    private const float Coast = 0.4f;
    private const float Landing = 0.7f;
    private const float Step = (Landing - Coast) / (Dots - 1);

    private readonly List<RectTransform> _dots = [];
    private Animator _animator = null!;

    public override Flow Initialize()
    {
        // It goes around the name below the upper island and comes down on the lower one.
        var (from, to) = (Model.From, Model.To);
        var (bend, start) = from.Y > to.Y ? (new Vector2(to.X, from.Y), Coast) : (new Vector2(from.X, to.Y), 1 - Landing);
        for (var i = 0; i < Dots; i++)
        {
            var share = start + (i * Step);
            var place = Vector2.Lerp(Vector2.Lerp(from, bend, share), Vector2.Lerp(bend, to, share), share);
            _dots[i].AnchoredPosition = place * Sizes.Unit;
        }

        return Flow.Completed;
    }

    /// <summary>Shows the way to an island that has just been found.</summary>
    public Flow Go(CancellationToken token)
    {
        _animator.Play("go");
        return Flow.Delay(Seconds, token);
    }

    private static SceneObject Build()
    {
        var line = Ui.New("Line").Size(1, 1).Untouchable();
        var view = line.Add<ExpeditionLineView>();
        for (var i = 0; i < Dots; i++)
        {
            view._dots.Add(line.Child("Dot").Size(DotSize, DotSize).Icon("ui/map_dot"));
        }

        view._animator = line.Add<Animator>();
        view._animator.State("Idle", 0, s => view._dots.ForEach(dot => s.Scale(dot, 1, 1)));
        view._animator.State("go", Seconds, s =>
        {
            for (var i = 0; i < Dots; i++)
            {
                s.Scale(view._dots[i], 0, 1, Ease.OutBack, at: i * 0.1f, duration: 0.2f);
            }
        });
        return line;
    }
}
