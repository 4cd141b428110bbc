using Engine.Scenes;
using Game.Buildings;

namespace Game.Workshops;

/// <summary>What lies before the buildings and only has to be picked up.</summary>
public sealed class PiledGoods(IBuildingsProvider buildingsProvider)
{
    /// <returns>The largest pile of it; no place and 0 if there is none. What is being built on gives nothing.</returns>
    public (Transform? Place, long Amount) FindMost(string currencyId)
    {
        using var lease = buildingsProvider.GetCollectionZones(out var buildings);
        var (place, most) = (default(Transform), 0L);
        foreach (var building in buildings)
        {
            var pile = building.BuildingCollectionZone.Data;
            if (!building.BuildingView.BuildingView.IsAtWork
                || pile is not { CollectTriggerZone: { } zone, StockZone: { IsEmpty: false, StockFormation: { } goods } }
                || goods.LootAnimations[0].CurrencyAmount?.Id != currencyId)
                continue;
            if (goods.GetSumCurrencyAmountsFromLootAnimations() is var amount && amount > most)
                (place, most) = (zone.Transform, amount);
        }

        return (place, most);
    }
}
