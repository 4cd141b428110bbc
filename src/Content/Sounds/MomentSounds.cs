using Game.Tables;

namespace Content.Sounds;

/// <summary>
/// Plays the sounds of moments. The game sets a <see cref="Player"/> that respects the player's settings; without one,
/// the clips are played directly.
/// </summary>
public sealed class MomentSounds : LoopModule
{
    public Action<SoundFxData>? Player { get; set; }

    public void Play(SoundFxData sound)
    {
        if (Player is { } player)
            player(sound);
        else
            Loop.Module<Engine.Audio.Sounds>().Mixer.Play(sound.Clip!, sound.Volume, loop: false);
    }
}
