using Game.Models.Sounds;

namespace ProjectContext;

public interface ISoundController
{
    void PlaySoundFx(SoundFxData? data);

    void PlayMusicTrack(MusicTrackData? data);

    /// <summary>Goes on with the track, or stops it.</summary>
    void PlayMusicTrack(bool value);
}
