namespace Game.Effects;

/// <summary>The clips of the effect begin their turns anew.</summary>
public readonly record struct SignalPlaySoundFxResetSteps(SoundFxData? SoundFxData);
