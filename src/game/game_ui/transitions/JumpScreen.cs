using System.Numerics;
using Core.Common.Components;
using Core.Common.Extensions;
using Core.UI;
using Engine.Assets;
using Engine.Drawing;
using Engine.Motion;
using Engine.Ui;
using Game.Look;

namespace Game.UI;

/// <summary>A picture to look at while another island is loaded. It sways a little, like a boat.</summary>
public sealed partial class JumpScreen : UIComponent, ISingleInstance, IUpdate
{
    private const float Duration = 0.5f;

    // Seen alone when there is no picture to show.
    private static readonly Color s_plain = Color.Parse("1E6E8C");

    // Larger than the window, so that no edge shows.
    private const float Scale = 1.05f;

    // Units of the canvas, and waves in a second.
    private const float Sway = 26;
    private const float Heave = 10;
    private const float Waves = 0.16f;

    private RectTransform _sea = null!;
    private Image _background = null!;

    /// <summary>The pictures of which one is shown.</summary>
    public List<AssetReference<Picture>> Backgrounds { get; } = [];

    [Inject]
    private IUIManager UIManager { get; set; } = null!;

    public void Update()
    {
        var time = (float)(Clock.Current.RealTime * Waves * Math.Tau % Math.Tau);
        _sea.AnchoredPosition = new Vector2(MathF.Sin(time) * Sway, MathF.Sin(2 * time) * Heave);
    }

    protected override async Flow ShowInitiation()
    {
        var choice = Backgrounds.Count > 0 ? Backgrounds.Random() : null;
        _background.Picture = choice is null ? null : await AssetStore.Current.Load<Picture>(choice);
        if (_background.Picture is { } picture)
        {
            await Panels.PrepareBackdrop(picture, Scale);
        }

        _background.Color = (_background.Picture is null ? s_plain : Color.White).WithAlpha(0);
    }

    protected override async Flow ShowCompletion() => await _background.FadeTo(1, Duration);

    protected override async Flow HideInitiation() => await _background.FadeTo(0, Duration);

    protected override Flow HideCompletion()
    {
        UIManager.Unregister(this);
        return Flow.Completed;
    }

    [Inject]
    private void Register() => UIManager.Register(this);
}
