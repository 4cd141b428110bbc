using Game.World;
using R3;

namespace Game.Buildings;

/// <summary>Buildings with a trigger zone that opens a window. The zone is visible once the building is built.</summary>
public interface IWindowZoneSystem
{
    /// <summary>Raised with the building when the hero has entered its zone.</summary>
    Observable<GameEntity> OnActivateZone { get; }

    /// <summary>Raised with the building when the hero has left its zone.</summary>
    Observable<GameEntity> OnDeactivateZone { get; }
}

/// <inheritdoc cref="IWindowZoneSystem"/>
public abstract class AWindowZoneSystem(GameContext gameContext, Matcher<GameEntity> role)
    : ABuildingRoleSystem(gameContext, role), IWindowZoneSystem
{
    private readonly Subject<GameEntity> _onActivateZone = new();
    private readonly Subject<GameEntity> _onDeactivateZone = new();

    public Observable<GameEntity> OnActivateZone => _onActivateZone;

    public Observable<GameEntity> OnDeactivateZone => _onDeactivateZone;

    protected abstract TriggerZone? GetZone(GameEntity entity);

    /// <summary>Whether the building's zone can be used.</summary>
    protected virtual bool IsOpen(GameEntity entity) => entity.Building.Level > 0;

    /// <summary>
    /// Called when the building was built or upgraded. Not called for levels that are restored from the saved game.
    /// </summary>
    protected virtual void SaveLevel(int level)
    {
    }

    protected override void Connect(GameEntity entity)
    {
        var building = entity.Building;
        building.OnLevelUp.Subscribe(SaveLevel).EndWith(building);
        if (GetZone(entity) is not { } zone)
            return;

        zone.RequireExit = true;
        zone.OnActivate.Subscribe(_ => _onActivateZone.OnNext(entity)).EndWith(zone);
        zone.OnDeactivate.Subscribe(_ => _onDeactivateZone.OnNext(entity)).EndWith(zone);
        building.OnLevelChange.Subscribe(_ => zone.Show(IsOpen(entity))).EndWith(building);
        zone.Show(IsOpen(entity));

        // A hidden zone doesn't report that the hero leaves it.
        zone.OnShow.Where(static isShown => !isShown).Subscribe(_ => _onDeactivateZone.OnNext(entity)).EndWith(zone);
    }
}
