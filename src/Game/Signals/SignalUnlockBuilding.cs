/*
 * Passes the view of the building that the unlocking concerns.
 */
using Game.Models.Buildings;

namespace Game.Signals;

public readonly record struct SignalUnlockBuilding(BuildingView BuildingView);
