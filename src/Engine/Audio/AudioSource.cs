using Engine.Scenes;

namespace Engine.Audio;

/// <summary>Plays a clip, and short sounds at the same time.</summary>
public sealed class AudioSource : SceneComponent
{
    private readonly List<Voice> _voices = [];
    private Voice? _clipVoice;

    public SoundClip? Clip { get; set; }

    /// <summary>Whether the clip repeats. A change applies to the next <see cref="Play"/>.</summary>
    public bool Loops { get; set; }

    public float Volume
    {
        get;
        set
        {
            field = value;
            foreach (var voice in _voices)
                voice.Volume = value;
        }
    } = 1;

    public bool IsPlaying => _voices.Exists(static voice => voice.IsPlaying);

    /// <summary>Plays <see cref="Clip"/> from its beginning, or from where the loop was last stopped.</summary>
    public void Play()
    {
        _clipVoice?.Stop();
        _clipVoice = Clip is null ? null : Start(Clip, Loops);
    }

    /// <summary>Plays a clip once, without stopping other sounds of the source.</summary>
    public void PlayOneShot(SoundClip clip) => Start(clip, loop: false);

    public void Stop()
    {
        foreach (var voice in _voices)
            voice.Stop();
        _voices.Clear();
    }

    protected override void OnDisabled() => Stop();

    private Voice Start(SoundClip clip, bool loop)
    {
        _voices.RemoveAll(static voice => !voice.IsPlaying);
        var voice = Loop.Module<Sounds>().Mixer.Play(clip, Volume, loop);
        _voices.Add(voice);
        return voice;
    }
}
