using Engine.Platform;
using Game.Expedition.Entities;

/// <summary>The player comes and goes, and things go wrong on the way.</summary>
public sealed class VisitTests : MapFixture
{
    private static readonly string[] s_island = ["wwwwwww", "wsdsgsw", "wsZsdsw", "wwwwwww"];

    [Fact]
    public void An_object_that_cannot_be_made_is_left_out_and_what_is_saved_of_it_stays()
    {
        Enter(s_island);
        var record = Record;
        record.AddAddedEntities(new EntityRecord(500000, "Test/Views/Lost", new(1, 1)));
        record.AddMovedEntities(500000, new(4, 2));
        record.AddAddedEntities(new EntityRecord(500001, "Test/Views/d", new(1, 2)));

        Host.ExpectError("Test/Views/Lost");
        Travel("MetaState");
        Travel("CoreState");
        Assert.Equal(["wwwwwww", "wddsgsw", "wsZsdsw", "wwwwwww"], Look());
        Assert.True(Map.IsReady);
        Assert.Contains(500000, record.AddedEntities.Keys);
        Assert.Contains(500000, record.MovedEntities.Keys);
    }

    [Fact]
    public void What_is_remembered_of_objects_that_are_gone_does_not_wait_for_the_next_one_of_their_number()
    {
        Enter(s_island);
        Record.AddRemovedEntities(1);
        foreach (var id in new[] { 1, 2, 500000 })
        {
            Record.AddMovedEntities(id, new(4, 2));
            Record.AddLockedEntities(id);
            Record.GetEntityInteractionRecord(id).AddItem(new(""));
        }

        Restart();
        Assert.Equal([2], Record.MovedEntities.Keys);
        Assert.Equal([2], Record.LockedEntities);
        Assert.Empty(Record.EntityInteractions.Keys.Except([2]));
        Assert.Equal(500000, Map.GetInstanceIdForNewEntity());
    }

    private void Travel(string state)
    {
        Host.Tap("Travel");
        Host.Until(() => Application.Current.Tags.GetValueOrDefault("MState") == state);
        Host.Seconds(1);
    }
}
