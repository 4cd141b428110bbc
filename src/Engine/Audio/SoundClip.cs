namespace Engine.Audio;

/// <summary>A piece of sound, rendered when it is needed for the first time and kept.</summary>
public sealed class SoundClip
{
    public const int Rate = 44100;

    private readonly Lazy<short[]> _samples;

    /// <param name="channels">1, or 2 with left and right in turn.</param>
    /// <param name="seconds">Known before anything is rendered, so that silent runs never need to.</param>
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

    public bool IsReady => _samples.IsValueCreated;

    /// <summary>Renders the clip if that has not happened yet; safe from any thread.</summary>
    public short[] Samples => _samples.Value;

    /// <summary>Half as large as the numbers that sounds are made of: a tune of a minute takes 10 MB.</summary>
    /// <param name="samples">From -1 to 1.</param>
    public static short[] Pack(ReadOnlySpan<float> samples)
    {
        var packed = new short[samples.Length];
        for (var i = 0; i < packed.Length; i++)
            packed[i] = (short)MathF.Round(samples[i] * short.MaxValue);
        return packed;
    }
}
