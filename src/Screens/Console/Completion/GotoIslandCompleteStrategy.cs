/*
 * Raises the current level index by one and records it in the game data.
 */
using Game.App;
using Game.Missions;
using Game.Saves;

namespace Game.UiViews.Console.Completion;

public sealed class GotoIslandCompleteStrategy(ISceneController sceneController,
    IGameDataController gameDataController) : AMissionCompleteStrategy
{
    public override string MissionType => MissionTypes.GotoIslandX;

    protected override void OnComplete(MissionData mission)
    {
        sceneController.SetCurrentLevelIndex(sceneController.CurrentLevelIndex + 1);
        // Reads the index back from the controller, so it has to follow the call above.
        gameDataController.CurrentGameData.LastLevelIndex = sceneController.CurrentLevelIndex;
    }
}
