using Engine.Composition;
using Game.Saves;
using Game.Units;
using Game.World;

namespace Game.Battle;

/// <summary>
/// Settles a battle on an island before the player reads its result: he may read as long as he likes, or leave the game
/// without pressing anything.
/// </summary>
public sealed class BattleEnd(IPlayerService playerService, IBattleController battleController,
    IProgressBattleController progress, ICharactersController charactersController, BattleReward reward,
    ISceneController sceneController, IGameDataController gameDataController, SignalBus signalBus)
{
    /// <inheritdoc cref="BattleReward.Credit"/>
    public void Settle(string favourite)
    {
        playerService.SpendBattleEnergyBattleCost();
        battleController.SaveCompleteLevelStarsCount();
        progress.StopCollectResource();
        // The battle goes on, but without him: its result is counted.
        charactersController.PlayerMain?.SetCanBeAttacked(false);
        charactersController.PlayerMain?.SetCanBattle(false);
        reward.Credit(favourite);
        if (battleController.IsBattleWinInTravel)
        {
            var next = sceneController.CurrentLevelIndex + 1;
            sceneController.SetCurrentLevelIndex(next);
            gameDataController.CurrentGameData.LastLevelIndex = next;
        }

        signalBus.Fire<SignalSaveGame>();
    }
}
