namespace Utils;

public static class ColorExtensions
{
    public static string ToHexRgba(this Color color) => ToHexRgb(color) + Hex(color.A);

    public static string ToHexRgb(this Color color) => "#" + Hex(color.R) + Hex(color.G) + Hex(color.B);

    // Truncated, not rounded. Of values above 1, only the low eight bits count.
    private static string Hex(float channel) => ((byte)(int)(channel * 255)).ToString("X2", null);
}
