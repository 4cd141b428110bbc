using Engine.Storage;
using Game.Models.Buildings;

namespace Content.Buildings;

/// <summary>The market hall and its desk, wherever they are wanted.</summary>
public static class Marketplace
{
    public static (BuildingView Hall, BuildingView Desk) Build(Assets assets)
    {
        var (shops, builder) = (new Shops(assets), new Builder(assets));
        var desk = builder.Build(shops.Desk("BuildingCashier"));
        return (builder.Build(shops.Hall("BuildingMarketHall")), desk);
    }
}
