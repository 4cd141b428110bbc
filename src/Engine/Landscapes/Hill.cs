using System.Numerics;

namespace Engine.Landscapes;

/// <summary>A gentle rise with room on its top.</summary>
/// <param name="Top">The radius of the level place on the top.</param>
/// <param name="Foot">The radius at which the slope has run out.</param>
public readonly record struct Hill(float X, float Z, float Top, float Foot, float Height)
{
    public float HeightAt(Vector2 point)
    {
        var t = Math.Clamp((Foot - Vector2.Distance(point, new Vector2(X, Z))) / (Foot - Top), 0, 1);
        return Height * t * t * (3 - 2 * t);
    }
}
