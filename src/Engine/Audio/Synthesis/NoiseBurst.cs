namespace Engine.Audio.Synthesis;

/// <summary>Filtered noise, for wood chips, splashes, dust and drums.</summary>
public sealed record NoiseBurst : SoundLayer
{
    /// <summary>Cutoff frequency of a high-pass filter, in hertz. 0 for no filter.</summary>
    public float HighPass { get; init; }

    protected override Func<float, float> CreateWave(Random random)
    {
        var lowFrequencies = 0f;
        var fraction = HighPass > 0 ? 1 - MathF.Exp(-MathF.Tau * HighPass / SoundClip.SampleRate) : 0;
        return _ =>
        {
            var sample = random.NextSingle() * 2 - 1;
            lowFrequencies += (sample - lowFrequencies) * fraction;
            return sample - lowFrequencies;
        };
    }
}
