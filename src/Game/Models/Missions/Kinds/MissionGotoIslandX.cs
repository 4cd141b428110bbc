using Game.Settings.Reading;
using ProjectContext;
using R3;

namespace Game.Models.Missions.Kinds;

/// <summary>Free islands until this one is the next.</summary>
[Kind(MissionTypes.GotoIslandX, To.Number)]
public sealed class MissionGotoIslandX(ISceneController sceneController, Harbour harbour) : CountingMission
{
    // The islands themselves are the progress.
    public override void SetProgress(float progress)
    {
    }

    protected override void Begin()
    {
        sceneController.OnChangeCurrentLevelIndex.Subscribe(_ => Check()).AddTo(Disposable);
        CreateIndicator(harbour.Find());
        Check();
    }

    private void Check()
    {
        Count = sceneController.CurrentLevelIndex;
        Report();
    }
}
