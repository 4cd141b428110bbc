/*
 * Shows five raiders, from the plain one to the king, in one row.
 */
using Content.Units;

namespace Showcase.Units;

public sealed class Raiders() : UnitRow(Figures.Raider, Figures.Hunter, Figures.Brute, Figures.Captain, Figures.King);
