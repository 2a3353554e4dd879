/*
 * Runs ContentCheck over a temporary content folder together with the templates and rules of the
 * test assembly, and compares the faults it returns as text. They come from reading the JSON, from
 * building templates, from rules such as NothingIsBurnt and from events that are awaited but never
 * raised. The check finds these classes by itself, so a template such as the Ruin of
 * SceneLoaderTests shows up here too. Two further tests ask ContentFolder directly how it picks
 * and orders files.
 */
using Engine.Assets;
using Engine.Motion;

public sealed class ContentCheckTests : ContentFixture
{
    [Fact]
    public void Every_fault_of_every_asset_is_named()
    {
        Write("Good.json", """{ "$type": "Cake", "title": "fine" }""");
        // Three faults on one line: the loader objects to "next" and "taste", whereas the title is
        // valid JSON that only the rule NothingIsBurnt refuses.
        Write("Bad.json", """{ "$type": "Cake", "next": "Nowhere", "taste": "Salty", "title": "burnt" }""");
        Write("Unknown.json", """{ "$type": "Cabbage" }""");

        var faults = ContentCheck.Run(() => new AssetStore(Folder, GetType().Assembly));

        // Assert.Collection wants exactly one fault for each check, in this order, hence the
        // sorting. Another failing template in this assembly would need its own entry here.
        Assert.Collection(
            faults.Order(),
            fault => Assert.Equal("Assets/Test/Clock Clock: _waiter waits for 'cuckoo', which no animation raises", fault),
            fault => Assert.Equal("Assets/Test/Ruin: It fell down.", fault),
            fault => Assert.StartsWith("Bad.json(1) next: there is no asset 'Nowhere'", fault),
            fault => Assert.StartsWith("Bad.json(1) taste: 'Salty' is none of", fault),
            fault => Assert.Equal("Bad.json(1) title: is burnt", fault),
            fault => Assert.StartsWith("Unknown.json(1): there is no ConfigAsset called 'Cabbage'", fault));
    }

    /// <summary>
    /// In the first case the entry without "$type" yields no Cakes/Plum, so the reference in
    /// Tart.json is a second fault. Where Cakes.json can't be read at all, that one fault is
    /// expected alone, without a follow-up for Tart.json.
    /// </summary>
    [Theory]
    [InlineData("""
        [
          { "$name": "Plum" },
          { "$type": "Cake", "$name": "Cherry" }
        ]
        """, "Cakes.json(2): a config begins with \"$type\".", "Tart.json(1) next: there is no asset 'Cakes/Plum'.")]
    [InlineData("""
        [
          { "$type": "Cake", "$name": "Plum" }
          { "$type": "Cake", "$name": "Cherry" }
        ]
        """, "Cakes.json can't be read: After parsing a value an unexpected character was encountered: {. Path '[0]', line 3, position 2.")]
    [InlineData("""
        {
          "$type": "Cake",
          "title": "Plum",
        """, "Cakes.json can't be read: It ends too early, in line 3.")]
    [InlineData("""
        { "guests": [
          "Ada"
        """, "Cakes.json can't be read: It ends too early, in line 2.")]
    [InlineData("{", "Cakes.json can't be read: It ends too early, in line 1.")]
    [InlineData("\0\0\0", "Cakes.json can't be read: It ends too early, in line 1.")]
    public void A_fault_names_its_file_and_line_and_hides_behind_no_other(string cakes, params string[] faults)
    {
        Write("Cakes.json", cakes);
        Write("Tart.json", """{ "$type": "Cake", "next": "Cakes/Plum" }""");

        var found = ContentCheck.Run(() => new AssetStore(Folder, GetType().Assembly));

        // Faults of the assembly's own templates turn up in each run and are filtered out. The
        // order is compared as well, so Cakes.json has to come before Tart.json.
        Assert.Equal(faults, found.Where(fault => !fault.StartsWith("Assets/Test/", StringComparison.Ordinal)));
    }

    [Fact]
    public void Of_two_pictures_with_the_same_name_one_counts_and_the_other_is_a_fault()
    {
        // Both files are empty, so the choice can't depend on their content; the svg, whose ending
        // is passed first, is the one kept.
        Write("items/coin.png", "");
        Write("items/coin.svg", "");

        Assert.EndsWith("coin.svg", Assert.Single(ContentFolder.FindFiles(Folder, ".svg", ".png")).Value);
        Assert.Equal(["items/coin.png is left out, since coin.svg has the same name."], Errors);
    }

    [Fact]
    public void Files_are_listed_in_the_same_order_on_every_disk()
    {
        // The numbers 10 to 29 all have two digits, so their order as text equals their order as
        // numbers. With a 9 among them the two would differ.
        var names = Enumerable.Range(10, 20).Select(number => $"{number}").ToList();
        names.ForEach(name => Write(name + ".svg", ""));

        Assert.Equal(names, ContentFolder.FindFiles(Folder, ".svg").Keys);
    }

    /// <summary>
    /// The check creates and calls this rule without being told of it.
    /// </summary>
    public sealed class NothingIsBurnt : IContentRule
    {
        public void Check(ContentCheck content)
        {
            foreach (var (_, place) in content.Find<string>().Where(text => text.Value == "burnt"))
            {
                // The place supplies the front of the message: "Bad.json(1) title" and "is burnt"
                // become "Bad.json(1) title: is burnt".
                content.Fail(place, "is burnt");
            }
        }
    }

    /// <summary>Waits for a stroke, and for a cuckoo that nobody has put in.</summary>
    [Template("Assets/Test/Clock")]
    public sealed class CuckooClock : Component
    {
        /// <summary>
        /// Declares the events the waiter needs. Build raises "stroke" in the state Strike but
        /// "cuckoo" nowhere, so the check names just the latter.
        /// </summary>
        [Awaits("stroke", "cuckoo")]
        private AnimatorWaiter? _waiter;

        public static SceneObject Build()
        {
            var clock = new SceneObject("Clock");
            clock.Add<Animator>().State("Strike", 1, _ => { }).Event("stroke", at: 1);
            clock.Add<CuckooClock>()._waiter = clock.Add<AnimatorWaiter>();
            return clock;
        }
    }
}
