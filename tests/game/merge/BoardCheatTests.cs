/*
 * Drives the merge page of the developer menu on the home board the way a developer would, by key
 * and taps. The constructor starts the menu in a child container of the running game, because the
 * fixture's game is built first; each test then goes through Do and checks the saved record or its
 * text.
 */
using Core.Common;
using Engine.Injection;
using Engine.Input;
using Game.Cheats;
using Game.Merge.Data;

/// <summary>The board's page in the developer menu.</summary>
public sealed class BoardCheatTests : HomeBoardFixture
{
    public BoardCheatTests()
    {
        var place = new Container(ContainerContext.Instance.Container);
        place.Add<DeveloperMenu>();
        place.Start();
    }

    [Fact]
    public void Developers_make_storages_and_fill_them()
    {
        Board("a2 .");
        Do("Create Storage");
        var storage = At(1, 0)!.GetComponent<StorageItemComponent>()!;
        Assert.Equal((Item("a1"), 5), (storage.ContentItem, storage.Amount));

        Do("+5");
        Assert.Equal(10, storage.Amount);
    }

    [Theory]
    [InlineData("Reset Merge Board", "~b5 ~c5 ~a5 #c4 ~a4 ~b5 ~c5 ~a5 ~b5")]
    [InlineData("Load alternative Meta Merge Board", "c1 c1 c2 c2 c3 c3 c4 c4 c5")]
    public void Developers_begin_anew(string button, string firstRow)
    {
        Board("a1 b1");
        Do(button);
        Assert.Equal(firstRow, Look()[0]);
    }

    private void Do(string entry)
    {
        // A frame has to pass between the key and the first tap, so that the game has handled F1
        // before the Merge entry is looked for.
        Host.Press(Key.F1);
        Host.Frames(1);
        Host.Tap("Merge");
        Host.Tap(entry);
    }
}
