using Game.Guide;
using Game.Saves;
using Game.Tables;
using Game.Units;
using Game.Workshops;
using R3;

namespace Game.Missions;

/// <summary>A mission to get an amount of a currency from any source.</summary>
[Kind(MissionTypes.GetXResOfTypeY, ReferenceKind.Number, ReferenceKind.Currency)]
public class MissionGetXResOfTypeY(
    SignalBus signalBus,
    ICharactersController charactersController,
    ICollectedResourceController collectedResources,
    IGameDataController gameDataController,
    IResourceTargetProvider resourceTargetProvider) : CurrencyMission
{
    public const string REGULAR_COINS_ID = GameData.REGULAR_COINS;

    [Inject]
    private readonly GoodsSearch _goodsSearch = null!;

    [Inject]
    private readonly IRecipesService _recipesService = null!;

    [Inject]
    private readonly IProductionCurrencyExecuteSystem _production = null!;

    /// <summary>The nearest building that produces the currency.</summary>
    private GameEntity? Producer => resourceTargetProvider.GetProductionCurrenciesBuildings(MissionData.ParamY)?.Entity;

    private GameEntity? Workshop => Producer is { HasResourceConverter: true } workshop ? workshop : null;

    /// <summary>Selects the caption with "more" if the player has some already, as only new ones count.</summary>
    public override string CaptionSuffix => CurrencyController.GetAmount(MissionData.ParamY) > 0 ? "more" : "";

    public override bool CanShowTarget => HasArrow ? base.CanShowTarget : FindSource(out _) is not null;

    /// <summary>
    /// Shows the nearest source for daily missions, which have no arrow. If an idle workshop or kitchen needs material, shows
    /// where to get it or, if the player has it, where to deliver it.
    /// </summary>
    public override Tween? FlyToTarget(Action? complete) =>
        FlyToTarget(FindMaterialTarget() ?? (HasArrow ? Indicator : FindSource(out _)), complete);

    public override void CountLastBattle()
    {
        var receivedAmounts = gameDataController.CurrentGameData.LastRewardCurrenciesInBattleForMissions;
        if (receivedAmounts.Count == 0)
            return;

        var amount = receivedAmounts.GetValueOrDefault(MissionData.ParamY);
        receivedAmounts.Clear();
        signalBus.Fire<SignalSaveGame>();
        AddToCount(amount);
    }

    protected override void Watch()
    {
        if (Producer is { HasResourceRecipes: true } kitchen
            && _recipesService.FindRecipe(kitchen, MissionData.ParamY) is { } recipe)
        {
            ReserveGoods([.. _recipesService.GetRecipeResourceDataById(recipe)!.InResources]);
        }

        CurrencyController.OnCurrencyAdd.Merge(charactersController.OnStack).Subscribe(CountCurrency).AddTo(Disposable);
        Observable.Merge(
            CurrencyController.OnCurrencyChange.AsUnitObservable(),
            charactersController.OnStack.AsUnitObservable(),
            collectedResources.OnRepair.AsUnitObservable(),
            _production.OnProduceStart.AsUnitObservable())
            .Subscribe(_ => TryCreateIndicatorOrSetNewRoot()).AddTo(Disposable);

        if (HasArrow)
            Workshop?.Building.Loop.Timers.Every(PileCheckSeconds, UpdateArrow).AddTo(Disposable);
        TryCreateIndicatorOrSetNewRoot();
    }

    /// <summary>Returns the nearest source of the currency. If there is none, the mission ends.</summary>
    protected virtual Transform? FindSource(out float yOffset)
    {
        yOffset = 0;
        if (MissionData.ParamY == REGULAR_COINS_ID && _goodsSearch.Find(REGULAR_COINS_ID) is { } coinSource)
            return coinSource;

        return resourceTargetProvider.GetNearestMiningResourceByType(MissionData.ParamY)?.Transform
            ?? resourceTargetProvider.GetTargetBuildingArrowTransformRoot(MissionData.ParamY, out yOffset);
    }

    protected virtual void EndWithoutSource() => CompleteWithSkipped();

    private void TryCreateIndicatorOrSetNewRoot()
    {
        if (IsComplete || !HasArrow)
            return;

        if (Workshop is { } workshop)
        {
            if (FindMissingMaterial(workshop) is { } material)
                ShowMissingGoods([material]);
            else
                HideResources();

            ReserveGoods(WorkshopInput.GetMissingMaterial(workshop, Required - Count),
                workshop.ResourceConverter.Data.DropTriggerZone);
        }

        UpdateArrow();
    }

    private void UpdateArrow()
    {
        if (FindSource(out var yOffset) is { } source)
            CreateIndicator(FindMaterialTarget() ?? source, yOffset);
        else
            EndWithoutSource();
    }

    /// <summary>Returns where the player gets what a kitchen lacks, or his next step to a product of a workshop.</summary>
    private Transform? FindMaterialTarget()
    {
        if (Producer is { HasResourceRecipes: true } kitchen)
            return FindMissingIngredient(kitchen) is { } ingredient ? _goodsSearch.Find(ingredient.Id) : null;

        return Workshop is null ? null : FindNextStep(new CurrencyAmount(Currency, Required - Count));
    }

    /// <summary>Returns an ingredient that the player has too little of, or null. A kitchen that is cooking needs none.</summary>
    private CurrencyAmount? FindMissingIngredient(GameEntity kitchen)
    {
        if (_recipesService.GetActiveCraft(kitchen) is not null)
            return null;
        if (_recipesService.FindRecipe(kitchen, MissionData.ParamY) is not { } recipe)
            return null;

        return _recipesService.GetRecipeResourceDataById(recipe)!.InResources
            .Find(ingredient => !CurrencyController.HasCurrency(ingredient));
    }

    /// <summary>Returns the material that an idle workshop needs, or null.</summary>
    private CurrencyAmount? FindMissingMaterial(GameEntity workshop)
    {
        if (!WorkshopInput.IsIdle(workshop))
            return null;

        var missing = WorkshopInput.GetMissingMaterial(workshop, Required - Count).FirstOrDefault();
        return missing is { Currency: { } material } ? new(material, GoodsSearch.GetLoad(missing.Amount)) : null;
    }
}
