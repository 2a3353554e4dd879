/// <summary>Things that people work on once the player has paid for it.</summary>
public abstract class WorkFixture : GiverFixture
{
    protected static string Costs(params IEnumerable<string> packs) =>
        $$"""{ "$type": "InteractionCost", "packs": [{{string.Join(", ", packs.Select(pack => $"\"{pack}\""))}}] }""";

    /// <summary>Says what a letter costs, takes and gives.</summary>
    protected void Work(char letter, string components, string tags = "") => Thing(
        letter,
        """ "behaviour": { "$type": "Obstacle" }, "components": [{ "$type": "NavigationRequirement" }], "picture": "map/objects/driftwood" """,
        components,
        tags);

    /// <summary>Taps a thing for its price, and again to pay it.</summary>
    protected void Use(int x, int y)
    {
        for (var i = 0; i < 2; i++)
        {
            Tap(x, y);
            Host.Seconds(0.4);
        }
    }
}
