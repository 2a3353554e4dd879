using Core.UI.StateView;
using Engine.Text;

namespace Game.Quests.UI;

/// <summary>How much there is of what is needed: "2/5". What has been given already needs no numbers.</summary>
public sealed partial class ItemAmountView : Component
{
    public const string ENOUGH = "enough";
    public const string NOT_ENOUGH = "not enough";

    private Label _leftLabel = null!;
    private Label _rightLabel = null!;
    private StateViewContainer _container = null!;

    public void SetValues(int left, int right)
    {
        _container.State = left < right ? NOT_ENOUGH : ENOUGH;
        _leftLabel.Text = right > 0 ? $"{left}" : "";
        _rightLabel.Text = right > 0 ? $"/{right}" : "";
    }

    public void SetVisible(bool isVisible) => SceneObject.SetActive(isVisible);
}
