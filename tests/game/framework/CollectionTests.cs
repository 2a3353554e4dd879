/*
 * Checks the project's own collections and its helpers for lists, arrays and dictionaries, mostly
 * at their edges: missing keys, empty sources and indexes out of range. The tests don't depend on
 * each other; they share only the array ABC, which none of them may change.
 */
using Core.Common.Collections;
using Core.Common.Extensions;

public sealed class CollectionTests
{
    private static readonly string[] ABC = ["a", "b", "c"];

    [Fact]
    public void A_merged_key_keeps_its_place_and_a_null_can_leave_the_old_value()
    {
        var dictionary = new OrderedDictionary<string, object?> { ["a"] = 1, ["b"] = 2, ["c"] = 3 };

        dictionary.Merge("b", 9).Merge([KeyValuePair.Create("a", (object?)null)], ignoreNulls: true).Merge("c", null);

        // "b" is overwritten in its place, "a" keeps 1 because nulls are ignored there, and "c"
        // takes the null because they aren't.
        Assert.Equal([1, 9, null], dictionary.Values);
    }

    [Fact]
    public void An_indexed_dictionary_lists_as_sorted_and_still_finds_by_key()
    {
        var dictionary = new IndexedDictionary<string, int> { { "b", 2 }, { "a", 1 }, { "c", 3 } };

        dictionary.Sort((x, y) => y.Value - x.Value);
        // Sorting falls from 3 to 1, giving c, b, a. Setting a value later doesn't sort again, so
        // "a" stays last with 7.
        dictionary["a"] = 7;

        // The key exists but holds 2, not 5, and a pair is removed only if both parts match.
        Assert.False(dictionary.Remove(KeyValuePair.Create("b", 5)));
        Assert.Equal(["c", "b", "a"], dictionary.Select(pair => pair.Key));
        Assert.Equal((7, 7), (dictionary["a"], dictionary.Get(2).Value));
        Assert.True(dictionary.Remove("c"));
        Assert.Equal(0, dictionary.IndexOfKey("b"));
        Assert.Throws<ArgumentException>(() => dictionary.Add("b", 1));
    }

    [Fact]
    public void A_bit_matrix_marks_cells_and_shapes()
    {
        var matrix = new BitMatrix(7);
        matrix.Set(8, 6);
        // Column 40 ends up as bit 8 of its row, since 40 - 32 = 8; a C# shift of a uint likewise
        // takes its count modulo 32.
        matrix.Set(40, 0);
        Assert.Equal((1u << 8, 1u << 8), (matrix.GetLine(6), matrix.GetLine(0)));

        var shape = new BitMatrix(2);
        shape.Set(0, 0);
        shape.Set(1, 1);
        matrix.Clear();
        // The shape's cells (0, 0) and (1, 1) move by (3, 5) to (3, 5) and (4, 6).
        matrix.Add(3, 5, shape);
        Assert.True(matrix.IsSet(3, 5) && matrix.IsSet(4, 6));
        matrix.Subtract(3, 5, shape);
        Assert.All(matrix.Raw, row => Assert.Equal(0u, row));
    }

    [Theory]
    [InlineData(true, 0b1_1000_0001u, 0b1_1111_1111u)]
    [InlineData(false, 0b0_0000_0001u, 0u)]
    public void A_resized_bit_matrix_can_mark_what_came_new(bool fill, uint oldRow, uint newRow)
    {
        var matrix = new BitMatrix(1);
        matrix.Set(0, 0);
        matrix.Set(12, 0);

        // Grows to two rows and from 7 to 9 columns. Bit 12 lies outside and is dropped. With
        // fill, columns 7 and 8 of the old row and all nine of the new one are set.
        matrix.Resize(2, 9, 7, fill);

        Assert.Equal([oldRow, newRow], matrix.Raw);
    }

