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

    private const int Dots = 3;
    private const float Seconds = 0.5f;
    private const float DotSize = 13 * Sizes.Unit;

    // Ways begin and end in the water around the islands.
    private const float Rim = 0.38f;

    // They go around the name below the upper island.
    private const float Bow = 0.3f;

    private readonly List<RectTransform> _dots = [];
    private Animator _animator = null!;

    public override Flow Initialize()
    {
        var (upper, lower) = Model.From.Y > Model.To.Y ? (Model.From, Model.To) : (Model.To, Model.From);
        var bow = (new Vector2(lower.X, upper.Y) - ((upper + lower) / 2)) * Bow;
        for (var i = 0; i < Dots; i++)
        {
            var share = Rim + ((1 - (2 * Rim)) * i / (Dots - 1));
            _dots[i].AnchoredPosition = (Vector2.Lerp(Model.From, Model.To, share) + bow) * Sizes.Unit;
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
                s.Scale(view._dots[i], 0, 1, Ease.OutBack, at: i * 0.12f, duration: 0.2f);
            }
        });
        return line;
    }
}
