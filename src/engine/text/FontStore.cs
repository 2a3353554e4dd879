namespace Engine.Text;

/// <summary>The fonts there are, by name. Those without files of their own are the system's.</summary>
public static class FontStore
{
    private static readonly Dictionary<string, Font> s_fonts = new()
    {
        ["open_sans"] = new(new()
        {
            [400] = "OpenSans-Regular.ttf",
            [600] = "OpenSans-SemiBold.ttf",
            [700] = "OpenSans-Bold.ttf",
            [800] = "OpenSans-ExtraBold.ttf",
        }),
        ["arabic"] = new(
            new()
            {
                [400] = "NotoSansArabic_400Regular.ttf",
                [600] = "NotoSansArabic_600SemiBold.ttf",
                [700] = "NotoSansArabic_700Bold.ttf",
                [800] = "NotoSansArabic_800ExtraBold.ttf",
            },
            "Noto Sans Arabic", "Segoe UI", "Geeza Pro", "DejaVu Sans"),
        ["chinese"] = new(
            [], "Noto Sans SC", "Noto Sans CJK SC", "Microsoft YaHei", "PingFang SC", "WenQuanYi Micro Hei", "Droid Sans Fallback"),
        ["japanese"] = new(
            [], "Noto Sans JP", "Noto Sans CJK JP", "Yu Gothic", "Hiragino Sans", "WenQuanYi Micro Hei", "Droid Sans Fallback"),
        ["korean"] = new(
            [], "Noto Sans KR", "Noto Sans CJK KR", "Malgun Gothic", "Apple SD Gothic Neo", "WenQuanYi Micro Hei"),
    };

    /// <summary>The names of all fonts.</summary>
    public static IReadOnlyCollection<string> Names => s_fonts.Keys;

    /// <summary>The font, or null when there is none of that name.</summary>
    public static Font? Find(string name) => s_fonts.GetValueOrDefault(name);
}
