using Game.Saves;
using Game.World;

namespace Game.Battle;

/// <summary>
/// Settles a battle on an island as soon as it is decided: whoever leaves the game while his men still cheer has won.
/// </summary>
public sealed class BattleEnd(BattleReward reward, ISceneController sceneController, IGameDataController gameDataController,
    IPlayerService playerService)
{
    /// <summary>The place in their order of the island that was fought for.</summary>
    public int Island { get; private set; }

    public void Settle(bool isWon)
    {
        Island = sceneController.CurrentLevelIndex;
        playerService.SpendBattleEnergyBattleCost();
        reward.Credit(isWon);
        if (isWon)
        {
            sceneController.SetCurrentLevelIndex(Island + 1);
            gameDataController.CurrentGameData.LastLevelIndex = Island + 1;
        }

        gameDataController.SaveAtOnce();
    }
}
