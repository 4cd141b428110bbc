using Game.Buildings;
using Game.Goods;
using Game.Harvest;
using Game.Trade;
using R3;

namespace Game.Guide;

/// <summary>Knows where a currency comes from, and helps with what a price lacks.</summary>
public interface IResourceTargetProvider
{
    /// <summary>The building whose missing goods are offered now.</summary>
    Observable<GameEntity> OnShowMissingResources { get; }

    Observable<GameEntity> OnHideMissingResources { get; }

    Transform? GetResourceTransformForCurrency(string currencyId);

    /// <summary>The first of these that only the market sells.</summary>
    bool HasNotAvailableResources(IEnumerable<CurrencyAmount> currencyAmounts, out string currencyId, out Transform? target);

    /// <summary>The nearest building that makes it.</summary>
    BuildingView? GetProductionCurrenciesBuildings(string currencyId);

    /// <summary>The market, once it is built.</summary>
    CurrenciesExchangeComponent? GetResourcesDisposeBuilding(string currencyId, out int level);

    CollectedResource? GetNearestMiningResourceByType(string currencyId);

    /// <summary>Where an arrow should point.</summary>
    Transform? GetTargetBuildingArrowTransformRoot(string currencyId, out float yOffset);

    /// <inheritdoc cref="GetTargetBuildingArrowTransformRoot"/>
    Transform? GetTargetPointIndicatorForProductionCurrencyBuilding(GameEntity building);

    void CheckShowMissingResources(GameEntity entity, CanvasBuild canvasBuild,
        IReadOnlyList<CurrencyAmount> currencyAmounts);

    void UpdateShowMissingResources(GameEntity entity, CanvasBuild canvasBuild,
        IReadOnlyList<CurrencyAmount> currencyAmounts);

    void CheckHideMissingResources(GameEntity entity, CanvasBuild canvasBuild);

    /// <summary>Shows at a price what only the market sells.</summary>
    void CheckShowNotAvailableResources(GameEntity entity, CanvasBuild canvasBuild,
        IReadOnlyList<CurrencyAmount> currencyAmounts);

    void CheckHideNotAvailableResources(GameEntity entity, CanvasBuild canvasBuild);
}
