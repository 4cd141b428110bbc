/*
 * Signals and direct calls both end in PlaySoundFx, which takes an idle source from a fixed array,
 * picks the effect's next clip and softens the music during a fanfare. Music has a source of its
 * own, whose volume is the product of track volume, softening and the player's setting.
 * ApplyVolume computes that product anew, so it has to run after any of the three changes.
 * Initialize must come first, since it fills the array that playing and stopping search.
 */
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.Effects;

/// <summary>
/// Plays the sound effects that are requested by signals, and the music of the level, according to the player's settings.
/// </summary>
public sealed class SoundController(SignalBus signalBus, GameData gameData, IGameSettingsProvider gameSettingsProvider,
    GameLoop loop) : ISoundController, IInitialize
{
    private const int INIT_POOL_COUNT = 15;

    /// <summary>Fraction of the music's volume during a fanfare.</summary>
    private const float FanfareMusicVolume = 0.5f;

    private readonly AudioSource _musicAudioSource = new();
    private readonly AudioSource[] _soundFxPool = new AudioSource[INIT_POOL_COUNT];
    /// <summary>
    /// Position of the clip that each effect plays next: 0 is Clip, n is AdditionalClips[n - 1]. A
    /// missing entry counts as 0.
    /// </summary>
    private readonly Dictionary<SoundFxData, int> _clipsIndex = [];

    /// <summary>Sounds that aren't played now, since they were played a moment ago.</summary>
    private readonly HashSet<SoundFxData> _delayPlayDouble = [];

    private float _trackVolume = 1;

    /// <summary>Product of all fractions that currently soften the music.</summary>
    private float _softening = 1;

    public void Initialize()
    {
        var player = new SceneObject("Sounds") { Components = { _musicAudioSource } };
        for (var i = 0; i < _soundFxPool.Length; i++)
        {
            _soundFxPool[i] = new AudioSource();
            player.Add(_soundFxPool[i]);
        }

        loop.Stage.MakePersistent(player);

        var sounds = gameData.Sounds;
        signalBus.Subscribe<SignalPlaySoundFx>(signal => PlaySoundFx(signal.SoundFxData));
        signalBus.Subscribe<SignalStopSoundFx>(signal => StopSoundFx(signal.SoundFxData));
        signalBus.Subscribe<SignalPlaySoundFxResetSteps>(signal => SoundFxResetSteps(signal.SoundFxData));
        signalBus.Subscribe<SignalButtonClick>(() => PlaySoundFx(sounds.SoundButtonClick));
        signalBus.Subscribe<SignalWindowOpen>(() => PlaySoundFx(sounds.SoundWindowOpen));
    }

    public void PlaySoundFx(SoundFxData? data)
    {
        if (!gameSettingsProvider.SoundOn || data is not { IsValid: true } || _delayPlayDouble.Contains(data))
            return;

        // If all 15 sources are busy, the first one is used again, and its volume and clip are
        // overwritten.
        var source = Array.Find(_soundFxPool, static source => !source.IsPlaying) ?? _soundFxPool[0];
        source.Volume = data.Volume * gameSettingsProvider.SoundVolume;
        // The clip is passed to PlayOneShot anyway; it is also stored because StopSoundFx
        // recognizes the source by it.
        source.Clip = GetActualAudioClip(data);
        source.PlayOneShot(source.Clip);

        if (data.IsFanfare)
        {
            // The softening lasts as long as the clip, measured in unscaled time.
            var softening = Soften(FanfareMusicVolume);
            loop.Timers.AfterUnscaled(source.Clip.Seconds, softening.Dispose);
        }

        if (data.DelayPlayDouble > 0)
        {
            // Further requests for this effect are dropped until the timer removes it from the
            // set.
            _delayPlayDouble.Add(data);
            loop.Timers.After(data.DelayPlayDouble, () => _delayPlayDouble.Remove(data));
        }
    }

    public void StopSoundFx(SoundFxData? data)
    {
        if (!gameSettingsProvider.SoundOn || data is not { IsValid: true })
            return;

        // A source keeps its clip after the sound has ended, so IsPlaying is checked too. Only the
        // first match is stopped, even if the effect sounds on several sources.
        Array.Find(_soundFxPool, source => IsClipOf(data, source.Clip) && source.IsPlaying)?.Stop();
    }

    public void SoundFxResetSteps(SoundFxData? data)
    {
        // Without an entry, the next lookup gives 0, which is Clip.
        if (data is not null)
            _clipsIndex.Remove(data);
    }

    public void PlayMusicTrack(MusicTrackData? data)
    {
        if (data?.Clip is null)
        {
            Log.Warning(data is null
                ? "SoundController error : MusicTrackData not set in GameConfig"
                : $"SoundController error : PlayMusicTrack not set clip for data {data.Name}");
            return;
        }

        _musicAudioSource.Clip = data.Clip;
        _musicAudioSource.Loops = data.Loop;
        _trackVolume = data.Volume;
        // Set before the start, so that the track doesn't begin with the volume of the previous
        // one.
        ApplyVolume();
        // With music switched off, the track is only prepared; a later call with true starts it.
        PlayMusicTrack(gameSettingsProvider.MusicOn);
    }

    public void PlayMusicTrack(bool isPlaying)
    {
        if (isPlaying)
            _musicAudioSource.Play();
        else
            _musicAudioSource.Stop();
    }

    public void ApplyVolume() =>
        _musicAudioSource.Volume = _trackVolume * _softening * gameSettingsProvider.MusicVolume;

    /// <summary>
    /// Softenings multiply, so they may overlap and end in any order: two of 0.5 give 0.25, ending
    /// either gives 0.5, ending both gives 1. The fraction must not be 0, because the end
    /// multiplies by its reciprocal.
    /// </summary>
    public IDisposable Soften(float fraction)
    {
        SoftenBy(fraction);
        return Disposable.Create(() => SoftenBy(1 / fraction));

        void SoftenBy(float factor)
        {
            _softening *= factor;
            ApplyVolume();
        }
    }

    private static bool IsClipOf(SoundFxData data, SoundClip? clip) =>
        clip is not null && (clip == data.Clip || data.AdditionalClips.Contains(clip));

    private SoundClip GetActualAudioClip(SoundFxData data)
    {
        if (data.AdditionalClips.Count == 0)
            return data.Clip!;

        var index = _clipsIndex.GetValueOrDefault(data);
        // With two additional clips, the index runs 0, 1, 2, 0, which plays Clip, the first, the
        // second, then Clip again.
        _clipsIndex[data] = (index + 1) % (data.AdditionalClips.Count + 1);
        return index == 0 ? data.Clip! : data.AdditionalClips[index - 1];
    }
}
