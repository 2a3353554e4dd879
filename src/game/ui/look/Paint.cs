using Engine.Drawing;

namespace Game.Look;

/// <summary>What a button's colour tells.</summary>
public enum Paint
{
    /// <summary>Yes.</summary>
    Green,

    /// <summary>Neutral.</summary>
    Blue,

    /// <summary>Leave, or sell.</summary>
    Red,

    /// <summary>Something special.</summary>
    Gold,

    /// <summary>Not now.</summary>
    Grey,
}

internal static class PaintExtensions
{
    private static readonly Color[] s_rims =
        [Color.Parse("2C6A24"), Color.Parse("17527E"), Color.Parse("7A2220"), Color.Parse("8A5512"), Color.Parse("5A5568")];

    /// <summary>The line around letters on this colour.</summary>
    public static Color Rim(this Paint paint) => s_rims[(int)paint];

    /// <summary>The end of the name of every picture in this colour.</summary>
    public static string PictureName(this Paint paint) => paint switch
    {
        Paint.Green => "green",
        Paint.Blue => "blue",
        Paint.Red => "red",
        Paint.Gold => "gold",
        _ => "grey",
    };
}
