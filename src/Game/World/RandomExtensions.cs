namespace Game.World;

internal static class RandomExtensions
{
    /// <summary>Returns a random point on a horizontal disc around the origin, with uniform distribution.</summary>
    public static Vector3 OnDisc(this Random random, float radius)
    {
        var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        return new Vector3(sin, 0, cos) * (radius * MathF.Sqrt(random.NextSingle()));
    }
}
