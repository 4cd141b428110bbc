using Game.Goods;
using Game.Guide;
using Game.Harvest;
using Game.Saves;
using Game.Tables;
using Game.Units;
using Game.Workshops;
using R3;

namespace Game.Missions;

/// <summary>Earn or gather so much of a currency, wherever it comes from.</summary>
[Kind(MissionTypes.GetXResOfTypeY, To.Number, To.Currency)]
public class MissionGetXResOfTypeY(SignalBus signalBus, ICharactersController charactersController,
    ICollectedResourceController collectedResourceController, IGameDataController gameDataController,
    IResourceTargetProvider resourceTargetProvider) : CurrencyMission
{
    public const string REGULAR_COINS_ID = GameData.REGULAR_COINS;

    [Inject]
    private readonly IRecipesService _recipes = null!;

    [Inject]
    private readonly IProductionCurrencyExecuteSystem _production = null!;

    /// <summary>The nearest building that makes it.</summary>
    private GameEntity? Maker => resourceTargetProvider.GetProductionCurrenciesBuildings(MissionData.ParamY)?.Entity;

    private GameEntity? Workshop => Maker is { HasResourceConverter: true } workshop ? workshop : null;

    /// <summary>Says that only new ones count, if he could think otherwise.</summary>
    public override string Wording => CurrencyController.GetAmount(MissionData.ParamY) > 0 ? "more" : "";

    public override bool CanShowWay => ShowsWay ? base.CanShowWay : FindSource(out _) is not null;

    /// <summary>
    /// Whoever asks for the way to a task of the day is shown what is nearest now. From a workshop that has nothing to work
    /// with it leads to its material, and with that to the mark that takes it.
    /// </summary>
    public override Tween? FlyToTarget(Action? complete) =>
        FlyToTarget(FindMaterial() ?? (ShowsWay ? Indicator : FindSource(out _)), complete);

    public override void CountLastBattle()
    {
        var won = gameDataController.CurrentGameData.LastRewardCurrenciesInBattleForMissions;
        if (won.Count == 0)
            return;
        var amount = won.GetValueOrDefault(MissionData.ParamY);
        won.Clear();
        signalBus.Fire<SignalSaveGame>();
        Add(amount);
    }

    protected override void Watch()
    {
        if (Maker is { HasResourceRecipes: true } kitchen && _recipes.FindRecipe(kitchen, MissionData.ParamY) is { } recipe)
            KeepGoods([.. _recipes.GetRecipeResourceDataById(recipe)!.InResources]);
        CurrencyController.OnCurrencyAdd.Merge(charactersController.OnStack).Subscribe(Take).AddTo(Disposable);
        Observable.Merge(CurrencyController.OnCurrencyChange.AsUnitObservable(), charactersController.OnStack.AsUnitObservable(),
            collectedResourceController.OnRepair.AsUnitObservable(), _production.OnProduceStart.AsUnitObservable())
            .Subscribe(_ => Point()).AddTo(Disposable);
        Point();
    }

    /// <summary>Where the nearest of it is to be had; null ends the mission.</summary>
    protected virtual Transform? FindSource(out float yOffset)
    {
        yOffset = 0;
        if (MissionData.ParamY == REGULAR_COINS_ID
            && resourceTargetProvider.GetResourceTransformForCurrency(REGULAR_COINS_ID) is { } coins)
            return coins;
        return resourceTargetProvider.GetNearestMiningResourceByType(MissionData.ParamY)?.Transform
            ?? resourceTargetProvider.GetTargetBuildingArrowTransformRoot(MissionData.ParamY, out yOffset);
    }

    protected virtual void EndWithoutSource() => CompleteWithSkipped();

    private void Point()
    {
        if (IsComplete || !ShowsWay)
            return;
        if (Workshop is { } workshop)
        {
            if (FindLoad(workshop) is { } load)
                ShowLack([load]);
            else
                HideResources();
            KeepGoods(WorkshopInput.FindLack(workshop, Required - Count), workshop.ResourceConverter.Data.DropTriggerZone);
        }

        if (FindSource(out var yOffset) is { } source)
            CreateIndicator(source, yOffset);
        else
            EndWithoutSource();
    }

    private Transform? FindMaterial()
    {
        if (Workshop is not { } workshop || FindLoad(workshop) is not { } load)
            return null;
        return CurrencyController.HasCurrency(load)
            ? workshop.ResourceConverter.Data.DropTriggerZone?.Transform
            : resourceTargetProvider.GetResourceTransformForCurrency(load.Id);
    }

    /// <summary>What sets an idle workshop to work.</summary>
    private CurrencyAmount? FindLoad(GameEntity workshop) => WorkshopInput.IsIdle(workshop)
        && WorkshopInput.FindLack(workshop, Required - Count).FirstOrDefault() is { Currency: { } material } lack
            ? LoadOf(material, lack.Amount) : null;
}
