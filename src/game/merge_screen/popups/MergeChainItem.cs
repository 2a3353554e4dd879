using Core.Items;

namespace Game.Merge.UI;

/// <summary>One stage of a chain, as the window about its items lists it.</summary>
/// <param name="Index">Counted from 0.</param>
/// <param name="Next">Whether an arrow leads to the next stage, in the same row.</param>
/// <param name="Unlocked">Whether the player may see the item.</param>
/// <param name="Selected">Whether the window is about this one.</param>
/// <param name="Item">The item itself.</param>
public sealed record MergeChainItem(int Index, bool Next, bool Unlocked, bool Selected, ItemReference Item);
