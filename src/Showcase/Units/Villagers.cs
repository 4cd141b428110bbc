using Content.Units;

namespace Showcase.Units;

public sealed class Villagers() : UnitRow(Figures.Buyer, Figures.MarketBuyer, Figures.Seller, Figures.Porter,
    Figures.Woodcutter, Figures.Quarrier, Figures.Shepherd, Figures.Angler);
