using System.Diagnostics;
using Engine.Loop;

namespace Engine.Audio;

/// <summary>
/// Mixes all playing clips. The audio device requests samples from its own thread. Without a device the game loop skips
/// them, so that sounds also end on time in headless runs.
/// </summary>
public sealed class Mixer
{
    /// <summary>
    /// A device that hasn't requested samples for this time counts as disconnected. Nothing else reports that.
    /// </summary>
    private const double DeviceTimeoutSeconds = 1;

    private readonly Lock _lock = new();
    private readonly List<Voice> _voices = [];

    /// <summary>The last voice of each loop.</summary>
    private readonly Dictionary<SoundClip, Voice> _loops = [];

    private long _lastFillTime;

    /// <summary>Pauses all sounds.</summary>
    public bool IsPaused { get; set; }

    /// <summary>Whether an audio device plays what <see cref="Fill"/> writes. Set by the window.</summary>
    public bool HasDevice { get; set; }

    /// <summary>
    /// Whether a device is playing. If not, <see cref="Skip"/> must be called, or no sound would ever end.
    /// </summary>
    internal bool IsHeard =>
        HasDevice && Stopwatch.GetElapsedTime(Volatile.Read(ref _lastFillTime)).TotalSeconds < DeviceTimeoutSeconds;

    /// <summary>Plays a clip from its beginning. A loop continues where it was last stopped.</summary>
    public Voice Play(SoundClip clip, float volume, bool loop)
    {
        var previousVoice = loop ? _loops.GetValueOrDefault(clip) : null;
        var voice = new Voice(clip, volume, loop, previousVoice);
        if (loop)
            _loops[clip] = voice;

        // Clips are rendered in the background. The voice is silent until its clip is ready.
        if (HasDevice && !clip.IsReady)
            Background.Run(clip.Name, () => Render(voice));

        lock (_lock)
            _voices.Add(voice);
        return voice;
    }

    /// <summary>Writes stereo samples, with left and right alternating.</summary>
    public void Fill(Span<float> samples)
    {
        Volatile.Write(ref _lastFillTime, Stopwatch.GetTimestamp());
        samples.Clear();
        if (IsPaused)
            return;

        lock (_lock)
        {
            foreach (var voice in _voices)
                voice.Mix(samples);
            _voices.RemoveAll(static voice => !voice.IsPlaying);
        }

        foreach (ref var sample in samples)
            sample = SoftClip(sample);
    }

    /// <summary>Advances all sounds without playing them.</summary>
    public void Skip(float seconds)
    {
        if (IsPaused)
            return;

        lock (_lock)
        {
            foreach (var voice in _voices)
                voice.Skip(seconds);
            _voices.RemoveAll(static voice => !voice.IsPlaying);
        }
    }

    private static void Render(Voice voice)
    {
        try
        {
            _ = voice.Clip.Samples;
        }
        catch
        {
            // Without its clip, the voice would stay silent and never end.
            voice.Stop();
            throw;
        }
    }

    /// <summary>
    /// Compresses peaks instead of clipping them when many sounds overlap. The maximum is below 1, since converters and
    /// lossy compression can add higher peaks between two samples.
    /// </summary>
    private static float SoftClip(float sample)
    {
        const float knee = 0.6f;
        const float range = 0.27f;
        var size = MathF.Abs(sample);
        if (size <= knee)
            return sample;

        var compressed = knee + range * MathF.Tanh((size - knee) / range);
        return MathF.CopySign(compressed, sample);
    }
}
