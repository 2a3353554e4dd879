using Game.Merge.Animations;

namespace Game.Merge.UI;

/// <summary>Base of the pictures of items. Subclasses draw themselves from their model.</summary>
public abstract class MergeCellContentView<TModel> : Component, IMergeCellContentView
    where TModel : class, IMergeCellContentModel
{
    /// <summary>None while the view waits for its next use.</summary>
    public TModel? Model
    {
        get;
        set
        {
            if (!Equals(field, value))
            {
                field = value;
                OnModelChange();
            }
        }
    }

    IMergeCellContentModel? IMergeCellContentView.Model
    {
        get => Model;
        set => Model = (TModel?)value;
    }

    /// <summary>Cancelled when the view is destroyed.</summary>
    protected CancellationToken CancellationToken => DestroyToken;

    protected List<BaseMergeItemAnim> Animations { get; } = [];

    public BaseMergeItemAnim? GetAnimation(MergeItemAnimationState state) =>
        Animations.Find(animation => animation.State == state);

    public virtual void Tap()
    {
    }

    public virtual void UpdateContent()
    {
    }

    protected abstract void OnModelChange();
}
