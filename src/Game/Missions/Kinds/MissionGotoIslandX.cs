using Game.App;
using Game.Saves;
using Game.Tables;
using R3;

namespace Game.Missions;

/// <summary>A mission to free islands up to the one with this number, starting from 1.</summary>
[Kind(MissionTypes.GotoIslandX, ReferenceKind.Number)]
public sealed class MissionGotoIslandX(ISceneController sceneController, IGameDataController gameDataController,
    ShipToIslands shipToIslands) : CountingMission
{
    // The steps "1/2" beside the caption "Free island 2" would read like half an island.
    public override bool HasSteps => false;

    // The progress is the number of freed islands.
    public override void SetProgress(float progress)
    {
    }

    protected override void Begin()
    {
        sceneController.OnChangeCurrentLevelIndex.Subscribe(_ => CheckComplete()).AddTo(Disposable);
        CreateIndicator(shipToIslands.Find());
        CheckComplete();
    }

    private void CheckComplete()
    {
        // After the last island, the first one is next again, but the player has already freed all of them.
        Count = Math.Max(sceneController.CurrentLevelIndex, gameDataController.CurrentGameData.GetFreedIslands());
        Report();
    }
}
