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

    /// <summary>Starts the use of a ballista, wherever the hero is. Does nothing after the battle.</summary>
    void ActivateAnyBallista();

    /// <summary>
    /// Reports to analytics that the ballista is offered for an advertisement, if its use isn't free and the player has no
    /// ticket.
    /// </summary>
    void CheckShowSendCustomCtr(GameEntity entity);

    /// <summary>Called at the end of the battle. After that, the ballistas can't be used any more.</summary>
    void DeactivateTriggerZones();
}
