using Engine.Tweens;

namespace Engine.Landscapes;

public static class Blend
{
    /// <summary>Goes from 0 to 1 while the value goes from one limit to the other, slowly at both ends.</summary>
    public static float Smooth(float from, float to, float value) =>
        Eases.Smooth(Math.Clamp((value - from) / (to - from), 0, 1));
}
