using Core.Items;

namespace Game.FlyItems;

/// <summary>Lets packs of a transaction fly.</summary>
public interface IFlyItemSystem
{
    /// <summary>Lower ones are asked first.</summary>
    int Priority { get; }

    /// <summary>Whether the pack flies here, so that nobody else needs to be asked.</summary>
    /// <param name="pack">What was given or spent.</param>
    /// <param name="transaction">Its context says where the pack comes from, and takes up the flights.</param>
    /// <param name="order">Draws later flights above earlier ones; count it up.</param>
    bool Process(IPack pack, Transaction transaction, ref int order);
}
