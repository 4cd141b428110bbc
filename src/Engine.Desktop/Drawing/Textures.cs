using Raylib_cs;

namespace Engine.Desktop.Drawing;

internal static class Textures
{
    /// <summary>Turns on linear filtering, and repeats the border pixels outside the texture.</summary>
    /// <param name="whenSmaller">Filter for textures that are shown smaller than they are.</param>
    public static void Smooth(uint texture, int whenSmaller = Rlgl.TEXTURE_FILTER_LINEAR)
    {
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, whenSmaller);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
    }
}
