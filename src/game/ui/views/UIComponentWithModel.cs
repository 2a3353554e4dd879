namespace Core.UI;

/// <summary>A view of some model. Derive from <see cref="UIComponent{TModel}"/>.</summary>
public abstract class UIComponentWithModel : UIComponent, IUIComponentWithModel
{
    public abstract Flow Initialize(IUIModel model);
}
