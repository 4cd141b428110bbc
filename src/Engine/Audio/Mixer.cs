using System.Diagnostics;
using Engine.Loop;

namespace Engine.Audio;

/// <summary>
/// Adds all playing clips up. The device pulls samples from its own thread; without a device the loop skips them, so
/// that sounds end when they should in headless runs too.
/// </summary>
public sealed class Mixer
{
    /// <summary>Seconds. A device that asks for nothing any longer is gone, though nobody has said so.</summary>
    private const double LongestSilence = 1;

    private readonly Lock _lock = new();
    private readonly List<Voice> _voices = [];
    private long _filledAt;

    /// <summary>True silences and freezes everything.</summary>
    public bool IsPaused { get; set; }

    /// <summary>Set by the window when a device plays what <see cref="Fill"/> writes.</summary>
    public bool HasDevice { get; set; }

    /// <summary>Otherwise somebody has to <see cref="Skip"/>, or no sound would ever end.</summary>
    internal bool IsHeard =>
        HasDevice && Stopwatch.GetElapsedTime(Volatile.Read(ref _filledAt)).TotalSeconds < LongestSilence;

    public Voice Play(SoundClip clip, float volume, bool loop)
    {
        var voice = new Voice(clip, volume, loop);
        // Clips are rendered aside; the voice is silent until its clip is ready.
        if (HasDevice && !clip.IsReady)
            Background.Run(clip.Name, () => Render(voice));
        lock (_lock)
            _voices.Add(voice);
        return voice;
    }

    /// <summary>Writes left and right in turn.</summary>
    public void Fill(Span<float> into)
    {
        Volatile.Write(ref _filledAt, Stopwatch.GetTimestamp());
        into.Clear();
        if (IsPaused)
            return;
        lock (_lock)
        {
            foreach (var voice in _voices)
                voice.Mix(into);
            _voices.RemoveAll(static voice => !voice.IsPlaying);
        }

        foreach (ref var sample in into)
            sample = Soften(sample);
    }

    /// <summary>Lets time pass without making a sound.</summary>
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
            // It would be silent for ever.
            voice.Stop();
            throw;
        }
    }

    /// <summary>Bends peaks instead of cutting them when many sounds meet.</summary>
    private static float Soften(float sample)
    {
        var size = MathF.Abs(sample);
        return size <= 0.7f ? sample : MathF.CopySign(0.7f + 0.3f * MathF.Tanh((size - 0.7f) / 0.3f), sample);
    }
}
