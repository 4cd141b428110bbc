/*
 * Prepares the assembly areas in which the soldiers of barracks line up, and keeps the visible
 * formation in step with the level of the building. Connect sets the starting state and subscribes
 * to the trigger and to the level. A level change then runs through SetFromLevel to
 * ShowSquadFormation, which picks one of the formations under the root and moves the soldiers into
 * it. The zone remembers the formation that was shown last, because its soldiers are found by it.
 */
using Game.Buildings;
using Game.Units;
using R3;

namespace Game.Battle;

/// <inheritdoc cref="IProduceZoneAddedReactiveSystem"/>
public sealed class ProduceZoneAddedReactiveSystem(GameContext gameContext, ICharactersController charactersController,
    IBuildingsProvider buildingsProvider) : ABuildingRoleSystem(gameContext, GameMatcher.ProduceZone),
    IProduceZoneAddedReactiveSystem
{
    private readonly Subject<GameEntity> _onInitZone = new();
    private readonly Subject<GameEntity> _onActivateZone = new();
    private readonly Subject<GameEntity> _onDeactivateZone = new();

    public Observable<GameEntity> OnInitZone => _onInitZone;

    public Observable<GameEntity> OnActivateZone => _onActivateZone;

    public Observable<GameEntity> OnDeactivateZone => _onDeactivateZone;

    /// <summary>
    /// Adds up the limits of the barracks that send their soldiers to this zone: two barracks with
    /// limits of 4 and 6 give 10. If none uses the zone, the result is 0.
    /// </summary>
    public int GetMaxUnitsCount(GameEntity entity)
    {
        using var _ = buildingsProvider.GetProductionsCharacter(out var entities);
        return entities.Select(static barracksEntity => barracksEntity.ProductionCharacter.Data)
            .Where(barracks => barracks.ProduceZone == entity.ProduceZone.Data)
            .Sum(static barracks => barracks.GetMaxUnits);
    }

    public void ShowSquadFormation(GameEntity entity)
    {
        var zone = entity.ProduceZone.Data;
        var formationObjects = zone.SquadFormationRoot.Children;
        // SetFromLevel has to activate the root before it calls this method, or nothing is shown.
        // The check for an empty root also protects Clamp, which throws if its upper limit is -1
        // and so below the lower one.
        if (!zone.SquadFormationRoot.IsActiveInHierarchy || formationObjects.Count == 0)
            return;

        // Level 1 shows index 0. With three formations, level 5 gives index 4, which is limited to
        // 2, so higher levels keep the last formation.
        var currentIndex = Math.Clamp(entity.Building.Level - 1, 0, formationObjects.Count - 1);
        for (var i = 0; i < formationObjects.Count; i++)
            formationObjects[i].Active = i == currentIndex;
        if (zone.GetSquadFormation() is not { } formation)
            return;

        formation.SetMaxCountIndicators(GetMaxUnitsCount(entity));
        // The first time there is no last formation, so the soldiers of the current one are placed
        // again. LastSquadFormation may only be overwritten afterwards, as AssignPositions finds
        // the soldiers by the old value.
        AssignPositions(formation, zone.LastSquadFormation ?? formation);
        zone.LastSquadFormation = formation;
    }

    protected override void Connect(GameEntity entity)
    {
        var zone = entity.ProduceZone.Data;
        var building = entity.Building;
        zone.TriggerZoneSpawn?.Get<MeshRenderer>()?.Enabled = false;
        DeactivateZone(entity);
        if (zone.TriggerZoneActivate is { } trigger)
        {
            trigger.OnActivate.Subscribe(_ => ActivateZone(entity)).EndWith(trigger);
            trigger.OnDeactivate.Subscribe(_ => DeactivateZone(entity)).EndWith(trigger);
        }

        building.OnLevelChange.Subscribe(_ => SetFromLevel(entity)).EndWith(building);
        SetFromLevel(entity);
        _onInitZone.OnNext(entity);
    }

    private void SetFromLevel(GameEntity entity)
    {
        var zone = entity.ProduceZone.Data;
        var isOpen = entity.Building.Level > 0;
        SceneObject?[] parts = [zone.TriggerZoneActivate?.Object, zone.TriggerZoneSpawn?.Object, zone.SquadFormationRoot];
        // The root is activated here first, since ShowSquadFormation returns early while it is
        // inactive in the hierarchy.
        foreach (var part in parts)
            part?.Active = isOpen;
        if (isOpen)
            ShowSquadFormation(entity);
    }

    private void ActivateZone(GameEntity entity)
    {
        entity.ProduceZone.Data.VirtualCamera?.Object.Active = true;
        _onActivateZone.OnNext(entity);
    }

    private void DeactivateZone(GameEntity entity)
    {
        entity.ProduceZone.Data.CameraDelay?.Kill();
        entity.ProduceZone.Data.VirtualCamera?.Object.Active = false;
        _onDeactivateZone.OnNext(entity);
    }

    /// <summary>
    /// Gives the soldiers of the previous formation a position in the new one. This is also needed if the formation stays
    /// the same, since all of its positions were replaced.
    /// </summary>
    private void AssignPositions(SquadFormation formation, SquadFormation lastFormation)
    {
        foreach (var unit in charactersController.Players)
        {
            if (unit == charactersController.PlayerMain || unit.SquadFormation != lastFormation)
                continue;

            unit.SetSquadFormation(formation);
            formation.SetIndicator(unit);
        }

        charactersController.ReAssignPlayerPosition(formation);
    }
}
