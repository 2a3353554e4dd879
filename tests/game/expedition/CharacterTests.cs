/*
 * Checks how people on small drawn maps walk, queue their work, are chosen for it and pass the
 * time. Enter builds a map from rows of letters, the last row being y = 0, and Find and At fetch
 * things from it. Orders are given by Tap, through CharactersManager or straight to a Character as
 * jobs; then Host lets frames pass and the test looks at the outcome. Deed is a job without any
 * walking, for tests of the queue itself.
 */
using Engine.Drawing;
using Engine.Flows;
using Game.Expedition.Characters;
using Game.Expedition.Entities;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Entities.Jobs;
using Game.Expedition.Maps;
using Game.Location;
using Shared.TaskUtils;

/// <summary>People of the island, who walk, work, and have a life of their own.</summary>
public sealed class CharacterTests : MapFixture
{
    /// <summary>
    /// Ends in a comma because each kind adds its behaviour after it; without the comma the joined
    /// text would not be valid JSON.
    /// </summary>
    private const string Person = """ "passable": "All", "group": "Characters", "figure": "map/characters/keeper", "skeleton": "figures/people", """;

    public CharacterTests()
    {
        Thing('K', Person + """ "behaviour": { "$type": "Character" } """);
        Thing('L', Person + """ "behaviour": { "$type": "Character", "isPreferred": true } """);
    }

    private CharactersManager People => Get<CharactersManager>();

    private JobFactory Jobs => Get<JobFactory>();

    [Fact]
    public void A_tap_leads_somebody_there_and_a_new_one_leads_them_elsewhere()
    {
        Enter("sssssssssss", "sKZssssssss", "sssssssssss");
        var keeper = Find('K');
        Tap(10, 1);
        Host.Seconds(1);
        // This cell is worked out from the world position, so it shows that the keeper has really
        // set out before the second tap comes.
        Assert.NotEqual(new AxialPosition(1, 1), Map.GetAxialPosition(keeper.WorldPosition));
        Tap(1, 2);
        Host.Until(() => keeper.AxialPosition == new AxialPosition(1, 2));
        Assert.Equal(Map.GetWorldPosition(new AxialPosition(1, 2)), keeper.WorldPosition);

        // Nobody keeps a place that they never came to.
        Assert.True(Map.HasTileWithoutFlags(new AxialPosition(10, 1), TileFlags.MovementReserved));
        // The new place has to outlast a restart. The keeper is looked up anew, since the variable
        // still holds the entity from before.
        Restart();
        Assert.Equal(new AxialPosition(1, 2), Find('K').AxialPosition);
    }

    [Fact]
    public void Who_is_taken_from_the_map_while_they_turn_round_walks_no_further()
    {
        Enter("sssssssssss", "sKZssssssss", "sssssssssss");
        var keeper = Find('K');
        var figure = keeper.SceneObject.Get<Posture>()!.Skeleton.Transform;
        Tap(10, 2);
        // The scale falls below 1 while the figure turns, so the keeper is taken away in the
        // middle of it. Nothing is asserted after the two frames: the test fails if running them
        // throws.
        Host.Until(() => figure.LocalScale.X < 1);
        Map.RemoveEntity(keeper);
        Host.Frames(2);
    }

    [Fact]
    public void Who_has_time_is_asked_first_then_who_likes_to_help_then_who_is_near()
    {
        Enter("ssssssssssss", "sKZsdsssssLs", "ssssssssssss");
        var (near, helpful, wood) = (Find('K'), Find('L'), At(4, 1)!);
        // L stands six cells from the wood and K three, yet L is named, because isPreferred
        // outweighs nearness.
        Assert.Equal("L", Ask());
        Send(helpful);
        Assert.Equal("K", Ask());
        // From here both have a job and K is still named, so work in hand does not rule a person
        // out. SetBusy does: it turns the answer to L, and once L is off the map nobody remains
        // and the answer is null.
        Send(near);
        Assert.Equal("K", Ask());
        People.SetBusy(near.InstanceId, true);
        Assert.Equal("L", Ask());
        Map.RemoveEntity(helpful);
        Assert.Null(Ask());

        string? Ask() => People.GetFreeCharacter([near.EntityConfig, helpful.EntityConfig], wood.WorldPosition)?.Entity.EntityConfig.Id;

        // Does not wait for the walk, so that Ask is put while the job is still running.
        void Send(IEntity who) => People.NavigateCharacterToEntityAsync(who.InstanceId, wood, instant: false).SafeForget();
    }

