using Game.Buildings;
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
    /// <summary>Returns the name of the building under the arrow.</summary>
    private Func<string>? _target;

    /// <summary>Shows what is still to be paid there.</summary>
    private Action? _showPrice;

    /// <summary>Names the building, so that the player knows what the price is for.</summary>
    public override string GetCaption() =>
        _target is null || IsComplete ? base.GetCaption() : $"{base.GetCaption()}:\n{_target()}";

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
        buildZones.OnUpdateSpendProcess.Merge(upgradeZones.OnUpdateSpendProcess).Subscribe(_ => _showPrice?.Invoke())
            .AddTo(Disposable);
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
        var building = next.BuildingView.BuildingView;
        CreateIndicator(zone?.Transform ?? building.Transform);
        HideResources();
        _target = () => building.GetCaptionLocalize(building.Level + 1);
        _showPrice = zone is null ? null : () => ShowResources(isNew ? buildZones.GetCurrencyAmountsLeftToComplete(next)
            : upgradeZones.GetCurrencyAmountsLeftToComplete(next), zone);
        _showPrice?.Invoke();
    }
}
