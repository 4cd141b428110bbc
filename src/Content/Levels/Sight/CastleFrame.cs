using Content.Models;

namespace Content.Levels;

/// <summary>How the castle stands before a camera that follows the hero, and what shows all of it.</summary>
/// <param name="way">From the hero to the castle, in the world.</param>
/// <param name="turn">From the world to what the camera has before it.</param>
/// <param name="shape">The picture's width, measured in its height.</param>
/// <param name="view">Degrees from the lower to the upper edge of the picture, as it usually is.</param>
internal readonly struct CastleFrame(Vector3 way, Quaternion turn, int level, float shape, float view)
{
    /// <summary>Where feet and flags are seen, from -1 at the picture's lower edge to 1 at its upper one.</summary>
    private const float FeetAt = -0.6f, FlagsAt = 0.84f;

    /// <summary>Degrees. Any wider, and the hero would be lost.</summary>
    private const float Widest = 58;

    /// <summary>Degrees below that from which on there is room for all of a step nearer.</summary>
    private const float Spare = 10;

    /// <summary>Degrees by which it turns to a castle aside before it widens: the hero stays large.</summary>
    private const float Turn = 8;

    /// <summary>Units from straight ahead to where it clearly stands on one side.</summary>
    private const float Middle = 4;

    private const float Degree = MathF.PI / 180;

    private readonly Vector3 _ahead = Vector3.Transform(way, turn);

    private float Edge => EdgeOf(view);

    /// <summary>From -1 if the castle is to the left of him to 1 if it is to his right.</summary>
    public float Aside => Math.Clamp(_ahead.X / Middle, -1, 1);

    /// <summary>Units by which he is north of its middle.</summary>
    public float Past => -way.Z;

    /// <param name="eye">From the hero to the camera, as in all that follows.</param>
    /// <returns>Degrees of the usual picture that a part of the castle reaches into; none below zero.</returns>
    public float Corner(Vector3 eye) => (Edge - Walls(eye).Inner) / Degree;

    /// <summary>Degrees by which it turns to the castle.</summary>
    public float Towards(Vector3 eye) => Math.Clamp((Walls(eye).Outer - Edge) / Degree, 0, Turn);

    /// <returns>Degrees of the view that its outermost wall asks for.</returns>
    public float Width(Vector3 eye) =>
        2 * MathF.Atan(MathF.Tan(Walls(eye).Outer - Towards(eye) * Degree) / shape) / Degree;

    /// <summary>Close to the castle even the widest view would cut off a wall or the flags.</summary>
    /// <returns>Times its way to him from which it sees all of it.</returns>
    public float Farther(Vector3 eye)
    {
        var side = MathF.Tan(EdgeOf(Widest) + Turn * Degree);
        var most = MathF.Max(1, ForFlags(eye) / eye.Length());
        for (var i = 0; i < 4; i++)
        {
            var corner = Wall(i);
            most = MathF.Max(most, (MathF.Abs(corner.X) / side - corner.Z) / -eye.Z);
        }

        return most;
    }

    /// <summary>In a wide view he looks small: then it comes nearer, as far as the castle's flags allow.</summary>
    /// <returns>Share of its way to him that is left.</returns>
    public float Nearer(Vector3 eye)
    {
        var wide = View(eye);
        var left = MathF.Sqrt(MathF.Tan(view * Degree / 2) / MathF.Tan(wide * Degree / 2));
        return float.Lerp(1, left, Math.Clamp((Widest - wide) / Spare, 0, 1));
    }

    /// <returns>Degrees.</returns>
    public float View(Vector3 eye) =>
        Math.Clamp(MathF.Max(2 * HalfView(Up(eye) + Down(eye)) / Degree, Width(eye)), view, Widest);

    /// <summary>What the widest view doesn't hold is cut at the top: he is never at the lower edge.</summary>
    /// <returns>Degrees by which it looks down.</returns>
    public float Pitch(Vector3 eye)
    {
        var half = MathF.Tan(View(eye) * Degree / 2);
        return MathF.Max(MathF.Atan(FlagsAt * half) - Up(eye), Down(eye) + MathF.Atan(FeetAt * half)) / Degree;
    }

    /// <returns>Units to him from where the widest view holds both his feet and the flags.</returns>
    private float ForFlags(Vector3 eye)
    {
        var half = MathF.Tan(Widest * Degree / 2);
        var between = MathF.Atan(FlagsAt * half) - MathF.Atan(FeetAt * half);
        var atFeet = MathF.PI - Down(eye) - MathF.Atan2(Flags, _ahead.Z);
        // The law of sines, for the triangle of camera, feet and flags.
        return new Vector2(_ahead.Z, Flags).Length() * MathF.Sin(between + atFeet) / MathF.Sin(between);
    }

    private float Flags => _ahead.Y + Castle.Keep[level].Bounds.Max.Y;

    private float Up(Vector3 eye) => MathF.Atan((Flags - eye.Y) / (_ahead.Z - eye.Z));

    private static float Down(Vector3 eye) => MathF.Atan(eye.Y / -eye.Z);

    /// <summary>The angles from the picture's middle to its nearest and farthest corner.</summary>
    private (float Inner, float Outer) Walls(Vector3 eye)
    {
        var side = _ahead.X < 0 ? -1 : 1;
        var (inner, outer) = (MathF.PI, 0f);
        for (var i = 0; i < 4; i++)
        {
            var seen = Wall(i) - eye;
            var angle = MathF.Atan2(seen.X * side, seen.Z);
            (inner, outer) = (MathF.Min(inner, angle), MathF.Max(outer, angle));
        }

        return (inner, outer);
    }

    /// <returns>From him to one of its four corners.</returns>
    private Vector3 Wall(int corner)
    {
        // Its gate looks south.
        var bounds = Castle.Keep[level].Bounds;
        var (x, z) = (corner % 2 == 0 ? bounds.Min.X : bounds.Max.X, corner < 2 ? -bounds.Min.Z : -bounds.Max.Z);
        return _ahead + Vector3.Transform(new Vector3(x, 0, z), turn);
    }

    /// <returns>From the middle of the picture to its side, if it is that high.</returns>
    private float EdgeOf(float degrees) => MathF.Atan(MathF.Tan(degrees * Degree / 2) * shape);

    /// <summary>Half the field of view in which both are where they belong.</summary>
    /// <param name="between">The angle between feet and flags.</param>
    private static float HalfView(float between)
    {
        // The tangent of a sum, solved for the tangent of half the view.
        var (sum, product, tangent) = (FlagsAt - FeetAt, -FlagsAt * FeetAt, MathF.Tan(between));
        return MathF.Atan((MathF.Sqrt(sum * sum + 4 * product * tangent * tangent) - sum) / (2 * product * tangent));
    }
}
