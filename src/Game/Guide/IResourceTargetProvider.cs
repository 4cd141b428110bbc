using Game.Buildings;
using Game.Tables;
using Game.Trade;
using Game.Units;
using R3;

namespace Game.Guide;

/// <summary>Finds the sources of currencies, and offers currencies that the player lacks to pay a price.</summary>
public interface IResourceTargetProvider
{
    /// <summary>Raised when the missing goods for a building are offered.</summary>
    Observable<GameEntity> OnShowMissingResources { get; }

    Observable<GameEntity> OnHideMissingResources { get; }

    Transform? GetResourceTransformForCurrency(string currencyId);

    /// <summary>Whether one of these is only sold by the market. If so, returns the first one and the market.</summary>
    bool HasNotAvailableResources(IEnumerable<CurrencyAmount> currencyAmounts, out string currencyId, out Transform? target);

    /// <summary>Returns the nearest building that produces a currency.</summary>
    BuildingView? GetProductionCurrenciesBuildings(string currencyId);

    /// <summary>Returns the market, or null if it isn't built yet.</summary>
    CurrenciesExchangeComponent? GetResourcesDisposeBuilding(string currencyId, out int level);

    CollectedResource? GetNearestMiningResourceByType(string currencyId);

    /// <summary>Returns the object to which an arrow should point.</summary>
    Transform? GetTargetBuildingArrowTransformRoot(string currencyId, out float yOffset);

    /// <inheritdoc cref="GetTargetBuildingArrowTransformRoot"/>
    Transform? GetTargetPointIndicatorForProductionCurrencyBuilding(GameEntity building);

    void CheckShowMissingResources(GameEntity entity, CanvasBuild canvasBuild,
        IReadOnlyList<CurrencyAmount> currencyAmounts);

    void UpdateShowMissingResources(GameEntity entity, CanvasBuild canvasBuild,
        IReadOnlyList<CurrencyAmount> currencyAmounts);

    void CheckHideMissingResources(GameEntity entity, CanvasBuild canvasBuild);

    /// <summary>Marks a price if one of its currencies is only sold by the market.</summary>
    void CheckShowNotAvailableResources(GameEntity entity, CanvasBuild canvasBuild,
        IReadOnlyList<CurrencyAmount> currencyAmounts);

    void CheckHideNotAvailableResources(GameEntity entity, CanvasBuild canvasBuild);
}
