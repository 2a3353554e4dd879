using Core.Common.Components;
using Engine.Assets;

namespace Core.Localization.Font;

/// <summary>Which fonts help out in which language.</summary>
public sealed class FontConfig : ConfigAsset
{
    /// <summary>The font of all texts.</summary>
    public FontAssetReference? MainFont { get; private set; }

    public List<FontFallback> Fallbacks { get; private set; } = [];
}

/// <summary>The fonts that have what the main one lacks, in the order in which they are asked.</summary>
public sealed class FontFallback
{
    public Locale Locale { get; private set; }

    public List<FontAssetReference?> Fonts { get; private set; } = [];
}

public sealed class FontAssetReference(string guid) : AssetReference<Engine.Text.Font>(guid);
