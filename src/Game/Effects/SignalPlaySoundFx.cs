/*
 * Makes SoundController play the effect; null or an effect without Clip is ignored.
 */
using Game.Tables;

namespace Game.Effects;

public readonly record struct SignalPlaySoundFx(SoundFxData? SoundFxData);
