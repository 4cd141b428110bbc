using Game.Tables;

namespace Game.Effects;

public interface ISoundController
{
    void PlaySoundFx(SoundFxData? data);

    void PlayMusicTrack(MusicTrackData? data);

    /// <summary>Continues or stops the track.</summary>
    void PlayMusicTrack(bool isPlaying);

    /// <summary>Applies the music volume from the settings.</summary>
    void ApplyVolume();

    /// <summary>Lowers the music until the result is disposed.</summary>
    /// <param name="fraction">Fraction of the normal volume.</param>
    IDisposable Soften(float fraction);
}
