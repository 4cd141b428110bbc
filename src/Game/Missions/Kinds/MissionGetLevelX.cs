using Game.Buildings;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Missions;

/// <summary>
/// A mission to reach a player level. Buildings give experience, so the arrow leads to the nearest one that can be built or
/// upgraded, or to the source of what is missing for it.
/// </summary>
[Kind(MissionTypes.GetLevelX, ReferenceKind.Number)]
public sealed class MissionGetLevelX(
    SignalBus signalBus,
    IPlayerService playerService,
    ICharactersController charactersController,
    IBuildingsProvider buildingsProvider,
    NextLevelGift nextLevelGift,
    GameLoop loop,
    IBuildTriggerZoneAddedReactiveSystem buildZones,
    IUpgradeTriggerZoneAddedReactiveSystem upgradeZones) : CountingMission
{
    /// <summary>The building that the player should pay next, and the zone where he pays it.</summary>
    private (BuildingView Building, TriggerZone? Zone)? _target;

    /// <summary>Returns what the player still has to pay for the target building.</summary>
    private Func<IReadOnlyList<CurrencyAmount>> _getPrice = static () => [];

    /// <summary>The zone where the target building is paid, or null once everything is paid.</summary>
    private TriggerZone? OpenZone => _target?.Zone is { Object.IsActiveInHierarchy: true } zone ? zone : null;

    private Transform? Site => OpenZone?.Transform ?? _target?.Building.Transform;

    /// <summary>Returns the caption with the name of the building, so that the player knows what the price is for.</summary>
    public override string GetCaption() => _target is not { Building: var building } || IsComplete
        ? base.GetCaption()
        : $"{base.GetCaption()}:\n{building.GetCaptionLocalize(building.Level + 1)}";

    /// <summary>Shows the building, even while the arrow leads to the goods for it.</summary>
    public override Tween? FlyToTarget(Action? complete) => FlyToTarget(Site, complete);

    // The progress is the player's level.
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

        signalBus.Subscribe<SignalBuildingBuild>(TrySetTargetBuilding).AddTo(Disposable);
        signalBus.Subscribe<SignalBuildingLevelUp>(TrySetTargetBuilding).AddTo(Disposable);
        Observable.Merge(buildZones.OnUpdateSpendProcess, upgradeZones.OnUpdateSpendProcess, CurrencyChanges)
            .Subscribe(_ => ShowPrice()).AddTo(Disposable);
        loop.Timers.Every(PileCheckSeconds, UpdateArrow).AddTo(Disposable);

        Report();
        TrySetTargetBuilding();
    }

    private void TrySetTargetBuilding()
    {
        if (IsComplete || charactersController.PlayerMain is not { } hero || !hero.Exists())
            return;

        if (buildingsProvider.GetNearestBuildOrUpgradeBuilding(hero.Transform.Position, out var isNew) is not { } entity)
        {
            nextLevelGift.Give();
            return;
        }

        if (isNew)
        {
            _target = (entity.Building, GetBuildZone(entity));
            _getPrice = () => buildZones.GetCurrencyAmountsLeftToComplete(entity);
        }
        else
        {
            _target = (entity.Building, GetUpgradeZone(entity));
            _getPrice = () => upgradeZones.GetCurrencyAmountsLeftToComplete(entity);
        }

        HideResources();
        ShowPrice();
    }

    private static TriggerZone? GetBuildZone(GameEntity building) =>
        building.HasBuildTrigger ? building.BuildTrigger.Data.BuildTriggerZone : null;

    private static TriggerZone? GetUpgradeZone(GameEntity building) =>
        building.HasUpgradeTrigger ? building.UpgradeTrigger.Data.UpgradeTriggerZone : null;

    private void ShowPrice()
    {
        if (OpenZone is { } zone)
            ShowResources(_getPrice(), zone);
        UpdateArrow();
    }

    private void UpdateArrow()
    {
        if (Site is { } site)
            PointToPayment(OpenZone is null ? [] : _getPrice(), site);
    }
}
