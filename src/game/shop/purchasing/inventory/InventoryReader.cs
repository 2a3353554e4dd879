using Core.JsonCore;
using Core.Purchasing.Runtime;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Core.Purchasing.Inventory;

/// <summary>
/// Reads the inventory's file entry by entry: each may be something that the player has paid for, so what is broken costs
/// them nothing but itself.
/// </summary>
internal static class InventoryReader
{
    private static readonly JsonSerializer s_serializer = JsonSerializer.Create(Json.SETTINGS);

    /// <param name="text">The text of the file.</param>
    /// <param name="broken">What couldn't be read, and why.</param>
    public static Inventory Read(string text, out List<string> broken)
    {
        // Between two values, the zeros that a disk leaves pass for blanks.
        broken = text.Contains('\0') ? ["what the disk has lost"] : [];
        Json.LeftOut += broken.Add;
        try
        {
            return Read(text, broken);
        }
        finally
        {
            Json.LeftOut -= broken.Add;
        }
    }

    private static Inventory Read(string text, List<string> broken)
    {
        var inventory = new Inventory();
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        try
        {
            reader.Read();
            while (reader.Read() && reader.TokenType == JsonToken.PropertyName)
            {
                switch ((string)reader.Value!)
                {
                    case "Products":
                        ReadList(reader, broken, ReadWhole<Product>, product => product.ID.Length > 0, inventory.AddProduct);
                        break;
                    case "Purchases":
                        ReadList(reader, broken, ReadWhole<Purchase>, purchase => purchase.Product is not null, inventory.AddPurchase);
                        break;
                    case "Transactions":
                        // Nobody else knows these goods: where one of them is unknown, the player gets the others.
                        ReadList(
                            reader,
                            broken,
                            DamagedJson.Read<PurchaseTransaction>,
                            goods => goods is { Payload.Length: > 0, Packs.Count: > 0 },
                            inventory.AddTransaction);
                        break;
                    default:
                        reader.Skip();
                        break;
                }
            }
        }
        catch (JsonReaderException error)
        {
            broken.Add(error.Message);
        }

        return inventory;
    }

    private static T? ReadWhole<T>(JObject entry) => entry.ToObject<T>(s_serializer);

    private static void ReadList<T>(JsonTextReader reader, List<string> broken, Func<JObject, T?> read, Func<T, bool> isUseful, Action<T> add)
        where T : class
    {
        if (!reader.Read() || reader.TokenType != JsonToken.StartArray)
        {
            reader.Skip();
            return;
        }

        while (reader.Read() && reader.TokenType != JsonToken.EndArray)
        {
            var entry = JToken.Load(reader);
            try
            {
                if (entry is JObject members && read(members) is { } value && isUseful(value))
                {
                    add(value);
                }
                else
                {
                    broken.Add($"{entry.Path} says too little");
                }
            }
            catch (Exception error) when (error is Newtonsoft.Json.JsonException or FormatException or ArgumentException)
            {
                broken.Add($"{entry.Path}: {error.Message}");
            }
        }
    }
}
