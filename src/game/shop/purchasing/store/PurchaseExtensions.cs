using System.Globalization;
using System.Text.RegularExpressions;
using Core.Purchasing.Store;

namespace Purchasing.Utils;

/// <summary>Finds out what a product costs where the store only writes it down.</summary>
public static partial class PurchaseExtensions
{
    public static double GetLocalizedPrice(this StoreProduct product)
    {
        if (product.Price != 0)
        {
            return (double)product.Price;
        }

        var receipt = ReceiptPrice().Match(product.Receipt);
        return Parse(receipt.Success ? receipt.Groups["price"].Value : Amount().Match(product.PriceText).Value);
    }

    public static string GetIsoCurrencyCode(this StoreProduct product) =>
        ReceiptPrice().Match(product.Receipt) is { Success: true } receipt ? receipt.Groups["currency"].Value : product.Currency;

    // "1.234,56" and "1,234.56" are the same, and "1,234" is no small change.
    private static double Parse(string amount)
    {
        var last = amount.LastIndexOfAny([',', '.']);
        var hasDecimals = last >= 0 && amount.Length - last - 1 is 1 or 2;
        var digits = string.Concat(amount.Select((sign, index) =>
            char.IsAsciiDigit(sign) ? $"{sign}" : hasDecimals && index == last ? "." : ""));
        return double.TryParse(digits, CultureInfo.InvariantCulture, out var price) ? price : 0;
    }

    [GeneratedRegex("[0-9.,]*[0-9][0-9.,]*")]
    private static partial Regex Amount();

    // Some stores write only there what was really paid.
    [GeneratedRegex(@"PurchasePrice=\\*""(?<currency>[A-Z]{3})(?<price>[0-9.,]+)\\*""")]
    private static partial Regex ReceiptPrice();
}
