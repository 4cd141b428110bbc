using R3;

namespace Game.Battle;

/// <summary>Asks the player whether to begin the battle, or the journey.</summary>
public interface IUiBattleActivateViewPresenter
{
    Observable<Unit> OnTravelActivate { get; }

    Observable<Unit> OnBattleActivate { get; }

    /// <summary>The player has agreed, and the window is gone for a moment.</summary>
    bool HasActivate { get; set; }

    void Open(StartBattleTriggerZone startBattleTrigger, bool isTravel);

    void Close();

    /// <summary>Sends everybody into battle, without asking.</summary>
    void BattleActivateLogic();
}
