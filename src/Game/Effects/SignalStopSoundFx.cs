/*
 * Makes SoundController stop one playing source of the effect; null is ignored.
 */
using Game.Tables;

namespace Game.Effects;

public readonly record struct SignalStopSoundFx(SoundFxData? SoundFxData);
