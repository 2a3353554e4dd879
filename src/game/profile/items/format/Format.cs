namespace Core.Items;

/// <summary>How to write an amount.</summary>
[Flags]
public enum Format
{
    None = 0,
    DigitGrouping = 1,
    ShortLiteral = 2,
}
