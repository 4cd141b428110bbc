/*
 * Reports an available upgrade and whether it comes from restored data.
 */
namespace Game.Signals;

public readonly record struct SignalUpgradeAvailable(GameEntity Entity, bool IsDataRestore);
