namespace Engine.Audio.Synthesis;

public enum Wave
{
    Sine,
    Triangle,
    Saw,
}

/// <summary>A pitched wave that may glide, tremble and ring.</summary>
public sealed record Tone : SoundLayer
{
    public Wave Wave { get; init; }

    /// <summary>Semitones, with 69 for the a of 440 hertz.</summary>
    public float Note { get; init; } = 69;

    /// <summary>Semitones by which the pitch has moved at the end.</summary>
    public float Glide { get; init; }

    /// <summary>Seconds in which it moves; 0 takes the whole length.</summary>
    public float GlideSeconds { get; init; }

    /// <summary>Semitones up and down.</summary>
    public float Vibrato { get; init; }

    public float VibratoHertz { get; init; } = 5.5f;

    /// <summary>Pitch of a second wave that bends the first, as a multiple of it: odd ratios ring like metal.</summary>
    public float RingRatio { get; init; }

    public float RingDepth { get; init; }

    public static float Hertz(float note) => 440 * MathF.Pow(2, (note - 69) / 12);

    protected override Func<float, float> Waves(Random random)
    {
        var phase = 0f;
        var ringPhase = 0f;
        var glideSeconds = GlideSeconds > 0 ? GlideSeconds : Length;
        return time =>
        {
            var note = Note;
            if (Glide != 0)
                note += Glide * Math.Min(1, time / glideSeconds);
            if (Vibrato != 0)
                note += Vibrato * MathF.Sin(MathF.Tau * VibratoHertz * time) * Math.Min(1, time * 4);
            var step = Hertz(note) / SoundClip.Rate;
            phase = (phase + step) % 1;
            if (RingDepth == 0)
                return Sample(phase, step);
            ringPhase = (ringPhase + step * RingRatio) % 1;
            var bend = RingDepth * MathF.Exp(-4 * time / Length) * MathF.Sin(MathF.Tau * ringPhase);
            return MathF.Sin(MathF.Tau * phase + bend);
        };
    }

    private float Sample(float phase, float step) => Wave switch
    {
        Wave.Sine => MathF.Sin(MathF.Tau * phase),
        Wave.Triangle => 4 * MathF.Abs(phase - 0.5f) - 1,
        _ => 2 * phase - 1 - Corner(phase, step),
    };

    /// <summary>Rounds a jump of the wave over two samples, or it would whistle with false pitches.</summary>
    private static float Corner(float phase, float step)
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
