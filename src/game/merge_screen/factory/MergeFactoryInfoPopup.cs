/*
 * Builds and fills a window with three pictures in a row: ingredients, factory and result, with an
 * arrow between each two. Build lays out the steps and keeps the item views in the fields;
 * Initialize then puts items from the configuration into them. If no factory has a recipe, the
 * views get no item and only the texts explain the steps.
 */
using Core.UI.Components;
using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Merge.UI;

public sealed class MergeFactoryInfoPopupModel() : WindowModel(Address)
{
    public const string Address = "Assets/GameAssets/UI/Merge/FactoryInfoPopup";
}

/// <summary>Explains in three steps how factories are used, by the first thing that the board's own one makes.</summary>
[Template(MergeFactoryInfoPopupModel.Address)]
public sealed class MergeFactoryInfoPopup : Window<MergeFactoryInfoPopupModel>
{
    /// <summary>
    /// Three steps and two arrows take 3 * 230 + 2 * 48 = 786 units of the 900 given to the window;
    /// the gaps between them must fit into the rest.
    /// </summary>
    private const float Step = 230 * Sizes.Unit;
    private const float Tray = 150 * Sizes.Unit;
    /// <summary>
    /// The tray takes the upper 150 units, and 90 remain below it for the gap and the text.
    /// </summary>
    private const float Height = Tray + (90 * Sizes.Unit);
    private const float Arrow = 48 * Sizes.Unit;

    private readonly List<ItemView> _ingredients = [];
    private ItemView _factory = null!;
    private ItemView _result = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    protected override Flow Initialize()
    {
        if (Context.Config.MergeBoard.Factories.FirstOrDefault(factory => factory.Recipes.Count > 0) is { } factory)
        {
            var recipe = factory.Recipes[0];
            for (var i = 0; i < _ingredients.Count; i++)
            {
                // There are two views for any number of ingredients. A recipe with one shows it
                // twice, since Min(1, 0) is 0; of three, the third is left out.
                _ingredients[i].Item = recipe.Ingredients[Math.Min(i, recipe.Ingredients.Count - 1)].Reference;
            }

            (_factory.Item, _result.Item) = (factory.FactoryItem, recipe.Result);
        }

        return base.Initialize();
    }

    private static SceneObject Build()
    {
        var window = Ui.New("MergeFactoryInfoPopup");
        var page = window.Window("ui.merge.factory.info.title", 900 * Sizes.Unit, 370 * Sizes.Unit);
        var steps = page.Child("Steps").Fill().Horizontal(Sizes.SmallGap);
        var view = window.Add<MergeFactoryInfoPopup>();
        var fill = AddStep(steps, "Fill", "ui.merge.factory.info.fill");
        // The order of adding decides which ingredient a view gets. Each picture is 0.56 * 150 =
        // 84 units wide, more than the distance between their centres, so the two overlap.
        view._ingredients.Add(fill.Child("First").Anchor(0.3f, 0.66f).Size(Tray * 0.56f, Tray * 0.56f).Item().Get<ItemView>());
        view._ingredients.Add(fill.Child("Second").Anchor(0.68f, 0.34f).Size(Tray * 0.56f, Tray * 0.56f).Item().Get<ItemView>());
        AddArrow(steps);
        view._factory = AddPicture(AddStep(steps, "Wait", "ui.merge.factory.info.wait"));
        AddArrow(steps);
        view._result = AddPicture(AddStep(steps, "Take", "ui.merge.factory.info.take"));
        return window;
    }

    /// <summary>Gives the tray for its pictures.</summary>
    private static Ui AddStep(Ui steps, string name, string text)
    {
        var step = steps.Child(name).Size(Step, Height);
        step.Child("Text").Fill(top: Tray + Sizes.Gap).Body(text).AlignText(TextAlign.Center, VerticalAlign.Top);
        return step.Child("Tray").Anchor(0.5f, 1).Pivot(0.5f, 1).Size(Tray, Tray).Inset();
    }

    private static ItemView AddPicture(Ui tray) =>
        tray.Child("Picture").Fill(Tray * 0.08f, Tray * 0.06f, Tray * 0.08f, Tray * 0.1f).Item().Get<ItemView>();

    /// <summary>
    /// The arrow's box is as high as a step, but the arrow hangs 75 units below its top, level with
    /// the middle of the trays.
    /// </summary>
    private static void AddArrow(Ui steps) => steps.Child("Next").Size(Arrow, Height)
        .Child("Arrow").Anchor(0.5f, 1).At(0, -Tray / 2).Size(Arrow, Arrow).OnwardArrow();
}
