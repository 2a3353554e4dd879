/*
 * Checks the general rules of Json, the shared entry point for saving and loading. Small sample
 * classes at the end each show one case: named members, public members, a filled list, an
 * interface or dates. Objects held under an interface carry a $type, which is translated through
 * the names given by SavedAs, so those names and not the class names tie a saved text to its
 * class. The last test covers the separate table of JsonPolymorphBuilder, with the fruit classes
 * of the converter tests.
 */
using Core.JsonCore;
using Core.JsonCore.Converters;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

public sealed class JsonTests
{
    [Fact]
    public void Only_named_members_are_saved_those_of_the_base_class_first()
    {
        // Once a class marks members with JsonProperty, only those are saved: the private field
        // _legs appears as Legs, and the public Greeting does not appear.
        Assert.Equal("""{"Name":"Rex","Legs":4}""", Json.Serialize(new Dog { Name = "Rex" }));
    }

    [Fact]
    public void A_class_that_names_no_members_saves_what_is_public()
    {
        Assert.Equal("""{"X":1,"Y":2}""", Json.Serialize(new Place(1, 2)));
        Assert.Equal(new Place(1, 2), Json.Deserialize<Place>("""{"X":1,"Y":2}"""));
    }

    [Fact]
    public void Missing_empty_and_unknown_members_leave_the_constructed_values()
    {
        // The null does not overwrite the constructed name. Collar is no member of Dog, so it is
        // skipped without looking up its $type, which would throw for a class without a saved
        // name.
        var dog = Json.Deserialize<Dog>("""{"Name":null,"Wings":2,"Collar":{"$type":"Game.Collar, Game"}}""")!;

        Assert.Equal(("nobody", 4), (dog.Name, dog.Legs));
        Assert.Equal("""{"Legs":4}""", Json.Serialize(new Dog { Name = null }));
    }

    [Fact]
    public void A_saved_list_takes_the_place_of_what_the_constructor_put_into_it()
    {
        // Json.NET by default adds to a list that already exists, which would give a and b here.
        Assert.Equal(["b"], Json.Deserialize<Bag>("""{"Things":["b"]}""")!.Things);
        Assert.Equal(["a"], Json.Deserialize<Bag>("{}")!.Things);
    }

    [Fact]
    public void An_object_saved_under_an_interface_keeps_its_class()
    {
        var text = Json.Serialize(new Kennel { Animals = [new Dog { Name = "Rex" }, new Cat()] });

        // Dog is written under its saved name, so the class can be renamed or moved as long as
        // that name stays.
        Assert.Equal("""{"Animals":[{"$type":"Old.Home.Dog, Game","Name":"Rex","Legs":4},{"$type":"Cat, Game"}]}""", text);
        Assert.Equal([typeof(Dog), typeof(Cat)], Json.Deserialize<Kennel>(text)!.Animals.Select(animal => animal.GetType()));
    }

    [Fact]
    public void A_document_that_begins_with_a_class_becomes_an_object_of_it_and_any_other_a_document()
    {
        Assert.IsType<Cat>(Json.Deserialize("""{"$type":"Cat, Game"}"""));
        Assert.Equal(4, (int)Assert.IsType<JObject>(Json.Deserialize("""{"Legs":4}"""))["Legs"]!);
    }

    /// <summary>
    /// Both halves of the name must match. Cat is a saved name, but fails with another assembly or
    /// with none, and Stray fails because it has no SavedAs. Classes of the runtime are refused in
    /// the same way.
    /// </summary>
    [Theory]
    [InlineData("System.IO.FileInfo, System.Private.CoreLib")]
    [InlineData("System.Diagnostics.Process, System.Diagnostics.Process")]
    [InlineData("Cat, Game.Tests")]
    [InlineData("Cat")]
    [InlineData("Stray, Game")]
    public void A_file_can_name_no_class_outside_the_table_of_saved_ones(string type)
    {
        var error = Assert.ThrowsAny<JsonSerializationException>(() => Json.Deserialize($$"""{"$type":"{{type}}"}"""));

        // Searches the whole error text, which includes inner exceptions, and not just the outer
        // message.
        Assert.Contains("is no class of saved data", error.ToString());
    }

    /// <summary>
    /// The failure comes when saving, so no text is produced that could not be loaded again.
    /// </summary>
    [Fact]
    public void A_class_without_a_saved_name_can_not_be_saved_under_an_interface()
    {
        Assert.ThrowsAny<JsonSerializationException>(() => Json.Serialize(new Kennel { Animals = [new Stray()] }));
    }

    [Fact]
    public void Dates_are_saved_in_universal_time_and_texts_that_look_like_dates_stay_texts()
    {
        var diary = new Diary { Day = new DateTime(2026, 6, 1, 10, 0, 0, DateTimeKind.Utc), Title = "2026-06-01T12:00:00+02:00" };
        var text = Json.Serialize(diary);

        Assert.Equal("""{"Day":"2026-06-01T10:00:00Z","Title":"2026-06-01T12:00:00+02:00"}""", text);
        Assert.Equal(diary, Json.Deserialize<Diary>(text));
        // Reading without a target class gives a JObject. Title must stay a text there too, or its
        // +02:00 could be lost on the next save.
        Assert.Equal(text, Json.Serialize((JObject)Json.Deserialize(text)!));
    }

    [Fact]
    public void Two_classes_can_not_share_a_key()
    {
        // The full name is needed because Newtonsoft.Json has a JsonException as well.
        var error = Assert.Throws<Core.JsonCore.JsonException>(() => JsonPolymorphBuilder.Register("Apple", typeof(Pear)));

        Assert.Equal("[JsonPolymorphBuilder] Two different types registered on the same key: Apple -> Pear, Apple", error.Message);
        // The refused registration leaves the first class in place. GreenApple has no entry of its
        // own, although its base class Apple is registered.
        Assert.Equal(typeof(Apple), JsonPolymorphBuilder.GetClass("Apple"));
        Assert.Null(JsonPolymorphBuilder.GetTarget(typeof(GreenApple)));
    }

    public interface IAnimal;

    public class Animal : IAnimal
    {
        [JsonProperty("Name")]
        public string? Name { get; set; } = "nobody";

        public string Greeting => $"I am {Name}";
    }

    [SavedAs("Old.Home.Dog")]
    public sealed class Dog : Animal
    {
        [JsonProperty("Legs")]
        private readonly int _legs = 4;

        public int Legs => _legs;
    }

    [SavedAs("Cat")]
    public sealed class Cat : IAnimal;

    public sealed class Stray : IAnimal;

    public sealed class Kennel
    {
        public List<IAnimal> Animals { get; set; } = [];
    }

    public sealed class Bag
    {
        /// <summary>
        /// Filled by the constructor and readonly, so the test shows that loading replaces even
        /// such a list.
        /// </summary>
        [JsonProperty("Things")]
        private readonly List<string> _things = ["a"];

        public List<string> Things => _things;
    }

    public readonly record struct Place(int X, int Y);

    public sealed record Diary
    {
        public DateTime Day { get; init; }

        public string Title { get; init; } = "";
    }
}
