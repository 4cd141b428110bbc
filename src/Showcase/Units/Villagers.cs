/*
 * Shows six villagers at work, from seller to angler, in one row.
 */
using Content.Units;

namespace Showcase.Units;

public sealed class Villagers() : UnitRow(Figures.Seller, Figures.Porter, Figures.Woodcutter, Figures.Quarrier,
    Figures.Shepherd, Figures.Angler);
