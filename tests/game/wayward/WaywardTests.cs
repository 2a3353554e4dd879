using System.Globalization;

/// <summary>
/// Whole stories of players who do what they feel like. STORIES=100 in the environment plays 100 of them, each differently;
/// FIRST is the number of the first, and KEEP a folder for what one that fails leaves.
/// </summary>
[Trait(SharedTests.Length, "a whole story")]
public sealed class WaywardTests : IDisposable
{
    // One who meets much in a short time.
    private const int Usual = 4;

    private readonly string _folder = Directory.CreateTempSubdirectory("wayward-test-").FullName;

    public static TheoryData<int> Seeds => [.. Enumerable.Range(Read("FIRST", Usual), Read("STORIES", 1))];

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [MemberData(nameof(Seeds))]
    public void The_story_can_be_played_to_its_end_whatever_players_feel_like(int seed) => new WaywardStory(seed, _folder).Play();

    private static int Read(string variable, int usual) =>
        Environment.GetEnvironmentVariable(variable) is { } text ? int.Parse(text, CultureInfo.InvariantCulture) : usual;
}
