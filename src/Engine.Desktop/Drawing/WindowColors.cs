/*
 * Converts engine colours to Raylib's by unpacking 32 bits, red in the lowest byte.
 */
namespace Engine.Desktop.Drawing;

internal static class WindowColors
{
    public static Raylib_cs.Color ToWindow(this Color color)
    {
        var rgba = color.ToRgba8();
        return new Raylib_cs.Color((byte)rgba, (byte)(rgba >> 8), (byte)(rgba >> 16), (byte)(rgba >> 24));
    }
}
