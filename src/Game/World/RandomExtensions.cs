namespace Game.World;

internal static class RandomExtensions
{
    /// <summary>Level, up to so far from the middle, and everywhere alike.</summary>
    public static Vector3 OnDisc(this Random random, float radius)
    {
        var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        return new Vector3(sin, 0, cos) * (radius * MathF.Sqrt(random.NextSingle()));
    }
}
