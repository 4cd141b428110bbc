namespace Game.Trade;

/// <summary>What counters and trade tents do alike.</summary>
internal static class CurrencyGroups
{
    public static IEnumerable<CurrencyGroupLevelData> AsGroups(this IEnumerable<TradeTentResourceLevelData> resources) =>
        resources.Select(static resource =>
            new CurrencyGroupLevelData(resource.Currency, resource.CurrencyGroup, resource.MaxCapacity));

    /// <summary>Nobody stands there yet to read them.</summary>
    public static void HideSigns(this ICurrencyGroupDataProvider shop)
    {
        if (shop.UiBuildingMarketCapacityView is { } view)
            view.Object.Active = false;
        if (shop.ZindleAnimatorIconStand is { } stand)
            stand.Object.Active = false;
    }
}
