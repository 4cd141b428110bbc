using Engine.Composition;
using Engine.Scenes;
using Game.Buildings;
using Game.Goods;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Missions;

/// <summary>
/// Reach a level. Building brings experience, so the cheapest thing to build is shown, and what it still costs: most of
/// what is cheap earns money for the rest.
/// </summary>
[Kind(MissionTypes.GetLevelX, To.Number)]
public sealed class MissionGetLevelX(SignalBus signalBus, IPlayerService playerService,
    ICharactersController charactersController, IBuildingsProvider buildingsProvider, NextLevelGift gift,
    IBuildTriggerZoneAddedReactiveSystem buildZones, IUpgradeTriggerZoneAddedReactiveSystem upgradeZones) : CountingMission
{
    private GameEntity? _next;
    private bool _isNew;

    // The level itself is the progress.
    public override void SetProgress(float progress)
    {
    }

    protected override void Begin()
    {
        Count = playerService.Player.Level.CurrentValue;
        playerService.OnLevelUp.Subscribe(level =>
        {
            Count = level;
            Report();
        }).AddTo(Disposable);
        signalBus.Subscribe<SignalBuildingBuild>(Choose).AddTo(Disposable);
        signalBus.Subscribe<SignalBuildingLevelUp>(Choose).AddTo(Disposable);
        buildZones.OnStartTimer.Merge(upgradeZones.OnStartTimer).Subscribe(_ => TryChoose()).AddTo(Disposable);
        Observable.Merge(buildZones.OnUpdateSpendProcess, upgradeZones.OnUpdateSpendProcess,
            PurseChanges).Subscribe(_ => ShowPrices()).AddTo(Disposable);
        Report();
        Choose();
    }

    private void Choose()
    {
        if (!TryChoose())
            gift.Give();
    }

    /// <returns>False if there is nothing to build.</returns>
    private bool TryChoose()
    {
        if (IsComplete || charactersController.PlayerMain is not { } hero || !hero.Exists())
            return true;
        HideResources();
        _next = buildingsProvider.GetBuildingsThatBringXp().MinBy(building =>
            GetPrice(building, IsNew(building)).FirstOrDefault(static price => price.Id == GameData.REGULAR_COINS)?.Amount ?? 0);
        if (_next is not { } next)
            return false;
        _isNew = IsNew(next);
        ShowPrices();
        return true;
    }

    private void ShowPrices()
    {
        if (IsComplete || _next is not { } next)
            return;
        var building = next.BuildingView.BuildingView;
        ResourcesPicture = (_isNew ? null : building.BuildingData.PictureOfLevel(building.Level + 1))
            ?? building.BuildingData.Icon;
        var prices = GetPrice(next, _isNew);
        var zone = _isNew
            ? next.HasBuildTrigger ? next.BuildTrigger.Data.BuildTriggerZone : null
            : next.HasUpgradeTrigger ? next.UpgradeTrigger.Data.UpgradeTriggerZone : null;
        CreateIndicator(zone?.Transform ?? building.Transform, prices);
        ShowResources(prices, zone);
    }

    private static bool IsNew(GameEntity building) => building.BuildingView.BuildingView.Level == 0;

    private IReadOnlyList<CurrencyAmount> GetPrice(GameEntity building, bool isNew) => isNew
        ? buildZones.GetCurrencyAmountsLeftToComplete(building)
        : upgradeZones.GetCurrencyAmountsLeftToComplete(building);
}
