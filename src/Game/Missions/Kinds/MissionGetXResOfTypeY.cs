using Engine.Composition;
using Engine.Scenes;
using Engine.Tweens;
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

    private DateTime _cooked;

    [Inject]
    private readonly IRecipesService _recipes = null!;

    /// <summary>The nearest building that makes it.</summary>
    private GameEntity? Maker => resourceTargetProvider.GetProductionCurrenciesBuildings(MissionData.ParamY)?.Entity;

    /// <summary>Says that only new ones count, if he could think otherwise.</summary>
    public override string Wording => CurrencyController.GetAmount(MissionData.ParamY) > 0 ? "more" : "";

    public override bool CanShowWay => ShowsWay ? base.CanShowWay : FindSource(out _) is not null;

    /// <summary>Whoever asks for the way to a task of the day is shown what is nearest now.</summary>
    public override Tween? FlyToTarget(Action? complete) =>
        ShowsWay ? base.FlyToTarget(complete) : FlyToTarget(FindSource(out _), complete);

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
        if (Maker is { HasResourceRecipes: true } kitchen && FindRecipe(kitchen) is { } recipe)
            KeepGoods([.. _recipes.GetRecipeResourceDataById(recipe)!.InResources]);
        CurrencyController.OnCurrencyAdd.Merge(charactersController.OnStack).Subscribe(Take).AddTo(Disposable);
        Observable.Merge(CurrencyController.OnCurrencyChange.AsUnitObservable(), charactersController.OnStack.AsUnitObservable(),
            collectedResourceController.OnRepair.AsUnitObservable(), _recipes.OnSpeedUp.AsUnitObservable())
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
        var maker = Maker;
        if (maker is { HasResourceConverter: true })
            KeepGoods(WorkshopInput.FindLack(maker, Required - Count), maker.ResourceConverter.Data.DropTriggerZone);
        ShowCooking(maker);
        if (FindSource(out var yOffset) is { } source)
            CreateIndicator(source, yOffset);
        else
            EndWithoutSource();
    }

    /// <summary>Until it is done the player can see to something else.</summary>
    private void ShowCooking(GameEntity? kitchen)
    {
        if (kitchen is { HasResourceRecipes: true } && FindRecipe(kitchen) is { } recipe
            && _recipes.HasActiveTimer(kitchen, recipe, out var left, out var total, out var end)
            && end != _cooked && (left > 0 || _cooked != default))
            StartTimer(_cooked = end, total);
    }

    private string? FindRecipe(GameEntity kitchen) => _recipes.FindRecipe(kitchen, MissionData.ParamY);
}