    [Fact]
    public void Work_is_done_beside_the_thing_one_after_the_other_and_nothing_else_comes_between()
    {
        Enter("ssssssssss", "sKZsdssdss", "ssssssssss");
        var keeper = Find('K');
        // Both orders are given before a frame has run, so the second waits behind the first. The
        // tap that follows must disturb neither.
        var first = People.NavigateCharacterToEntityAsync(keeper.InstanceId, At(4, 1)!, instant: false);
        var second = People.NavigateCharacterToEntityAsync(keeper.InstanceId, At(7, 1)!, instant: false);
        Tap(1, 0);
        Host.Until(() => first.IsCompleted);
        // A squared distance of 1 means a cell that shares a side, such as (3, 1) or (4, 0) beside
        // (4, 1); a diagonal one would give 2.
        Assert.Equal(1, (keeper.AxialPosition - new AxialPosition(4, 1)).SqrMagnitude);
        Host.Until(() => second.IsCompleted);
        Assert.Equal(1, (keeper.AxialPosition - new AxialPosition(7, 1)).SqrMagnitude);
        Assert.True(first.Result && second.Result);

        // Who stands beside it already stays there.
        var place = keeper.AxialPosition;
        var again = People.NavigateCharacterToEntityAsync(keeper.InstanceId, At(7, 1)!, instant: false);
        Host.Seconds(0.5);
        Assert.Equal(place, Map.GetAxialPosition(keeper.WorldPosition));
        Host.Until(() => again.IsCompleted);
    }

    [Fact]
    public void Nobody_stands_by_while_something_rests()
    {
        Enter("sssssss", "sKZsdss", "sssssss");
        var wood = At(4, 1)!;
        // The rest lasts 30 seconds and the work must end within 5, so it cannot have been waited
        // out.
        Get<EntityProcessManager>().StartCooldown(wood.InstanceId, "Wood", duration: 30);
        var work = People.NavigateCharacterToEntityAsync(Find('K').InstanceId, wood, instant: false);
        Host.Until(() => work.IsCompleted, seconds: 5);
    }

    [Fact]
    public void Nobody_has_to_wait_for_somebody_who_comes_from_far_away()
    {
        Enter("ssssssssssssssssssssssss", "sKZssssssssssssssssssdss", "ssssssssssssssssssssssss");
        var keeper = Find('K');
        var figure = keeper.SceneObject.Get<SortingGroup>()!;
        var work = People.NavigateCharacterToEntityAsync(keeper.InstanceId, At(21, 1)!, instant: false);
        Host.Seconds(0.2);
        // The way is nearly twenty cells long and is cut short by fading: after 0.2 seconds the
        // figure is partly transparent, and within 3 more the keeper stands beside the thing at
        // full alpha.
        Assert.InRange(figure.Alpha, 0, 0.9f);
        Host.Until(() => work.IsCompleted, seconds: 3);
        Assert.Equal(1, (keeper.AxialPosition - new AxialPosition(21, 1)).SqrMagnitude);
        Assert.Equal(1, figure.Alpha);
    }

    [Fact]
    public void Whoever_strolls_between_things_goes_to_work_from_where_they_are()
    {
        Enter(
            "sssssssss",
            "sdsssdsds",
            "ssdsZssss",
            "sKsdssdss",
            "sssssdsss");
        var keeper = Find('K');
        // There are seven such things on this map, so fifteen rounds send the keeper to each at
        // least twice.
        var things = Map.Entities.Where(entity => entity.EntityConfig.Id == "d").ToArray();
        for (var i = 0; i < 15; i++)
        {
            ((Character)keeper.Behaviour!).RunJobAsync(Jobs.Create<NavigateToRandomAxialPositionJob>(isCancelable: true)
                .Build((Character)keeper.Behaviour, new AxialSize(1, 1), new AxialSize(3, 3))).SafeForget();
            // The stroll is broken off after 30 frames in the first round and 44 in the last, so
            // work calls at different points of a step.
            Walk(() => false, frames: 30 + i);
            var work = People.NavigateCharacterToEntityAsync(keeper.InstanceId, things[i % things.Length], instant: false);
            Walk(() => work.IsCompleted, frames: 600);
            Assert.True(work.Result);
        }

        // Runs single frames until the condition holds or the frames run out. Nobody may move more
        // than 0.1 units in one frame, as a larger step would be a jump. Running out is not
        // reported here; the caller has to look at the outcome of the work.
        void Walk(Func<bool> isOver, int frames)
        {
            for (; frames > 0 && !isOver(); frames--)
            {
                var before = keeper.WorldPosition;
                Host.Frames(1);
                Assert.InRange((keeper.WorldPosition - before).Length(), 0, 0.1f);
            }
        }
    }

