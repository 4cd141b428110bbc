using Game.Effects;

namespace Content.Sounds;

/// <summary>
/// Plays what is heard in moments. The game lends its own player, which keeps to the player's settings; where there is
/// none the clips are heard as they are.
/// </summary>
public sealed class Foley : LoopModule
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
