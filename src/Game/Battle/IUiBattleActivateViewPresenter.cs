using R3;

namespace Game.Battle;

/// <summary>Window that asks the player whether to start the battle or the journey.</summary>
public interface IUiBattleActivateViewPresenter
{
    Observable<Unit> OnTravelActivate { get; }

    Observable<Unit> OnBattleActivate { get; }

    /// <summary>Whether the player has just started a battle or journey. It is reset soon afterwards.</summary>
    bool HasActivate { get; set; }

    void Open(StartBattleTriggerZone startBattleTrigger, bool isTravel);

    void Close();

    /// <summary>Starts the battle without asking.</summary>
    void BattleActivateLogic();
}
