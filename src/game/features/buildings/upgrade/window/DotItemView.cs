/*
 * Draws one dot for a building in the row and lights it when its model is active: Build makes both
 * pictures and the state container, and UpdateView only switches between the two states.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Ui;
using Game.Look;

namespace Game.Buildings.UI;

[Template(Address)]
public sealed class DotItemView : ListViewComponent<DotItemModel>
{
    public const string Address = "Assets/GameAssets/Module/BuildingUpgrade/DotItem";
    public const string ACTIVE = "active";
    public const string INACTIVE = "inactive";

    private StateViewContainer _container = null!;

    public override Flow Initialize()
    {
        UpdateView();
        return Flow.Completed;
    }

    /// <summary>
    /// Nothing here listens for a change of IsActive, so the window has to call this after the
    /// model has moved the active dot.
    /// </summary>
    public void UpdateView() => _container.State = Model.IsActive ? ACTIVE : INACTIVE;

    private static SceneObject Build()
    {
        const float Size = 18 * Sizes.Unit;
        var dot = Ui.New("Dot").Size(Size, Size).States(ACTIVE, INACTIVE);
        dot.Child("Off").Size(Size * 0.8f, Size * 0.8f).Icon("ui/round_blue").Alpha(0.35f).Untouchable().ShownIn(INACTIVE);
        dot.Child("On").Size(Size, Size).Icon("ui/round_gold").Untouchable().ShownIn(ACTIVE);
        var view = dot.Add<DotItemView>();
        view._container = dot.Get<StateViewContainer>();
        return dot;
    }
}
