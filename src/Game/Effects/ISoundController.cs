namespace Game.Effects;

public interface ISoundController
{
    void PlaySoundFx(SoundFxData? data);

    void PlayMusicTrack(MusicTrackData? data);

    /// <summary>Goes on with the track, or stops it.</summary>
    void PlayMusicTrack(bool value);

    /// <summary>The player has changed how loud he wants the music.</summary>
    void ApplyVolume();

    /// <summary>The music steps back until the hold is given back.</summary>
    /// <param name="share">Of its usual volume.</param>
    IDisposable Soften(float share);
}
