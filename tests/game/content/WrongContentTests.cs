/// <summary>
/// Mistakes that authors make in the game's content, and what they are told. All are made at once, since checking the whole
/// content takes seconds: so each stands where no other one is in its way.
/// </summary>
public sealed class WrongContentTests(WrongContent content) : IClassFixture<WrongContent>
{
    /// <summary>
    /// A file, what stands there, what an author writes instead, and the fault, of which "…" leaves out a part. A new file has
    /// nothing yet.
    /// </summary>
    public static TheoryData<string, string, string, string> Rows { get; } = new()
    {
        { "Admin/Dialogs.json", """name": "keeper""", """name": "keepr""", "Admin/Dialogs.json(…: there is no portrait of 'keepr' for 'base'" },
        { "Admin/Dialogs.json", """state": "happy""", """state": "hapy""", "Admin/Dialogs.json(…: there is no portrait of 'crab' for 'hapy'" },
        { "Expeditions/P_002MM/Dialogs.json", """index": 1, "key": "dialog.P_002MM_Quest02_A.2""", """index": 2, "key": "dialog.P_002MM_Quest02_A.2""", "Expeditions/P_002MM/Dialogs.json(…: nobody stands in place 2, where this is said" },
        { "Common/Configs/CharacterDatabase.json", """id": "gull""", """id": "goose""", "Common/Configs/CharacterDatabase.json(…: _id 'character.goose' has no text" },
        { "Common/Flying.json", """effectKey": "ItemsTrailFly""", """effectKey": "TileTutorial""", "Common/Flying.json(…: there is no effect 'TileTutorial' in the EffectSettings" },
    };

    [Theory]
    [MemberData(nameof(Rows))]
    public void Authors_are_told(string file, string right, string wrong, string fault)
    {
        var parts = fault.Split('…');
        Assert.True(
            content.Faults.Any(line => line.StartsWith(parts[0], StringComparison.Ordinal) && line.EndsWith(parts[^1], StringComparison.Ordinal)),
            $"Nobody says that {file} has {wrong} in place of {right}, but:\n{string.Join('\n', content.Faults)}");
    }
}
