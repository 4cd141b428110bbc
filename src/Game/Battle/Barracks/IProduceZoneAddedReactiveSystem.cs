using R3;

namespace Game.Battle;

/// <summary>Controls the assembly areas in front of barracks that train single soldiers.</summary>
public interface IProduceZoneAddedReactiveSystem
{
    Observable<GameEntity> OnInitZone { get; }

    /// <summary>Raised when the hero enters an assembly area to look at the squad.</summary>
    Observable<GameEntity> OnActivateZone { get; }

    Observable<GameEntity> OnDeactivateZone { get; }

    /// <summary>Returns the maximum number of soldiers in total, of all barracks that send them to this area.</summary>
    int GetMaxUnitsCount(GameEntity entity);

    /// <summary>
    /// Adjusts the formation to the current level and number of soldiers. Soldiers who are already there get new positions.
    /// </summary>
    void ShowSquadFormation(GameEntity entity);
}
