using Game.Tables;

namespace Game.Effects;

/// <summary>Lets a sound effect start again with its first clip.</summary>
public readonly record struct SignalPlaySoundFxResetSteps(SoundFxData? SoundFxData);
