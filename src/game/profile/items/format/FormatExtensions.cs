/*
 * Turns packs and bare amounts into text: Format chooses by the kind of pack, FormatAmount then
 * follows the flag for countable ones, and unlimited packs show their time whatever the flag says.
 */
using System.Globalization;
using Core.Common;
using Core.Common.Extensions;

namespace Core.Items;

public static class FormatExtensions
{
    public static string Format(this IPack? pack, Format format) => pack switch
    {
        ConsumablePack consumable => FormatAmount(consumable.Amount, format),
        TransientPack transient => FormatAmount(transient.Amount, format),
        UnlimitedPack unlimited => Time.WidgetFormat(unlimited.Period),
        _ => "",
    };

    /// <summary>1234567 becomes "1 234 567".</summary>
    public static string FormatDigitGrouping(int amount) => amount.ToNumberGroups();

    /// <summary>1234567 becomes "1.2M": one digit after the point, never rounded up.</summary>
    public static string FormatShortLiteral(int amount)
    {
        // Widened first, since Math.Abs throws for int.MinValue.
        var magnitude = Math.Abs((long)amount);
        var (unit, suffix) = magnitude switch
        {
            > 999999 => (1000000, "M"),
            > 999 => (1000, "k"),
            _ => (1, ""),
        };
        // The tenths, cut off: 1234567 leaves 234567, and 234567 / 100000 is 2. For unit 1, unit /
        // 10 would be 0 and the division would throw.
        var digit = unit == 1 ? 0 : magnitude % unit / (unit / 10);
        // Carries the sign: -1500 gives -1 here and 5 as digit, so "-1.5k".
        var whole = (amount / unit).ToString(CultureInfo.InvariantCulture);
        return digit > 0 ? $"{whole}.{digit}{suffix}" : whole + suffix;
    }

    /// <summary>
    /// The enum needs its "Items." because the method Format hides it in this class.
    /// </summary>
    private static string FormatAmount(int amount, Format format) => format switch
    {
        Items.Format.ShortLiteral => FormatShortLiteral(amount),
        Items.Format.DigitGrouping => FormatDigitGrouping(amount),
        _ => amount.ToString(CultureInfo.InvariantCulture),
    };
}
