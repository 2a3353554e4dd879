using Core.UI;

namespace Game.UI;

/// <summary>The window in which the merge board is played. It shows what happens and decides nothing.</summary>
public sealed partial class MergeScreen : UIComponent
{
}
