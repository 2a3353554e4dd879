using Core.Items;
using Game.Merge.Animations;
using Game.Merge.Data;

namespace Game.Merge.UI;

/// <summary>What a cell shows, and with which view.</summary>
public interface IMergeCellContentModel
{
    /// <summary>The address of the view.</summary>
    string ViewTemplate { get; }

    MergeItemRecord Record { get; }

    ItemReference Reference { get; }
}

/// <summary>The picture of an item in its cell.</summary>
public interface IMergeCellContentView
{
    IMergeCellContentModel? Model { get; set; }

    SceneObject SceneObject { get; }

    /// <summary>The item's components have changed.</summary>
    void UpdateContent();

    /// <summary>Reacts to a tap.</summary>
    void Tap();

    BaseMergeItemAnim? GetAnimation(MergeItemAnimationState state);
}

/// <summary>A content that can show how its cell opens.</summary>
public interface IRestrictionCellView
{
    Flow RemoveRestrictionAnimation();
}
