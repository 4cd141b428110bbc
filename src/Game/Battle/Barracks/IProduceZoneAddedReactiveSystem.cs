using R3;

namespace Game.Battle;

/// <summary>The gathering grounds before the barracks that train one soldier at a time.</summary>
public interface IProduceZoneAddedReactiveSystem
{
    Observable<GameEntity> OnInitZone { get; }

    /// <summary>The hero looks at the squad.</summary>
    Observable<GameEntity> OnActivateZone { get; }

    Observable<GameEntity> OnDeactivateZone { get; }

    /// <summary>Of all barracks that send their soldiers here.</summary>
    int GetMaxUnitsCount(GameEntity entity);

    /// <summary>Lays out as many places as there may be soldiers. Those who are here keep one.</summary>
    void ShowSquadFormation(GameEntity entity);
}
