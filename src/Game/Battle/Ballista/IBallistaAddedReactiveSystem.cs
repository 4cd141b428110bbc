using R3;

namespace Game.Battle;

/// <summary>The ballista that the player aims himself.</summary>
public interface IBallistaAddedReactiveSystem
{
    bool IsInAttackProcess { get; }

    Observable<GameEntity> OnAttackStart { get; }

    /// <summary>One stands on the island.</summary>
    Observable<GameEntity> OnBallistaActivateOnMap { get; }

    Observable<GameEntity> OnAttackComplete { get; }

    /// <summary>It can be used again.</summary>
    bool CheckCooldown(GameEntity entity, out TimeSpan leftTime);

    void ActivateAnyBallista();

    void CheckShowSendCustomCtr(GameEntity entity);

    void DeactivateTriggerZones();
}
