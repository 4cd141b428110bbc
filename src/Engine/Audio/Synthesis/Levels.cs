namespace Engine.Audio.Synthesis;

internal static class Levels
{
    private const float MaxPeak = 0.7f;

    /// <summary>RMS level of all short sounds at their loudest moment.</summary>
    private const float Loudness = 0.14f;

    /// <summary>
    /// Makes a short sound as loud as all others, unless its peaks would be too high. The bass doesn't count, since
    /// small loudspeakers don't play it.
    /// </summary>
    public static void NormaliseLoudness(Span<float> samples)
    {
        const float maxBassHertz = 200;
        var bassFraction = 1 - MathF.Exp(-MathF.Tau * maxBassHertz / SoundClip.SampleRate);

        // The ear averages the energy of about a tenth of a second.
        const float energyFraction = 10f / SoundClip.SampleRate;
        var bass = 0f;
        var energy = 0f;
        var highestEnergy = 0f;
        foreach (var sample in samples)
        {
            bass += (sample - bass) * bassFraction;
            energy += ((sample - bass) * (sample - bass) - energy) * energyFraction;
            highestEnergy = Math.Max(highestEnergy, energy);
        }

        Scale(samples, Math.Min(MaxPeak / Peak(samples), Loudness / MathF.Sqrt(highestEnergy)));
    }

    public static void Normalise(Span<float> samples, float peak) => Scale(samples, peak / Peak(samples));

    private static void Scale(Span<float> samples, float factor)
    {
        foreach (ref var sample in samples)
            sample *= factor;
    }

    private static float Peak(ReadOnlySpan<float> samples)
    {
        // Above 0, so that silence can be normalised, too.
        var peak = 1e-6f;
        foreach (var sample in samples)
            peak = Math.Max(peak, MathF.Abs(sample));
        return peak;
    }
}
