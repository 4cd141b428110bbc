using Game.Tables;
using Game.World;
using R3;

namespace Game.Missions;

/// <summary>Free islands until this one is the next.</summary>
[Kind(MissionTypes.GotoIslandX, To.Number)]
public sealed class MissionGotoIslandX(ISceneController sceneController, ShipToIslands ship) : CountingMission
{
    // The islands themselves are the progress.
    public override void SetProgress(float progress)
    {
    }

    protected override void Begin()
    {
        sceneController.OnChangeCurrentLevelIndex.Subscribe(_ => Check()).AddTo(Disposable);
        CreateIndicator(ship.Find());
        Check();
    }

    private void Check()
    {
        Count = sceneController.CurrentLevelIndex;
        Report();
    }
}
