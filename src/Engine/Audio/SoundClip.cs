namespace Engine.Audio;

/// <summary>A sound. It is rendered at the first use and then kept in memory.</summary>
public sealed class SoundClip
{
    public const int SampleRate = 44100;

    private readonly Lazy<short[]> _samples;

    /// <param name="channels">1 for mono, or 2 for stereo with left and right alternating.</param>
    /// <param name="seconds">The length is given in advance, so that runs without sound never have to render the
    /// clip.</param>
    public SoundClip(string name, int channels, float seconds, Func<short[]> render)
    {
        Name = name;
        Channels = channels;
        Seconds = seconds;
        _samples = new Lazy<short[]>(render);
    }

    public string Name { get; }

    public int Channels { get; }

    public float Seconds { get; }

    /// <summary>
    /// Whether only every second sample is stored, and those between are interpolated. Music has few high frequencies,
    /// so this only halves its size.
    /// </summary>
    public bool IsHalfRate { get; init; }

    public bool IsReady => _samples.IsValueCreated;

    /// <summary>Renders the clip at the first use. Thread-safe.</summary>
    public short[] Samples => _samples.Value;

    /// <summary>Converts samples to 16 bits, which halves their size. A minute of music takes 5 MB.</summary>
    /// <param name="samples">From -1 to 1.</param>
    public static short[] Pack(ReadOnlySpan<float> samples)
    {
        var packed = new short[samples.Length];
        for (var i = 0; i < packed.Length; i++)
            packed[i] = (short)MathF.Round(samples[i] * short.MaxValue);
        return packed;
    }
}
