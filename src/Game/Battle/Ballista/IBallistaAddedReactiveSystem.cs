using R3;

namespace Game.Battle;

/// <summary>Controls the ballistas, which the player aims and fires.</summary>
public interface IBallistaAddedReactiveSystem
{
    bool IsInAttackProcess { get; }

    Observable<GameEntity> OnAttackStart { get; }

    /// <summary>Raised for each ballista that can be used on the island.</summary>
    Observable<GameEntity> OnBallistaActivateOnMap { get; }

    Observable<GameEntity> OnAttackComplete { get; }

    /// <summary>Whether the cooldown is over.</summary>
    bool CheckCooldown(GameEntity entity, out TimeSpan leftTime);

    /// <summary>Does nothing after the battle.</summary>
    void ActivateAnyBallista();

    void CheckShowSendCustomCtr(GameEntity entity);

    void DeactivateTriggerZones();
}
