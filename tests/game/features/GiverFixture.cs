/*
 * Gives tests of things that give something a small map and short ways to read and change what the
 * player has. Items are named by their catalogue path, and changes go through the item manager as
 * transactions, so the board's limits hold here too.
 */
using Core.Items;
using Engine.Assets;

/// <summary>Things that give something, on an island of three rows.</summary>
public abstract class GiverFixture : MapFixture
{
    protected const string Coin = "Common/Items/Coin";
    protected const string Oil = "Common/Items/MetaEnergy";

    protected static int Amount(string item) => Get<ItemManager>().Get<ConsumablePack>(Reference(item)).Amount;

    protected static ItemReference Reference(string item) => new(AssetStore.Current.Catalogue.Find(item)!.Guid);

    /// <summary>
    /// A negative amount takes away. A refused transaction fails the test right here, for instance
    /// when the board is full.
    /// </summary>
    protected static void Give(string item, int amount) =>
        Assert.True(Get<ItemManager>().Apply(new Transaction(new ConsumablePack(Reference(item), amount), "test")));

    /// <summary>Leaves no room on the board for anything more.</summary>
    protected static void FillBoard(string item)
    {
        // Adds one at a time until the item manager refuses, so it ends only with an item that
        // needs room on the board.
        while (Get<ItemManager>().Apply(new Transaction(new ConsumablePack(Reference(item), 1), "test")))
        {
        }
    }

    /// <summary>Says what a letter gives.</summary>
    protected void Giver(char letter, string behaviour, params string[] components) => Thing(
        letter,
        $$""" "behaviour": { "$type": "{{behaviour}}" }, "picture": "map/objects/beehive" """,
        string.Join(',', components));

    /// <summary>
    /// The row lies between two rows of equal length, so its things stand at y = 1, where Touch
    /// taps.
    /// </summary>
    protected void EnterRow(string row) => Enter(new string('w', row.Length), row, new string('w', row.Length));

    protected void Touch(int x)
    {
        Tap(x, 1);
        Host.Seconds(0.6);
    }
}
