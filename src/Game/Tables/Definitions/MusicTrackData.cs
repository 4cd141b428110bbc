/*
 * Describes a music track: its clip, volume and looping.
 */
namespace Game.Tables;

public sealed class MusicTrackData : Definition
{
    public string Id => Name;

    public SoundClip? Clip { get; init; }

    public int VolumePercent { get; init; } = 100;

    /// <summary>
    /// Not clamped: 50 gives 0.5, 150 gives 1.5.
    /// </summary>
    public float Volume => VolumePercent * 0.01f;

    public bool Loop { get; init; } = true;
}
