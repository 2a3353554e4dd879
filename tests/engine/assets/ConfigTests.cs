/*
 * Loads JSON from a temporary content folder into the sample Cake classes and checks the values,
 * references and reported faults. A test first writes its files and then asks Assets, which
 * creates the store on first use, for a config by its address: the file's path without its ending,
 * plus the "$name" where the file holds an array. What the log writes meanwhile gathers in Errors,
 * so a test can demand silence or an exact message.
 */
using System.Numerics;
using Engine.Drawing;

public sealed class ConfigTests : ContentFixture
{
    [Fact]
    public void Json_sets_private_fields_and_leaves_the_others_at_their_defaults()
    {
        // Keys match the private fields of Cake without their underscore, while "remark" has no
        // such field and goes to a property with a private setter. "pieces" is missing on purpose
        // of the check for defaults below.
        Write("Cakes/Plum.json", """
            // Comments are welcome anywhere.
            {
              // Also here.
              "$type": "Cake",
              "title": "Plum cake",
              "price": 3,
              "taste": "Sour",
              "color": "#FF0000",
              "size": [2, 0.5],
              "days": [1, 4],
              "baking": "00:45:00",
              "tags": ["old"],
              "numbers": [1, 1, 2],
              "rise": [[0, 0], [1, 3]],
              "votes": { "Sweet": 7 },
              "remark": "set through its property"
            }
            """);

        var cake = Assets.LoadNow<Cake>("Cakes/Plum")!;

        // The 12 is the initial value of _pieces, untouched because the JSON doesn't mention it.
        // Title is a private field of the base class Food, so inherited private fields must be
        // reached too.
        Assert.Equal(("Plum cake", 12, 3f, Taste.Sour), (cake.Title, cake.Pieces, cake.Price, cake.Taste));
        Assert.Equal((new Color(1, 0, 0), new Vector2(2, 0.5f), new Span(1, 4)), (cake.Color, cake.Size, cake.Days));
        Assert.Equal(TimeSpan.FromMinutes(45), cake.Baking);
        // The array replaces the initial ["new"]; appending to it would give two tags.
        Assert.Equal(["old"], cake.Tags);
        // The repeated 1 collapses in the hash set. Sorting is needed because a set promises no
        // order.
        Assert.Equal([1, 2], cake.Numbers.Order());
        // The pairs are points of the curve, so at 1 it has the value of the last pair, 3.
        Assert.Equal(3, cake.Rise!.Evaluate(1));
        Assert.Equal(7, cake.Votes[Taste.Sweet]);
        Assert.Equal("set through its property", cake.Remark);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// In the first case the file holds a single object, so the file name alone is its address. In
    /// the second it holds an array, and the entry's "$name" is added: "Cake/Plum".
    /// </summary>
    [Theory]
    [InlineData("// Before it all\n { /* Within */ \"$type\": \"Cake\", \"title\": \"Plum\" }", "Cake")]
    [InlineData("[ // Before one\n { \"$type\": \"Cake\", \"$name\": \"Plum\", \"title\": \"Plum\" } /* Behind */ ]", "Cake/Plum")]
    public void A_comment_can_stand_anywhere(string json, string address)
    {
        Write("Cake.json", json);

        Assert.Equal("Plum", Assets.LoadNow<Cake>(address)?.Title);
    }

    [Fact]
    public void A_type_key_chooses_one_of_several_classes_at_any_depth()
    {
        // The field is declared as ITopping, so "$type" has to pick the class, and again for the
        // entries of the inner list. The last entry gives no "layers" and must keep its empty
        // list.
        Write("Cake.json", """
            {
              "$type": "Cake",
              "topping": { "$type": "Layered", "layers": [{ "$type": "Cream", "spoons": 3 }, { "$type": "Layered" }] }
            }
            """);

        var layers = Assert.IsType<Layered>(Assets.LoadNow<Cake>("Cake")!.Topping).Layers;

        Assert.Equal(3, Assert.IsType<Cream>(layers[0]).Spoons);
        Assert.Empty(Assert.IsType<Layered>(layers[1]).Layers);
    }

    [Fact]
    public void Configs_refer_to_each_other_in_circles_and_keep_one_identity()
    {
        // A points to B twice, once by the long address and once by the short one, and B points
        // back to A. Neither can be finished before the other is at least created.
        Write("Cakes.json", """
            [
              // Comments may stand between configs too.
              { "$type": "Cake", "$name": "A", "twin": "Assets/GameAssets/Cakes/B", "next": "Cakes/B" },
              // And here.
              { "$type": "Cake", "$name": "B", "$guid": "0f8fad5b-d9cb-469f-a165-70867728950e", "twin": "Cakes/A" }
            ]
            """);

        var a = Assets.LoadNow<Cake>("Cakes/A")!;

        Assert.Same(a, a.Twin!.Twin);
        // Loading through the reference must give the very object that the direct field holds, not
        // a second copy of B.
        Assert.Same(a.Twin, Assets.LoadNow<Cake>(a.Next!));
        // The guid is written with dashes but comes back as 32 bare digits, so comparisons have to
        // use the bare form.
        Assert.Equal(("B", "0f8fad5bd9cb469fa16570867728950e"), (a.Next!.AssetName, a.Next.Guid));
        Assert.Equal("B", a.Twin.AssetName);
    }

    /// <summary>
    /// Cake is a real class but no ITopping, so it gets the same message as an unknown name. The
    /// order of the suggestions counts: Cream comes first when "$type" is missing, Layered when
    /// 'Laird' was written.
    /// </summary>
    [Theory]
    [InlineData("\"pieces\": 2.5", "2.5 is no Int32")]
    [InlineData("\"pieces\": \"many\"", "many")]
    [InlineData("\"taste\": \"Salty\"", "'Salty' is none of None, Sweet, Sour")]
    [InlineData("\"taste\": \"2\"", "'2' is none of")]
    [InlineData("\"flavour\": 1", "Cake has no 'flavour'")]
    [InlineData("\"topping\": { \"spoons\": 1 }", "\"$type\" must say which ITopping it is; there are Cream, Layered")]
    [InlineData("\"topping\": { \"$type\": \"Cake\" }", "there is no ITopping called 'Cake'")]
    [InlineData("\"topping\": { \"$type\": \"Laird\" }", "there is no ITopping called 'Laird'; there are Layered, Cream")]
    [InlineData("\"topping\": { \"$type\": \"System.IO.FileInfo\" }", "there is no ITopping called 'System.IO.FileInfo'")]
    [InlineData("\"next\": \"Cakes/Missing\"", "there is no asset 'Cakes/Missing'")]
    [InlineData("\"next\": \"Notes\"", "Assets/GameAssets/Notes is a TextAsset, not a Cake")]
    public void A_fault_is_reported_with_file_and_line_and_costs_only_its_field(string member, string message)
    {
        // Gives the last case an asset that exists but has the wrong type.
        Write("Notes.txt", "flour, eggs");
        Write("Cakes/Odd.json", "{ \"$type\": \"Cake\",\n" + member + ",\n\"title\": \"Odd\" }");

        var cake = Assets.LoadNow<Cake>("Cakes/Odd")!;

        // Even where "pieces" itself is faulty, the field keeps its 12.
        Assert.Equal(("Odd", 12), (cake.Title, cake.Pieces));
        Assert.StartsWith("Cakes/Odd.json(2)", Assert.Single(Errors));
        Assert.Contains(message, Errors[0]);
    }

    [Fact]
    public void A_file_that_is_no_json_is_reported_and_the_others_still_load()
    {
        Write("Broken.json", "{ \"$type\": \"Cake\", ");
        Write("Nonsense.json", "{{{");
        // The unknown type stands before the good config, so B loads only if one bad entry doesn't
        // stop the rest of its array.
        Write("Whole.json", """[{ "$type": "Cabbage", "$name": "A" }, /* good */ { "$type": "Cake", "$name": "B" }]""");

        Assert.NotNull(Assets.LoadNow<Cake>("Whole/B"));
        Assert.Null(Assets.LoadNow<Cake>("Broken"));
        // Nothing here asks for Nonsense, yet its fault is logged; Broken is also reported under
        // its full address because it was asked for.
        Assert.Contains(Errors, error => error.StartsWith("Nonsense.json", StringComparison.Ordinal));
        Assert.Contains(Errors, error => error.StartsWith("Assets/GameAssets/Broken can't be loaded", StringComparison.Ordinal));
    }
}
