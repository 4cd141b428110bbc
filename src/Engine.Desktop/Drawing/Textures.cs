using Raylib_cs;

namespace Engine.Desktop.Drawing;

internal static class Textures
{
    /// <summary>Blends neighbouring pixels. Beyond its edges the texture goes on as it ends there.</summary>
    /// <param name="whenSmaller">What it blends where it is shown smaller than it is.</param>
    public static void Smooth(uint texture, int whenSmaller = Rlgl.TEXTURE_FILTER_LINEAR)
    {
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, whenSmaller);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
    }
}
