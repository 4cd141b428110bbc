namespace Content.Moments;

/// <summary>Ways through the air.</summary>
public static class Flights
{
    private const float Gravity = 14;

    /// <summary>Flies off as if thrown, tumbles, bounces once on the height of the floor and is gone.</summary>
    /// <param name="spin">Degrees a second about the axes of the world.</param>
    public static void Fling(this Transform thing, Vector3 speed, Vector3 spin, float floor, float seconds = 1.1f)
    {
        var (start, rotation, scale) = (thing.Position, thing.Rotation, thing.LocalScale);
        // The moment at which it touches the ground for the first time.
        var fall = (speed.Y + MathF.Sqrt(MathF.Max(0, speed.Y * speed.Y + 2 * Gravity * (start.Y - floor)))) / Gravity;
        var bounce = MathF.Max(1, (Gravity * fall - speed.Y) * 0.3f);
        Change.Value(0, seconds, seconds, time =>
        {
            var (air, rest) = (MathF.Min(time, fall), Math.Clamp(time - fall, 0, 2 * bounce / Gravity));
            var place = start + speed * air - Vector3.UnitY * (Gravity / 2 * air * air)
                + new Vector3(speed.X * 0.35f, bounce - Gravity / 2 * rest, speed.Z * 0.35f) * rest;
            thing.Position = place with { Y = MathF.Max(place.Y, floor) };
            thing.Rotation = Rotations.Euler(spin * (air + rest * 0.5f)) * rotation;
            thing.LocalScale = scale * Popping.Out.At(1 - (seconds - time) / Popping.SecondsOut);
        }).Eased(Ease.Linear).EndWith(thing.Object).OnComplete(() => thing.Object.Active = false);
    }

    /// <summary>In an arc to a place that may move; it sets out from where it is when its turn comes.</summary>
    public static Tween FlyTo(this Transform thing, Func<Vector3> goal, float height, float seconds)
    {
        Vector3? start = null;
        return Change.Value(0f, 1f, seconds, way =>
        {
            start ??= thing.Position;
            thing.Position = Arc(start.Value, goal(), height, way);
        }).Eased(Ease.Linear).EndWith(thing.Object);
    }

    /// <param name="height">Above the straight line, in its middle.</param>
    /// <param name="way">From 0 to 1.</param>
    public static Vector3 Arc(Vector3 start, Vector3 end, float height, float way) =>
        Vector3.Lerp(start, end, way) + new Vector3(0, 4 * height * way * (1 - way), 0);
}
