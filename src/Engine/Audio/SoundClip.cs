namespace Engine.Audio;

/// <summary>A piece of sound, rendered when it is needed for the first time and kept.</summary>
public sealed class SoundClip
{
    public const int Rate = 44100;

    private readonly Lazy<float[]> _samples;

    /// <param name="channels">1, or 2 with left and right in turn.</param>
    /// <param name="seconds">Known before anything is rendered, so that silent runs never need to.</param>
    public SoundClip(string name, int channels, float seconds, Func<float[]> render)
    {
        Name = name;
        Channels = channels;
        Seconds = seconds;
        _samples = new Lazy<float[]>(render);
    }

    public string Name { get; }

    public int Channels { get; }

    public float Seconds { get; }

    public bool IsReady => _samples.IsValueCreated;

    /// <summary>Renders the clip if that has not happened yet; safe from any thread.</summary>
    public float[] Samples => _samples.Value;
}
