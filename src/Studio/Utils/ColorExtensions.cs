namespace Utils;

public static class ColorExtensions
{
    public static string ToHexRgba(this Color color) => ToHexRgb(color) + Hex(color.A);

    public static string ToHexRgb(this Color color) => "#" + Hex(color.R) + Hex(color.G) + Hex(color.B);

    private static string Hex(float channel) => ((byte)(int)(channel * 255)).ToString("X2", null);
}
