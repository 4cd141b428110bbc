/*
 * Finds where the player can get a currency, and shows at a price what only the market sells.
 * GetResourceTransformForCurrency answers from special places first, then from FindSource, which
 * prefers something to harvest over a producing building, and last from the market. The market
 * hint uses the same search: HasNotAvailableResources picks the price,
 * CheckShowNotAvailableResources fills the sign's list and CheckHideNotAvailableResources empties
 * it. Both share the sign's HideTween, which is set only while a hint is being hidden. Offers of
 * missing resources are passed on to MissingResourceOffers.
 */
using Game.Battle;
using Game.Buildings;
using Game.Goods;
using Game.Tables;
using Game.Trade;
using Game.Ui;
using Game.Units;
using Game.Workshops;
using Game.World;
using R3;
using Zindle.Animator;

namespace Game.Guide;

/// <inheritdoc cref="IResourceTargetProvider"/>
public sealed class ResourceTargetProvider(
    SignalBus signalBus,
    GameData gameData,
    GameLoop loop,
    IBuildingsProvider buildingsProvider,
    ICollectedResourceController collectedResources,
    MissingResourceOffers missingResourceOffers,
    ICharactersController charactersController,
    IRecipesService recipesService)
    : IResourceTargetProvider
{
    public Observable<GameEntity> OnShowMissingResources => missingResourceOffers.OnShow;

    public Observable<GameEntity> OnHideMissingResources => missingResourceOffers.OnHide;

    private CharacterView? Hero => charactersController.PlayerMain;

    public Transform? GetResourceTransformForCurrency(string currencyId)
    {
        // Without a built cashier, coins go through the same search as other currencies below.
        if (currencyId == GameData.REGULAR_COINS
            && buildingsProvider.GetCashier() is { Building.Level: > 0, Cashier.Data: var cashier })
        {
            return cashier.CollectionZone?.CollectTriggerZone?.Transform ?? cashier.Transform;
        }

        // Crowns and tokens are won on the islands.
        if (currencyId is GameData.CROWN or GameData.TOKEN && loop.Stage.Find<StartBattleTriggerZone>() is { } shipZone)
            return shipZone.Transform;

        return FindSource(currencyId) ?? GetMarket(currencyId);
    }

    /// <summary>
    /// Stops at the first price that has no source but is sold on the market. Of A, which can be
    /// harvested, B, which is neither found nor sold, and C, which is only sold, it reports C.
    /// Coins and invalid prices are passed over. If it returns false, the id is empty and the
    /// target null.
    /// </summary>
    public bool HasNotAvailableResources(IEnumerable<CurrencyAmount> currencyAmounts, out string currencyId,
        out Transform? target)
    {
        foreach (var price in currencyAmounts.Where(static price => price is { IsValid: true, Id: not GameData.REGULAR_COINS }))
        {
            currencyId = price.Id;
            // The market is asked only if there is no source, so null here means either that a
            // source exists or that the market doesn't sell it.
            target = FindSource(price.Id) is null ? GetMarket(price.Id) : null;
            if (target is not null)
                return true;
        }

        currencyId = "";
        target = null;
        return false;
    }

    /// <summary>
    /// Takes the built producer or workshop nearest to the hero, or nearest to the world's origin
    /// while there is no hero. Null if none can make the currency.
    /// </summary>
    public BuildingView? GetProductionCurrenciesBuildings(string currencyId)
    {
        var position = Hero?.Transform.Position ?? Vector3.Zero;
        using var producing = buildingsProvider.GetProductionCurrencies(out var producers);
        using var crafting = buildingsProvider.GetResourceRecipes(out var workshops);
        // MinBy runs the whole query here, while both leased lists are still held; a lazy result
        // would be read after their release.
        return producers.Concat(workshops)
            .Where(building => building.Building.Level > 0 && CanProduce(building, currencyId))
            .Select(static building => building.Building)
            .MinBy(building => Vector3.DistanceSquared(building.Transform.Position, position));
    }

    /// <summary>
    /// The level is set even if null is returned: 0 stands for no market or one that isn't built
    /// yet.
    /// </summary>
    public CurrenciesExchangeComponent? GetResourcesDisposeBuilding(string currencyId, out int level)
    {
        var market = buildingsProvider.GetCurrenciesExchange();
        level = market?.Building.Level ?? 0;
        return level > 0 ? market!.CurrenciesExchange : null;
    }

    public CollectedResource? GetNearestMiningResourceByType(string currencyId) => Hero is { } hero && hero.Exists()
        ? collectedResources.GetNearestMiningResourceByType(hero.Transform.Position, currencyId, hero)
        : null;

    /// <summary>
    /// The offset is above 0 at most for a workshop that is pointed to for its products. An idle
    /// one is pointed to at its material zone, with offset 0.
    /// </summary>
    public Transform? GetTargetBuildingArrowTransformRoot(string currencyId, out float yOffset)
    {
        var entity = GetProductionCurrenciesBuildings(currencyId)?.Entity;
        yOffset = 0;
        if (entity is null)
            return null;

        // The pile of an idle workshop stays empty until it gets material.
        if (entity.HasResourceConverter && WorkshopInput.IsIdle(entity)
            && entity.ResourceConverter.Data.DropTriggerZone is { } materialZone)
        {
            return materialZone.Transform;
        }

        yOffset = entity.HasResourceRecipes ? entity.ResourceRecipes.Data.IndicatorYOffset : 0;
        return GetTargetPointIndicatorForProductionCurrencyBuilding(entity);
    }

    /// <summary>
    /// The first kind that the building has decides: currency production, then recipes, then a
    /// plain collection zone. The first two fall back to their own transform if they have no zone,
    /// while the last may give null.
    /// </summary>
    public Transform? GetTargetPointIndicatorForProductionCurrencyBuilding(GameEntity building)
    {
        if (building.HasProductionCurrency)
        {
            var production = building.ProductionCurrency.Data;
            var zone = production.CollectionZone?.CollectTriggerZone ?? production.ActivateUiTriggerZone;
            return zone?.Transform ?? production.Transform;
        }

        if (building.HasResourceRecipes)
        {
            var recipes = building.ResourceRecipes.Data;
            return recipes.ActivateUiTriggerZone?.Transform ?? recipes.Transform;
        }

        if (!building.HasBuildingCollectionZone)
            return null;

        var pile = building.BuildingCollectionZone.Data;
        return pile.StockZone?.Transform ?? pile.CollectTriggerZone?.Transform;
    }

    public void CheckShowMissingResources(GameEntity entity, CanvasBuild canvasBuild,
        IReadOnlyList<CurrencyAmount> currencyAmounts) => missingResourceOffers.Add(entity, canvasBuild, currencyAmounts);

    public void UpdateShowMissingResources(GameEntity entity, CanvasBuild canvasBuild,
        IReadOnlyList<CurrencyAmount> currencyAmounts) => missingResourceOffers.Update(entity, currencyAmounts);

    public void CheckHideMissingResources(GameEntity entity, CanvasBuild canvasBuild) => missingResourceOffers.Remove(entity);

    public void CheckShowNotAvailableResources(GameEntity entity, CanvasBuild canvasBuild,
        IReadOnlyList<CurrencyAmount> currencyAmounts)
    {
        if (!gameData.showMissingResourceHint || canvasBuild.CollectionCanvasResourcesMarketInfo is not { } hints)
            return;

        // A hide that is still playing would clear the new hint when it ends, and while HideTween
        // is set no other hide can start.
        canvasBuild.HideTween?.Kill();
        canvasBuild.HideTween = null;
        // Showing may be repeated without a hide between, so old hints go first. This also leaves
        // the list empty if nothing needs the market now.
        hints.Clear();
        if (!HasNotAvailableResources(currencyAmounts, out var currencyId, out var market))
            return;

        var hint = hints.AddItem();
        hint.Icon.Picture = gameData.GetCurrencyData(currencyId)?.Icon;
        // The market isn't null here, since HasNotAvailableResources returned true. The
        // subscription ends with the hint, so clearing the list is enough to drop it.
        hint.Button.Clicked.Subscribe(_ => signalBus.Fire(new SignalMoveCameraToTarget(market!, IsAsked: true)))
            .EndWith(hint.Object);
    }

    public void CheckHideNotAvailableResources(GameEntity entity, CanvasBuild canvasBuild)
    {
        // PriceHelp hides both when the hero leaves and when the zone disappears, so a second call
        // may come while the first animation still runs. It must not start another.
        if (canvasBuild.CollectionCanvasResourcesMarketInfo is not { } hints || hints.Count() == 0
            || canvasBuild.HideTween is not null)
        {
            return;
        }

        var hint = hints.GetItems()[0];
        // Without an animator, or while the hint is inactive, there is nothing to play, so the
        // list is cleared at once.
        if (!hint.Object.IsActiveInHierarchy || hint.Get<ZindleAnimator>() is not { } animator)
        {
            hints.Clear();
            return;
        }

        canvasBuild.HideTween = animator.PlayFor(CanvasBuild.TriggerHide, () =>
        {
            // Reset at the end, or the check above would refuse the next hide.
            canvasBuild.HideTween = null;
            hints.Clear();
        });
    }

    /// <summary>Returns the nearest resource to harvest, or else the building that produces the currency.</summary>
    private Transform? FindSource(string currencyId) => GetNearestMiningResourceByType(currencyId)?.Transform
        ?? GetTargetBuildingArrowTransformRoot(currencyId, out _);

    /// <summary>
    /// A building without recipes must have a ProductionCurrency, which holds for the two lists
    /// that GetProductionCurrenciesBuildings joins. What it produces depends on its current level.
    /// </summary>
    private bool CanProduce(GameEntity building, string currencyId) => building.HasResourceRecipes
        ? recipesService.GetAllOutResFromAvailable(building).Contains(currencyId)
        : building.ProductionCurrency.Data.HasCurrencyInDataByCurrentLevel(currencyId);

    /// <summary>Returns the market if it sells the currency, or null.</summary>
    private Transform? GetMarket(string currencyId)
    {
        if (GetResourcesDisposeBuilding(currencyId, out var level) is not { } market)
            return null;

        // What is for sale depends on the market's level, so an upgrade can turn null into a
        // target.
        var isSold = gameData.GetDataBase<ResDisposeData>().AvailableForBuy(currencyId, level);
        return isSold ? market.triggerZone.Transform : null;
    }
}
