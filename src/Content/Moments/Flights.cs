namespace Content.Moments;

/// <summary>Movements through the air.</summary>
public static class Flights
{
    private const float Gravity = 14;

    /// <summary>Fraction of the vertical speed with which a thrown object bounces off the floor.</summary>
    private const float BounceFraction = 0.3f;

    /// <summary>Fraction of the horizontal speed that is left after the bounce.</summary>
    private const float SlideFraction = 0.35f;

    /// <summary>Throws the object. It tumbles, bounces once at the height of the floor and disappears.</summary>
    /// <param name="velocity">World units per second.</param>
    /// <param name="spin">Degrees per second about the world axes.</param>
    public static void Fling(this Transform transform, Vector3 velocity, Vector3 spin, float floor, float seconds = 1.1f)
    {
        var start = transform.Position;
        var rotation = transform.Rotation;
        var scale = transform.LocalScale;

        // Time until the first contact with the ground.
        var squaredImpactSpeed = MathF.Max(0, velocity.Y * velocity.Y + 2 * Gravity * (start.Y - floor));
        var fallSeconds = (velocity.Y + MathF.Sqrt(squaredImpactSpeed)) / Gravity;
        var bounceSpeed = MathF.Max(1, (Gravity * fallSeconds - velocity.Y) * BounceFraction);
        Change.Value(0, seconds, seconds, time =>
        {
            var airTime = MathF.Min(time, fallSeconds);
            var bounceTime = Math.Clamp(time - fallSeconds, 0, 2 * bounceSpeed / Gravity);
            var position = start + velocity * airTime - Vector3.UnitY * (Gravity / 2 * airTime * airTime)
                + new Vector3(velocity.X * SlideFraction, bounceSpeed - Gravity / 2 * bounceTime, velocity.Z * SlideFraction)
                    * bounceTime;
            transform.Position = position with { Y = MathF.Max(position.Y, floor) };
            transform.Rotation = Rotations.Euler(spin * (airTime + bounceTime * 0.5f)) * rotation;

            // It shrinks away at the end.
            transform.LocalScale = scale * PopAnimations.Out.At(1 - (seconds - time) / PopAnimations.SecondsOut);
        }).Eased(Ease.Linear).EndWith(transform.Object).OnComplete(() => transform.Object.Active = false);
    }

    /// <summary>
    /// Moves the object along an arc to a target that may move. It starts from where the object is when the tween
    /// begins.
    /// </summary>
    public static Tween FlyTo(this Transform transform, Func<Vector3> target, float height, float seconds)
    {
        Vector3? start = null;
        return Change.Value(0f, 1f, seconds, progress =>
        {
            start ??= transform.Position;
            transform.Position = Arc(start.Value, target(), height, progress);
        }).Eased(Ease.Linear).EndWith(transform.Object);
    }

    /// <param name="height">Height of the arc above the middle of the straight line.</param>
    /// <param name="progress">From 0 to 1.</param>
    public static Vector3 Arc(Vector3 start, Vector3 end, float height, float progress) =>
        Vector3.Lerp(start, end, progress) + new Vector3(0, 4 * height * progress * (1 - progress), 0);
}
