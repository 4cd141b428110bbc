using Game.Goods;
using Game.Saves;
using Game.World;

namespace Game.Battle;

/// <summary>
/// Saves the result of a battle on an island as soon as it is decided. Players who quit while the soldiers are still
/// cheering keep the victory.
/// </summary>
public sealed class BattleEnd(BattleReward reward, ISceneController sceneController, IGameDataController gameDataController,
    IPlayerService playerService, GoodsInTransit underway, GameLoop loop)
{
    /// <summary>Index of the island that was fought for.</summary>
    public int Island { get; private set; }

    public void SaveResult(bool isWon)
    {
        Island = sceneController.CurrentLevelIndex;
        playerService.SpendBattleEnergyBattleCost();
        reward.Credit(isWon);
        if (isWon)
        {
            sceneController.SetCurrentLevelIndex(Island + 1);
            gameDataController.CurrentGameData.LastLevelIndex = Island + 1;
        }
        else
            RemoveLootOnGround();

        gameDataController.SaveThisFrame();
    }

    /// <summary>Removes the records, too. Otherwise, the loot of a lost island would be added to the balance at home.</summary>
    private void RemoveLootOnGround()
    {
        foreach (var item in loop.Stage.FindAll<LootAnimation>().Where(static item => item.IsForHero))
        {
            underway.RemoveRecord(item.CurrencyAmount!);
            item.DestroyProcess();
        }
    }
}
