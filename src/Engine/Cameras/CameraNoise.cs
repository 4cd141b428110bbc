namespace Engine.Cameras;

internal static class CameraNoise
{
    /// <summary>Smooth random movement within about one unit, which doesn't repeat visibly.</summary>
    public static Vector3 At(double time)
    {
        var t = (float)(time % 10_000);
        return new Vector3(Wave(t, 0), Wave(t, 11), Wave(t, 23));

        static float Wave(float t, float phase) =>
            0.5f * MathF.Sin(t * 2.1f + phase) + 0.3f * MathF.Sin(t * 4.7f + phase * 1.7f)
            + 0.2f * MathF.Sin(t * 9.3f + phase * 2.3f);
    }
}
