/*
 * Draws one slot of the ingredient list in MergeFactoryInfo, which finds it by Address and passes
 * a model for each piece. Build prepares the looks for both states, and Initialize sets the item
 * and chooses between them.
 */
using Core.Items;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Ui;
using Game.Look;

namespace Game.Merge.UI;

/// <summary>One piece of an ingredient, and whether it is in the factory already.</summary>
public sealed record MergeFactoryIngredientModel(ConsumablePack Pack, int AddedCount);

[Template(Address)]
public sealed class MergeFactoryIngredientView : ListViewComponent<MergeFactoryIngredientModel>
{
    public const string Address = "Assets/GameAssets/UI/Merge/FactoryIngredient";

    private const string Default = "Default";
    private const string Full = "Full";
    private ItemView _itemView = null!;
    private StateViewContainer _states = null!;

    public override Flow Initialize()
    {
        _itemView.Item = Model.Pack.Reference;
        // The models from MergeFactoryInfo have an amount of 1, so a count of 0 gives Default and
        // 1 gives Full.
        _states.State = Model.AddedCount < Model.Pack.Amount ? Default : Full;
        return Flow.Completed;
    }

    private static SceneObject Build()
    {
        const float Size = 44 * Sizes.Unit;
        var slot = Ui.New("Ingredient").Size(Size, Size).States(Default, Full);
        var item = slot.Child("Item").Fill().Item();
        item.When(Full, look => look.Alpha(1)).Otherwise(look => look.Alpha(0.65f));
        // The mark is 22 units wide with its centre at 0.85 of 44, so it reaches over the slot's
        // edge by about 4 units.
        slot.Child("Check").Anchor(0.85f, 0.15f).Size(Size * 0.5f, Size * 0.5f).Icon("ui/icon_check").ShownIn(Full);
        var view = slot.Add<MergeFactoryIngredientView>();
        view._itemView = item.Get<ItemView>();
        view._states = slot.Get<StateViewContainer>();
        return slot;
    }
}
