namespace Engine.Audio.Synthesis;

/// <summary>Hiss, cut to size by the filters: chips, splashes, dust, drums.</summary>
public sealed record NoiseBurst : SoundLayer
{
    /// <summary>Frequency below which the noise is thinned out; 0 keeps all.</summary>
    public float HighPass { get; init; }

    protected override Func<float, float> Waves(Random random)
    {
        var low = 0f;
        var share = HighPass > 0 ? 1 - MathF.Exp(-MathF.Tau * HighPass / SoundClip.Rate) : 0;
        return _ =>
        {
            var sample = random.NextSingle() * 2 - 1;
            low += (sample - low) * share;
            return sample - low;
        };
    }
}
