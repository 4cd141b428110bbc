using Game.Buildings;
using Game.World;
using R3;

namespace Game.Battle;

/// <inheritdoc/>
/// <remarks>A barracks has a separate squad for each level. Only the current one is visible.</remarks>
public sealed class ProductionAdvanceCharacterAddedReactiveSystem(GameContext context, Container container,
    SoldierTraining training) : ABuildingRoleSystem(context, GameMatcher.ProductionAdvancedCharacter),
    IProductionAdvanceCharacterAddedReactiveSystem
{
    public void HideSquadFormations(GameEntity entity)
    {
        foreach (var row in entity.ProductionAdvancedCharacter.Data.ProductionAdvanceCharacterData)
            row.SquadFormation.Object.Active = false;
    }

    protected override void Connect(GameEntity entity)
    {
        foreach (var row in entity.ProductionAdvancedCharacter.Data.ProductionAdvanceCharacterData)
            container.Inject(row.SquadFormation);
        if (entity.HasHireRecruits)
            return;

        var building = entity.BuildingView.BuildingView;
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
        if (entity.ProductionAdvancedCharacter.Data.LockFormationSceneObject is not { } parade)
            return;

        var canBeBuilt = FindBuildZone(entity) is { Object.IsActiveInHierarchy: true };
        parade.Active = canBeBuilt || entity.BuildingView.BuildingView.Level > 0;
        parade.GetInChildren<CanvasTriggerZone>(withInactive: true)?.LockSceneObject?.Active = canBeBuilt;
    }

    private static TriggerZone? FindBuildZone(GameEntity entity) =>
        entity.HasBuildTrigger ? entity.BuildTrigger.Data.BuildTriggerZone : null;

    private void CheckShow(GameEntity entity)
    {
        ShowBlockedFormationState(entity);
        if (entity.BuildingView.BuildingView.Level == 0)
            return;

        HideSquadFormations(entity);
        if (entity.ProductionAdvancedCharacter.Data.GetCurrentProductionAdvancedCharacterData is not { } row)
        {
            var building = entity.BuildingView.BuildingView;
            Log.Error("ProductionAdvanceCharacterAddedReactiveSystem ShowCurrentSquadFormation error SquadFormation is null "
                + $"{building.Object.Name}; building level {building.Level}");
            return;
        }

        row.SquadFormation.Object.Active = true;
        row.SquadFormation.SetMaxCountIndicators(row.MaxUnits);
    }

    /// <summary>Replaces the squad of the previous level with that of the new one, which is trained without waiting.</summary>
    private void OnLevelUp(GameEntity entity, int level)
    {
        if (level <= 1)
            return;

        var barracks = entity.ProductionAdvancedCharacter.Data;
        var rows = barracks.ProductionAdvanceCharacterData;
        var before = rows[Math.Min(level - 2, rows.Count - 1)];
        var now = rows[Math.Min(level - 1, rows.Count - 1)];

        // Levels without a squad of their own use the previous one.
        if (before == now)
            return;

        training.SendHome(before.SquadFormation);
        barracks.ProduceNow();
    }
}
