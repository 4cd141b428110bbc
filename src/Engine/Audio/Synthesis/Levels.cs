namespace Engine.Audio.Synthesis;

internal static class Levels
{
    public static void Normalise(Span<float> samples, float peak)
    {
        var loudest = 0f;
        foreach (var sample in samples)
            loudest = Math.Max(loudest, MathF.Abs(sample));
        if (loudest == 0)
            return;
        var factor = peak / loudest;
        foreach (ref var sample in samples)
            sample *= factor;
    }
}
