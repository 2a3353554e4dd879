/*
 * Shows the window that closes the story, with a picture of three islands that light up in turn.
 * Build lays out the page and keeps the animator that DrawIslands returns. The islands stay at
 * scale 0 until ShowCompletion fires the "show" trigger, which moves the animator from its dark
 * state to the lighting one. The trigger name has to be the same in both places.
 */
using Core.Audio;
using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Quests.UI;

public sealed class StoryEndModel() : WindowModel(Address)
{
    public const string Address = "Assets/GameAssets/UI/Quests/StoryEndWindow";
}

/// <summary>Lights the islands once more, and says that the story is told for now, and what goes on.</summary>
[Template(StoryEndModel.Address)]
public sealed class StoryEndWindow : InfoWindow<StoryEndModel>
{
    private Animator _islands = null!;

    protected override Flow ShowCompletion()
    {
        // Fired before the base call, so the lighting does not wait for the flow that the base
        // returns.
        _islands.SetTrigger("show");
        return base.ShowCompletion();
    }

    private static SceneObject Build()
    {
        var window = Ui.New("StoryEndWindow");
        var view = window.Add<StoryEndWindow>();
        view.SoundShow = AudioReference.At("Common/Audio/LevelUp");
        var page = window.Window("story.end.title", 800 * Sizes.Unit, 780 * Sizes.Unit).Vertical(Sizes.Gap);
        view._islands = DrawIslands(page.Child("Islands").Size(640 * Sizes.Unit, 210 * Sizes.Unit));
        page.Child("Text").Size(680 * Sizes.Unit, 40 * Sizes.Unit).Heading("story.end.text").AlignText(TextAlign.Center);
        var list = page.Child("Lines").Vertical(Sizes.SmallGap);
        AddLine(list, "ui/icon_order", "story.end.orders");
        AddLine(list, "ui/icon_daily", "story.end.list");
        AddLine(list, "ui/icon_map", "story.end.islands");
        page.Child("Continue").GreenButton("level.up.continue", view.OnContinueClick);
        return window;
    }

    /// <summary>One appears after the other, in the order in which the player has lit them.</summary>
    private static Animator DrawIslands(Ui sea)
    {
        // Both the gap between two islands and the time that each takes to grow, so one is full
        // when the next begins.
        const float Step = 0.6f;
        var rays = sea.Child("Rays").Size(400 * Sizes.Unit, 400 * Sizes.Unit).Icon("ui/rays");
        // The place in this array sets the start: marsh at 0 s, reef at 0.6 s, home at 1.2 s. A
        // new island lengthens the state by itself, as the length is counted from the array.
        Ui[] islands =
        [
            sea.Child("Marsh").At(-210 * Sizes.Unit, -10 * Sizes.Unit).Size(170 * Sizes.Unit, 170 * Sizes.Unit).Icon("ui/isle_marsh"),
            sea.Child("Reef").At(210 * Sizes.Unit, -10 * Sizes.Unit).Size(170 * Sizes.Unit, 170 * Sizes.Unit).Icon("ui/isle_reef"),
            sea.Child("Home").Size(230 * Sizes.Unit, 230 * Sizes.Unit).Icon("ui/isle_home"),
        ];
        var animator = sea.Add<Animator>();
        // Everything is scaled to 0 here, or the islands would be seen before their turn.
        animator.State("Dark", 0, s =>
        {
            s.Scale(rays, 0, 0);
            Array.ForEach(islands, island => s.Scale(island, 0, 0));
        });
        animator.State("Lighting", islands.Length * Step, s =>
        {
            for (var i = 0; i < islands.Length; i++)
            {
                s.Scale(islands[i], 0, 1, Ease.OutBack, at: i * Step, duration: Step);
            }

            // The rays grow together with the last island: (3 - 1) * 0.6 = 1.2 s, ending at 1.8 s
            // with the state.
            s.Scale(rays, 0, 1, Ease.OutQuad, at: (islands.Length - 1) * Step, duration: Step);
        }).On("show");
        // On a layer of its own the turning loops while layer 0 scales the same rays. One turn
        // takes 24 s.
        animator.State("Turning", 24, s => s.Rotate(rays, 0, 360, Ease.Linear), loop: true, layer: 1);
        return animator;
    }
}
