using System.Globalization;
using Engine.Composition;
using Engine.Scenes;
using Game.Buildings;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.World;
using R3;

namespace Game.Missions;

/// <summary>
/// Reach a level. Building brings experience, so the nearest thing to build is named and shown, and what it still costs.
/// </summary>
[Kind(MissionTypes.GetLevelX, To.Number)]
public sealed class MissionGetLevelX(SignalBus signalBus, IPlayerService playerService,
    ICharactersController charactersController, IBuildingsProvider buildingsProvider, NextLevelGift gift,
    IBuildTriggerZoneAddedReactiveSystem buildZones, IUpgradeTriggerZoneAddedReactiveSystem upgradeZones,
    ILocalizationProvider localization) : CountingMission
{
    private GameEntity? _next;
    private bool _isNew;

    public override string GetCaption() => IsComplete || _next?.BuildingView.BuildingView is not { } building
        ? base.GetCaption()
        : Fill("mission_level_by", Required, Fill(_isNew ? "mission_build" : "mission_upgrade",
            building.GetCaptionLocalize(building.Level + 1)));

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
        signalBus.Subscribe<SignalBuildingBuild>(TrySetTargetBuilding).AddTo(Disposable);
        signalBus.Subscribe<SignalBuildingLevelUp>(TrySetTargetBuilding).AddTo(Disposable);
        Observable.Merge(buildZones.OnUpdateSpendProcess, upgradeZones.OnUpdateSpendProcess, PurseChanges)
            .Subscribe(_ => ShowPrices()).AddTo(Disposable);
        Report();
        TrySetTargetBuilding();
    }

    private string Fill(string key, params ReadOnlySpan<object?> values) =>
        string.Format(CultureInfo.InvariantCulture, localization.Get(key), values);

    private void TrySetTargetBuilding()
    {
        if (IsComplete || charactersController.PlayerMain is not { } hero || !hero.Exists())
            return;
        HideResources();
        _next = buildingsProvider.GetNearestBuildOrUpgradeBuilding(hero.Transform.Position, out _isNew);
        if (_next is not { } next)
        {
            gift.Give();
            return;
        }

        var zone = ZoneOf(next);
        CreateIndicator(zone?.Transform ?? next.BuildingView.BuildingView.Transform);
        UpdateProgress();
        ShowPrices();
    }

    private void ShowPrices()
    {
        if (IsComplete || _next is not { } next)
            return;
        var building = next.BuildingView.BuildingView;
        ResourcesPicture = (_isNew ? null : building.BuildingData.PictureOfLevel(building.Level + 1))
            ?? building.BuildingData.Icon;
        ShowResources(_isNew
            ? buildZones.GetCurrencyAmountsLeftToComplete(next)
            : upgradeZones.GetCurrencyAmountsLeftToComplete(next), ZoneOf(next));
    }

    private TriggerZone? ZoneOf(GameEntity building) => _isNew
        ? building.HasBuildTrigger ? building.BuildTrigger.Data.BuildTriggerZone : null
        : building.HasUpgradeTrigger ? building.UpgradeTrigger.Data.UpgradeTriggerZone : null;
}
