using Game.Buildings;
using Game.Goods;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Missions;

/// <summary>
/// A mission to reach a player level. Buildings give experience, so the arrow points to the nearest one that can be built or
/// upgraded.
/// </summary>
[Kind(MissionTypes.GetLevelX, ReferenceKind.Number)]
public sealed class MissionGetLevelX(SignalBus signalBus, IPlayerService playerService,
    ICharactersController charactersController, IBuildingsProvider buildingsProvider, NextLevelGift gift,
    IBuildTriggerZoneAddedReactiveSystem buildZones, IUpgradeTriggerZoneAddedReactiveSystem upgradeZones) : CountingMission
{
    /// <summary>Returns what is still to be paid at the target of the arrow.</summary>
    private Func<IReadOnlyList<CurrencyAmount>>? _price;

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
        buildZones.OnUpdateSpendProcess.Merge(upgradeZones.OnUpdateSpendProcess).Subscribe(_ => ShowPrice()).AddTo(Disposable);
        Report();
        TrySetTargetBuilding();
    }

    private void TrySetTargetBuilding()
    {
        if (IsComplete || charactersController.PlayerMain is not { } hero || !hero.Exists())
            return;
        if (buildingsProvider.GetNearestBuildOrUpgradeBuilding(hero.Transform.Position, out var isNew) is not { } next)
        {
            gift.Give();
            return;
        }

        var zone = isNew
            ? next.HasBuildTrigger ? next.BuildTrigger.Data.BuildTriggerZone : null
            : next.HasUpgradeTrigger ? next.UpgradeTrigger.Data.UpgradeTriggerZone : null;
        CreateIndicator(zone?.Transform ?? next.BuildingView.BuildingView.Transform);
        HideResources();
        _price = zone is null ? null
            : () => isNew ? buildZones.GetCurrencyAmountsLeftToComplete(next) : upgradeZones.GetCurrencyAmountsLeftToComplete(next);
        ShowPrice();
    }

    /// <summary>Shows the price on the card, where the player can look up the source of each currency.</summary>
    private void ShowPrice()
    {
        if (_price is not null)
            ShowLack(_price());
    }
}
