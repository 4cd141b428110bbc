using Game.App;
using Game.Saves;
using Game.World;

namespace Game.Battle;

/// <summary>
/// Saves the result of a battle on an island as soon as it is decided. Players who quit while the soldiers are still
/// cheering keep the victory.
/// </summary>
public sealed class BattleEnd(BattleReward battleReward, ISceneController sceneController,
    IGameDataController gameDataController, IPlayerService playerService)
{
    /// <summary>Index of the island that was fought for.</summary>
    public int IslandIndex { get; private set; }

    public void SaveResult(bool isWon)
    {
        IslandIndex = sceneController.CurrentLevelIndex;
        playerService.SpendBattleEnergyBattleCost();
        battleReward.Give(isWon);
        if (isWon)
        {
            sceneController.SetCurrentLevelIndex(IslandIndex + 1);
            gameDataController.CurrentGameData.LastLevelIndex = IslandIndex + 1;
        }

        gameDataController.SaveThisFrame();
    }
}