    [Theory]
    [InlineData(new float[] { 0, 0, 5 }, "c")]
    [InlineData(new float[] { 0, 0, 0 }, "c")]
    [InlineData(new float[] { 0, 5, 5 }, "b")]
    public void A_weighted_pick_skips_what_weighs_nothing(float[] weights, string expected) =>
        Assert.Equal(expected, ABC.Random(element => weights[ABC.IndexOf(x => x == element)], new Lowest()));

    [Fact]
    public void Picks_from_nothing_are_nothing()
    {
        Assert.Null(Array.Empty<string>().Random(out var index));
        Assert.Equal(0, index);
        Assert.Null(ABC.Random(exclude: ABC));
        Assert.Equal("a", ABC.Random(exclude: ["b", "c"]));
        Assert.Null(new HashSet<string>().Random(_ => 1));
    }

    [Fact]
    public void A_shuffle_keeps_every_element_and_a_window_leaves_the_rest_alone()
    {
        var list = Enumerable.Range(0, 10).ToList();

        // The window starts at index 2 and is 3 long, so only indexes 2 to 4 may change.
        Assert.Equal([0, 1], list.Shuffle(2, 3).Take(2));
        Assert.Equal([5, 6, 7, 8, 9], list.Skip(5));
        Assert.Equal(Enumerable.Range(0, 10), list.Shuffle().Order());
        Assert.Equal(new[] { 0, 1, 2, 3 }.Shuffle(new Random(5)), new[] { 0, 1, 2, 3 }.Shuffle(new Random(5)));
    }

    [Theory]
    [InlineData(0, 2, "bca")]
    [InlineData(2, 0, "cab")]
    [InlineData(0, 3, "abc")]
    [InlineData(-1, 0, "abc")]
    public void Moving_shifts_what_lies_between(int from, int to, string expected)
    {
        List<string> list = [.. ABC];
        // An index outside the list, such as 3 or -1 here, leaves it as it was.
        list.Move(from, to);
        Assert.Equal(expected, string.Concat(list));
    }

    [Fact]
    public void Small_helpers_do_what_their_names_say()
    {
        List<string> list = [.. ABC];
        // The tuple is evaluated from left to right: "b" is gone before Peek looks at the last
        // element.
        Assert.Equal(("b", "c"), (list.Pop(1), list.Peek()));
        Assert.Null(new List<string>().Pop());
        list.Resize(4, () => "x");
        Assert.Equal(["a", "c", "x", "x"], list);
        Assert.Equal([2, 3], list.FindAllIndexes(element => element == "x"));
        Assert.Equal("?", list.Get(-1, "?"));
        Assert.Equal((2, -1), (list.IndexOf(element => element == "x"), ABC.FindIndex(element => element == "x")));

        var counts = new Dictionary<string, int>();
        counts.Decrement("a");
        counts.Increment("b", 2);
        // A key that is missing counts from zero.
        Assert.Equal((-1, 2), (counts["a"], counts["b"]));
        Assert.Equal((7, 8), (counts.Get("c", 7), counts.Get("c", () => 8)));
    }

    [Fact]
    public void New_collections_leave_the_old_ones_alone()
    {
        Assert.Equal(["a", "b", "c", "d"], ABC.Add("d"));
        Assert.Equal(["d"], ((string[]?)null).Add("d"));
        Assert.Equal(["b", "a"], new[] { "b", "a", "b" }.Unique());
        Assert.Equal([["a", "b"], ["c"]], ABC.ChunkBy(2));

        Version version = new(1, 2);
        List<Version?> versions = [version, null];
        var copies = versions.Clone();
        Assert.Equal(versions, copies);
        // The copy is equal by value but a separate object, and the null stays a null.
        Assert.NotSame(version, copies[0]);
        Assert.NotSame(version, new Dictionary<int, Version?> { [5] = version }.Clone()[5]);
    }

    /// <summary>A generator whose every draw is the lowest possible.</summary>
    private sealed class Lowest : Random
    {
        /// <summary>
        /// Only this draw is fixed; a pick that drew through Next would still vary.
        /// </summary>
        public override double NextDouble() => 0;
    }
}
