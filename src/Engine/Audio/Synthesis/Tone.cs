namespace Engine.Audio.Synthesis;

public enum Wave
{
    Sine,
    Triangle,
    Saw,
}

/// <summary>A tone with optional glide, vibrato and metallic ring.</summary>
public sealed record Tone : SoundLayer
{
    public Wave Wave { get; init; }

    /// <summary>Pitch in semitones. 69 is A4 (440 hertz).</summary>
    public float Note { get; init; } = 69;

    /// <summary>Change of pitch until the end, in semitones.</summary>
    public float Glide { get; init; }

    /// <summary>Duration of the glide in seconds. 0 for the whole length.</summary>
    public float GlideSeconds { get; init; }

    /// <summary>Depth of the vibrato in semitones.</summary>
    public float Vibrato { get; init; }

    public float VibratoHertz { get; init; } = 5.5f;

    /// <summary>
    /// Frequency of a second wave that modulates the phase of the first, as a multiple of its frequency. Ratios that
    /// aren't whole numbers sound metallic.
    /// </summary>
    public float RingRatio { get; init; }

    /// <summary>
    /// Initial strength of this modulation, in radians. If it isn't 0, the tone is a sine wave, whatever <see cref="Wave"/> is.
    /// </summary>
    public float RingDepth { get; init; }

    public static float Hertz(float note) => 440 * MathF.Pow(2, (note - 69) / 12);

    protected override Func<float, float> CreateWave(Random random)
    {
        var phase = 0f;
        var ringPhase = 0f;
        var glideSeconds = GlideSeconds > 0 ? GlideSeconds : Length;
        var step = Hertz(Note) / SoundClip.SampleRate;
        return time =>
        {
            if (Glide != 0 || Vibrato != 0)
            {
                // The vibrato reaches its full depth after a quarter of a second.
                var vibratoFadeIn = Math.Min(1, time * 4);
                var semitones = Glide * Math.Min(1, time / glideSeconds)
                    + Vibrato * MathF.Sin(MathF.Tau * VibratoHertz * time) * vibratoFadeIn;
                step = Hertz(Note + semitones) / SoundClip.SampleRate;
            }

            phase = (phase + step) % 1;
            if (RingDepth == 0)
                return Sample(phase, step);

            ringPhase = (ringPhase + step * RingRatio) % 1;
            var phaseOffset = RingDepth * MathF.Exp(-4 * time / Length) * MathF.Sin(MathF.Tau * ringPhase);
            return MathF.Sin(MathF.Tau * phase + phaseOffset);
        };
    }

    private float Sample(float phase, float step) => Wave switch
    {
        Wave.Sine => MathF.Sin(MathF.Tau * phase),
        Wave.Triangle => 4 * MathF.Abs(phase - 0.5f) - 1,
        _ => 2 * phase - 1 - SmoothJump(phase, step),
    };

    /// <summary>Smooths the jump of a sawtooth wave over two samples (PolyBLEP), which avoids aliasing.</summary>
    private static float SmoothJump(float phase, float step)
    {
        if (phase < step)
        {
            var t = phase / step;
            return t + t - t * t - 1;
        }

        if (phase > 1 - step)
        {
            var t = (phase - 1) / step;
            return t * t + t + t + 1;
        }

        return 0;
    }
}
