/*
 * Requests that a sound effect stops; the effect may be null.
 */
using Game.Models.Sounds;

namespace Game.Signals;

public readonly record struct SignalStopSoundFx(SoundFxData? SoundFxData);