    [Fact]
    public void A_job_that_fails_tells_so_and_the_next_one_is_done()
    {
        Enter("ssss", "sKZs", "ssss");
        var keeper = (Character)Find('K').Behaviour!;
        // Has to be announced before the frames in which the job throws, since the error reaches
        // the host as well as the flow that the test holds.
        Host.ExpectError("ouch");
        var fails = keeper.RunJobAsync(new Deed(() => throw new InvalidOperationException("ouch")));
        var works = keeper.RunJobAsync(new Deed(() => true));
        var cancelled = new Deed(() => true);
        var never = keeper.RunJobAsync(cancelled);
        // Cancelled while two other jobs are ahead of it. Its flow must still end, with an
        // OperationCanceledException, and must not keep the keeper busy.
        cancelled.Cancel();
        Host.Seconds(1);
        Assert.Equal("ouch", fails.Error!.Message);
        Assert.True(works.Result);
        Assert.IsAssignableFrom<OperationCanceledException>(never.Error);
        Assert.False(keeper.IsBusy);
    }

    [Fact]
    public void Several_jobs_are_one_and_end_with_the_first_that_fails()
    {
        Enter("ssss", "sKZs", "ssss");
        var done = "";
        // An empty list of jobs counts as success. In the last run c is done, the false ends the
        // chain and d is not reached, so the letters read abc.
        Assert.True(Run());
        Assert.True(Run(Do("a"), Do("b")));
        Assert.False(Run(Do("c"), new Deed(() => false), Do("d")));
        Assert.Equal("abc", done);

        bool Run(params IJob[] jobs)
        {
            var run = Jobs.Create<CompositeJob>(isCancelable: true).Build(jobs).ExecuteAsync();
            // A Deed waits for one frame, so five are enough for the three jobs used here; a
            // longer list needs more before its result can be read.
            Host.Frames(5);
            return run.Result;
        }

        Deed Do(string name) => new(() =>
        {
            done += name;
            return true;
        });
    }

    [Fact]
    public void Left_alone_people_stroll_and_neither_their_rest_nor_their_steps_leave_garbage()
    {
        Enter("sssssss", "sssssss", "ssKZsss", "sssssss", "sssssss");
        var keeper = Find('K');
        var places = new HashSet<AxialPosition>();
        var (quiet, least) = (0, long.MaxValue);
        var (steps, cleanSteps) = (0, 0);
        for (var i = 0; i < 60 * 60; i++)
        {
            // The counter covers this thread alone and is read right before and after the frame.
            // Adding to places falls between the readings too, so a frame in which that set grows
            // counts as unclean.
            var before = (keeper.WorldPosition, GC.GetAllocatedBytesForCurrentThread());
            Host.Frames(1);
            places.Add(keeper.AxialPosition);
            if (keeper.WorldPosition == before.WorldPosition)
            {
                least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before.Item2);
                quiet += GC.GetAllocatedBytesForCurrentThread() == before.Item2 ? 1 : 0;
            }
            else
            {
                steps++;
                cleanSteps += GC.GetAllocatedBytesForCurrentThread() == before.Item2 ? 1 : 0;
            }
        }

        Assert.True(places.Count > 4);
        // Of 3600 frames more than 900 must be spent standing without allocating a byte. The least
        // value serves the message: it tells how far the best standing frame was from that.
        Assert.True(quiet > 60 * 15, $"{quiet} frames without garbage, at least {least} bytes in each");
        Assert.True(cleanSteps > steps * 0.8, $"{cleanSteps} of {steps} frames on the way without garbage");
    }

    /// <summary>
    /// Does its deed one frame after it has started, so starting a job never runs the deed at once.
    /// What the deed returns or throws becomes the outcome of the job. The token is heeded while
    /// waiting for that frame; the deed itself cannot be interrupted.
    /// </summary>
    private sealed class Deed(Func<bool> deed) : Job
    {
        protected override async Flow<bool> OnExecuteAsync(CancellationToken token)
        {
            await Flow.NextFrame(token);
            return deed();
        }
    }
}
