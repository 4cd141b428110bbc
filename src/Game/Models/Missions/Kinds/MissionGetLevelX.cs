/*
 * Takes the player's level as its count and points an indicator at the nearest building to build
 * or upgrade. Begin reads the level, then follows level-ups. Point runs again after each building
 * or upgrade, since another building may then be the nearest.
 */
using Engine.Composition;
using Engine.Scenes;
using Game.Controllers.Characters;
using Game.Providers;
using Game.Services.Players;
using Game.Settings.Reading;
using Game.Signals;
using R3;

namespace Game.Models.Missions.Kinds;

/// <summary>Reach a level. Building brings experience, so the next thing to build is shown.</summary>
[Kind(MissionTypes.GetLevelX, To.Number)]
public sealed class MissionGetLevelX(SignalBus signalBus, IPlayerService playerService,
    ICharactersController charactersController, IBuildingsProvider buildingsProvider, NextLevelGift gift) : CountingMission
{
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
        signalBus.Subscribe<SignalBuildingBuild>(Point).AddTo(Disposable);
        signalBus.Subscribe<SignalBuildingLevelUp>(Point).AddTo(Disposable);
        Report();
        Point();
    }

    private void Point()
    {
        // Begin reports before it points, so a goal already reached gets no indicator. Without a
        // living hero there is no position to measure from.
        if (IsComplete || charactersController.PlayerMain is not { } hero || !hero.Exists())
            return;
        if (buildingsProvider.GetNearestBuildOrUpgradeBuilding(hero.Transform.Position, out var isLastBuild) is not { } next)
        {
            gift.Give();
            return;
        }

        // The flag chooses between build zone and upgrade zone; a building without the matching
        // trigger is pointed at itself.
        var zone = isLastBuild
            ? next.HasBuildTrigger ? next.BuildTrigger.Data.BuildTriggerZone : null
            : next.HasUpgradeTrigger ? next.UpgradeTrigger.Data.UpgradeTriggerZone : null;
        CreateIndicator(zone?.Transform ?? next.BuildingView.BuildingView.Transform);
    }
}
