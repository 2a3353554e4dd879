using Engine.Ui;

namespace Game.Merge.UI;

/// <summary>The scissors as they cut an item.</summary>
public sealed class BoosterScissorsView : Component
{
    public static BoosterScissorsView Build(Ui place) => place.Add<BoosterScissorsView>();

    public Flow PlayAnimation(MergeBoardCell cell) => Flow.Completed;
}
