using System.Numerics;
using Engine.Loop;
using Engine.Scenes;
using Engine.Tweens;
using Game.Battle;
using Game.Buildings;
using Game.Goods;
using Game.Harvest;
using Game.Tables;
using Game.Trade;
using Game.Units;
using Game.Workshops;
using R3;
using Zindle.Animator;

namespace Game.Guide;

/// <inheritdoc cref="IResourceTargetProvider"/>
public sealed class ResourceTargetProvider(GoodsSearch search, GameData gameData, GameLoop loop,
    IBuildingsProvider buildingsProvider, ICollectedResourceController collectedResourceController,
    MissingResourceOffers offers, ICurrencyController currencyController, ICharactersController charactersController,
    IRecipesService recipesService, NextCoins nextCoins, PiledGoods piles)
    : IResourceTargetProvider
{
    /// <summary>More than a tree gives: a pile of that is worth the way.</summary>
    private const int Handful = 5;

    public Observable<GameEntity> OnShowMissingResources => offers.OnShow;

    public Observable<GameEntity> OnHideMissingResources => offers.OnHide;

    private CharacterView? Hero => charactersController.PlayerMain;

    public Transform? GetResourceTransformForCurrency(string currencyId)
    {
        if (currencyId == GameData.REGULAR_COINS && nextCoins.Find(GetResourceTransformForCurrency) is { } coins)
            return coins;
        if (currencyId is GameData.CROWN or GameData.TOKEN && loop.Stage.Find<StartBattleTriggerZone>() is { } battle)
            return battle.Transform;
        return GetPile(currencyId) ?? GetNearestMiningResourceByType(currencyId)?.Transform
            ?? GetTargetBuildingArrowTransformRoot(currencyId, out _) ?? GetMarket(currencyId);
    }

    public BuildingView? GetProductionCurrenciesBuildings(string currencyId)
    {
        var place = Hero?.Transform.Position ?? Vector3.Zero;
        using var producing = buildingsProvider.GetProductionCurrencies(out var producers);
        using var crafting = buildingsProvider.GetResourceRecipes(out var workshops);
        return producers.Concat(workshops)
            .Where(building => building.BuildingView.BuildingView.Level > 0 && Makes(building, currencyId))
            .Select(static building => building.BuildingView.BuildingView)
            .MinBy(building => Vector3.DistanceSquared(building.Transform.Position, place));
    }

    public CurrenciesExchangeComponent? GetResourcesDisposeBuilding(string currencyId, out int level)
    {
        var market = buildingsProvider.GetCurrenciesExchange();
        level = market?.BuildingView.BuildingView.Level ?? 0;
        return level > 0 ? market!.CurrenciesExchange : null;
    }

    public CollectedResource? GetNearestMiningResourceByType(string currencyId) => Hero is { } hero && hero.Exists()
        ? collectedResourceController.GetNearestMiningResourceByType(hero.Transform.Position, currencyId, hero)
        : null;

    public Transform? GetTargetBuildingArrowTransformRoot(string currencyId, out float yOffset)
    {
        var entity = GetProductionCurrenciesBuildings(currencyId)?.Entity;
        yOffset = 0;
        if (entity is null)
            return null;
        if ((FindMaterial(entity) ?? FindIngredient(entity, currencyId)) is { } material)
            return material;
        yOffset = entity.HasResourceRecipes ? entity.ResourceRecipes.Data.IndicatorYOffset : 0;
        return GetTargetPointIndicatorForProductionCurrencyBuilding(entity);
    }

    public Transform? GetTargetPointIndicatorForProductionCurrencyBuilding(GameEntity building)
    {
        if (building.HasProductionCurrency)
        {
            var production = building.ProductionCurrency.Data;
            return (production.CollectionZone?.CollectTriggerZone ?? production.ActivateUiTriggerZone)?.Transform
                ?? production.Transform;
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
        IReadOnlyList<CurrencyAmount> currencyAmounts) => offers.Add(entity, canvasBuild, currencyAmounts);

    public void UpdateShowMissingResources(GameEntity entity, CanvasBuild canvasBuild,
        IReadOnlyList<CurrencyAmount> currencyAmounts) => offers.Update(entity, currencyAmounts);

    public void CheckHideMissingResources(GameEntity entity, CanvasBuild canvasBuild) => offers.Remove(entity);

    public void CheckShowNotAvailableResources(GameEntity entity, CanvasBuild canvasBuild,
        IReadOnlyList<CurrencyAmount> currencyAmounts)
    {
        if (!gameData.showMissingResourceHint || canvasBuild.CollectionCanvasResourcesMarketInfo is not { } hints)
            return;
        canvasBuild.HideTween?.Kill();
        canvasBuild.HideTween = null;
        hints.Clear();
        foreach (var price in currencyAmounts)
        {
            if (currencyController.HasCurrency(price) || GetResourceTransformForCurrency(price.Id) is null)
                continue;
            var hint = hints.AddItem();
            hint.Icon.Picture = price.Currency?.Icon;
            var row = canvasBuild.Currencies.GetValueOrDefault(price.Id);
            hint.Button.Clicked.Subscribe(_ => search.Begin(price.Id, IsLacking)).EndWith(hint.Object);
            hint.IsNeeded = IsLacking;

            bool IsLacking() => row?.IsShort?.Invoke() == true;
        }
    }

    public void CheckHideNotAvailableResources(GameEntity entity, CanvasBuild canvasBuild)
    {
        if (canvasBuild.CollectionCanvasResourcesMarketInfo is not { } hints || hints.Count() == 0
            || canvasBuild.HideTween is not null)
            return;
        var hint = hints.GetItems()[0];
        if (!hint.Object.IsActiveInHierarchy || hint.Get<ZindleAnimator>() is not { } animator)
        {
            hints.Clear();
            return;
        }

        animator.Play(CanvasBuild.TriggerHide);
        canvasBuild.HideTween = Change.Wait(animator.GetClipDuration(CanvasBuild.TriggerHide), () =>
        {
            canvasBuild.HideTween = null;
            hints.Clear();
        }).EndWith(canvasBuild);
    }

    /// <summary>In the purse or on his back.</summary>
    private bool Has(CurrencyAmount price) => currencyController.GetAmount(price.Id)
        + charactersController.GetStackAmount(price.Currency!) >= price.Amount;

    /// <summary>The player's own, if there is enough on it to be worth the way.</summary>
    private Transform? GetPile(string currencyId) =>
        piles.FindMost(currencyId) is { Amount: >= Handful, Place: { } pile } ? pile : null;

    private bool Makes(GameEntity building, string currencyId) => building.HasResourceRecipes
        ? recipesService.GetAllOutResFromAvailable(building).Contains(currencyId)
        : building.ProductionCurrency.Data.HasCurrencyInDataByCurrentLevel(currencyId);

    /// <summary>An idle workshop has nothing to give: its material has to be brought first, or fetched.</summary>
    private Transform? FindMaterial(GameEntity building)
    {
        if (building is not { HasResourceConverter: true, HasProductionCurrency: true }
            || building.ProductionCurrency.Data.CollectionZone.StockZone is { IsEmpty: false }
            || WorkshopInput.FindLack(building) is not { } lack)
            return null;
        return Has(lack)
            ? building.ResourceConverter.Data.DropTriggerZone?.Transform
            : GetResourceTransformForCurrency(lack.Id);
    }

    /// <summary>The same for a kitchen that could begin to cook.</summary>
    private Transform? FindIngredient(GameEntity building, string currencyId) =>
        building.HasResourceRecipes && recipesService.GetActiveCraft(building) is null
        && recipesService.FindRecipe(building, currencyId) is { } recipe
        && recipesService.GetRecipeResourceDataById(recipe)!.InResources
            .FirstOrDefault(part => !currencyController.HasCurrency(part)) is { } lack
            ? GetResourceTransformForCurrency(lack.Id)
            : null;

    private Transform? GetMarket(string currencyId) => GetResourcesDisposeBuilding(currencyId, out var level) is { } market
        && gameData.GetDataBase<ResDisposeData>().AvailableForBuy(currencyId, level)
            ? market.triggerZone.Transform
            : null;
}
