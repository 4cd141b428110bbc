namespace Content.Models.Raiders;

/// <summary>
/// Colours of the raiders' buildings. Crimson and gold, which they use as well, are in <see cref="Palette"/>.
/// </summary>
public static class RaiderColors
{
    public static readonly Color Timber = Color.Hex("#7A4B3F");
    public static readonly Color DarkTimber = Color.Hex("#4A2F3B");
    public static readonly Color Cut = Color.Hex("#F0C58A");
    public static readonly Color Bone = Color.Hex("#F0E3CC");
    public static readonly Color Rope = Color.Hex("#E3C48D");
    public static readonly Color Stone = Palette.Violet.Shade(1.3f);
}
