using Engine.Scenes;

namespace Engine.Audio;

/// <summary>A player for one clip, and for short sounds beside it.</summary>
public sealed class AudioSource : SceneComponent
{
    private readonly List<Voice> _shots = [];
    private Voice? _voice;
    private float _volume = 1;

    public SoundClip? Clip { get; set; }

    /// <summary>Applies to the next <see cref="Play"/>.</summary>
    public bool Loops { get; set; }

    public float Volume
    {
        get => _volume;
        set
        {
            _volume = value;
            if (_voice is not null)
                _voice.Volume = value;
        }
    }

    public bool IsPlaying
    {
        get
        {
            _shots.RemoveAll(static shot => !shot.IsPlaying);
            return _voice is { IsPlaying: true } || _shots.Count > 0;
        }
    }

    private Mixer Mixer => Loop.Module<Sounds>().Mixer;

    /// <summary>Plays <see cref="Clip"/> from its beginning.</summary>
    public void Play()
    {
        StopVoice();
        if (Clip is not null)
            _voice = Mixer.Play(Clip, _volume, Loops);
    }

    /// <summary>Plays a clip once, over whatever the source plays already.</summary>
    public void PlayOneShot(SoundClip clip) => _shots.Add(Mixer.Play(clip, _volume, loop: false));

    public void Stop()
    {
        StopVoice();
        foreach (var shot in _shots)
            shot.Stop();
        _shots.Clear();
    }

    protected override void OnDisabled() => Stop();

    private void StopVoice()
    {
        _voice?.Stop();
        _voice = null;
    }
}
