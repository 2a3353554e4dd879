/*
 * Builds a document of 300 records with 200 cells each, 60,000 cells in all, and times turning it
 * into JSON and back. Setup keeps the result of one Write as the text for Read, so both directions
 * handle the same data.
 */
using BenchmarkDotNet.Attributes;
using Core.JsonCore;
using Core.JsonCore.Converters;
using Newtonsoft.Json;

/// <summary>What it costs to write and read 3 MB of records of several classes.</summary>
public class SavedDataBench
{
    private readonly Document _document = new();
    private string _text = "";

    [GlobalSetup]
    public void Setup()
    {
        for (var i = 0; i < 300; i++)
        {
            _document.Records.Add($"record {i}", new Record(Enumerable.Range(0, 200).Select(n => new Cell { Id = n, Name = "driftwood" })));
        }

        _text = Write();
        Console.WriteLine($"{_text.Length / 1e6:0.0} MB");
    }

    [Benchmark]
    public string Write() => Json.Serialize(_document);

    [Benchmark]
    public object? Read() => Json.Deserialize<Document>(_text);

    public sealed class Document
    {
        /// <summary>
        /// The values are declared as plain objects, so the type of the property doesn't tell a
        /// reader which class to build. The converter for polymorphic values covers that.
        /// </summary>
        [JsonProperty, JsonConverter(typeof(JsonConverterPolymorphicDictionary<object>))]
        public Dictionary<string, object> Records { get; set; } = [];
    }

    [JsonPolymorph(JsonPolymorphAttribute.TYPE)]
    public sealed class Record
    {
        /// <summary>
        /// Json.NET prefers a public constructor without parameters, so a record that is read
        /// starts empty and gets its cells afterwards.
        /// </summary>
        public Record()
        {
        }

        /// <summary>
        /// Copies the lazy sequence into a list, so each record owns its cells.
        /// </summary>
        public Record(IEnumerable<Cell> cells) => Cells = [.. cells];

        [JsonProperty]
        public List<Cell> Cells { get; set; } = [];
    }

    public sealed class Cell
    {
        public int Id { get; set; }

        public string Name { get; set; } = "";

        public double Time { get; set; } = 1234567.25;
    }
}
