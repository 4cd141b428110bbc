/*
 * Shows militia, archer and guard side by side in one row.
 */
using Content.Units;

namespace Showcase.Units;

public sealed class Soldiers() : UnitRow(Figures.Militia, Figures.Archer, Figures.Guard);
