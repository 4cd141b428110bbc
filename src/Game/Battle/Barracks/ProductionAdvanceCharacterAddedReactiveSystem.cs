using Game.Buildings;
using Game.World;
using R3;

namespace Game.Battle;

/// <summary>
/// Shows the squad that belongs to the level of a barracks. It has a separate one for each level.
/// </summary>
public sealed class ProductionAdvanceCharacterAddedReactiveSystem(GameContext gameContext, Container container,
    SoldierTraining soldierTraining) : ABuildingRoleSystem(gameContext, GameMatcher.ProductionAdvancedCharacter),
    IProductionAdvanceCharacterAddedReactiveSystem
{
    public void HideSquadFormations(GameEntity entity)
    {
        foreach (var squad in entity.ProductionAdvancedCharacter.Data.ProductionAdvanceCharacterData)
            squad.SquadFormation.Object.Active = false;
    }

    protected override void Connect(GameEntity entity)
    {
        foreach (var squad in entity.ProductionAdvancedCharacter.Data.ProductionAdvanceCharacterData)
            container.Inject(squad.SquadFormation);

        // The camps of recruits on islands have a system of their own.
        if (entity.HasHireRecruits)
            return;

        var building = entity.Building;
        building.OnLevelChange.Subscribe(_ => CheckShow(entity)).EndWith(building);
        building.OnLevelUp.Subscribe(level => OnLevelUp(entity, level)).EndWith(building);

        // The zone can appear some time after the building was unlocked, as it waits for the camera.
        if (FindBuildZone(entity) is { } zone)
            zone.OnShow.Subscribe(_ => ShowBlockedFormationState(entity)).EndWith(zone);
        HideSquadFormations(entity);
        CheckShow(entity);
    }

    private static void ShowBlockedFormationState(GameEntity entity)
    {
        if (entity.ProductionAdvancedCharacter.Data.LockFormationSceneObject is not { } lockedFormation)
            return;

        var canBeBuilt = FindBuildZone(entity) is { Object.IsActiveInHierarchy: true };
        lockedFormation.Active = canBeBuilt || entity.Building.Level > 0;
        lockedFormation.GetInChildren<CanvasTriggerZone>(withInactive: true)?.LockSceneObject?.Active = canBeBuilt;
    }

    private static TriggerZone? FindBuildZone(GameEntity entity) =>
        entity.HasBuildTrigger ? entity.BuildTrigger.Data.BuildTriggerZone : null;

    private void CheckShow(GameEntity entity)
    {
        ShowBlockedFormationState(entity);
        if (entity.Building.Level == 0)
            return;

        HideSquadFormations(entity);
        if (entity.ProductionAdvancedCharacter.Data.GetCurrentProductionAdvancedCharacterData is not { } squad)
        {
            var building = entity.Building;
            Log.Error("ProductionAdvanceCharacterAddedReactiveSystem ShowCurrentSquadFormation error SquadFormation is null "
                + $"{building.Object.Name}; building level {building.Level}");
            return;
        }

        squad.SquadFormation.Object.Active = true;
        squad.SquadFormation.SetMaxCountIndicators(squad.MaxUnits);
    }

    /// <summary>Replaces the squad of the previous level with that of the new one, which is trained without waiting.</summary>
    private void OnLevelUp(GameEntity entity, int level)
    {
        if (level <= 1)
            return;

        var barracks = entity.ProductionAdvancedCharacter.Data;
        var squads = barracks.ProductionAdvanceCharacterData;
        var previousSquad = squads[Math.Min(level - 2, squads.Count - 1)];
        var newSquad = squads[Math.Min(level - 1, squads.Count - 1)];

        // Levels without a squad of their own use the previous one.
        if (previousSquad == newSquad)
            return;

        soldierTraining.SendHome(previousSquad.SquadFormation);
        barracks.ProduceNow();
    }
}
