using Core.UI;

namespace Game.HardHints;

/// <summary>What a hint that the player must follow is about. Whatever it holds ready it gives free when it is disposed.</summary>
public interface IHardHintModel : IUIModel, IUILifecycle, IDisposable;

public interface IHardHintView : IUIComponentWithModel
{
    SceneObject SceneObject { get; }
}

public interface IHardHintBubble;

public abstract class HardHintView<TModel> : UIComponent<TModel>, IHardHintView
    where TModel : UIModel;
