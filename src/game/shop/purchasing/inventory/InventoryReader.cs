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
        var inventory = new Inventory();
        broken = [];
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        try
        {
            reader.Read();
            while (reader.Read() && reader.TokenType == JsonToken.PropertyName)
            {
                switch ((string)reader.Value!)
                {
                    case "Products":
                        ReadList<Product>(reader, broken, product => product.ID.Length > 0, inventory.AddProduct);
                        break;
                    case "Purchases":
                        ReadList<Purchase>(reader, broken, purchase => purchase.Product is not null, inventory.AddPurchase);
                        break;
                    case "Transactions":
                        ReadList<PurchaseTransaction>(reader, broken, goods => goods.Payload.Length > 0, inventory.AddTransaction);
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

    private static void ReadList<T>(JsonTextReader reader, List<string> broken, Func<T, bool> isWhole, Action<T> add)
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
                if (entry.ToObject<T>(s_serializer) is { } value && isWhole(value))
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
