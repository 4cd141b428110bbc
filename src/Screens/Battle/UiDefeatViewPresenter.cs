using Game.Battle;
using R3;

namespace Game.UiViews;

/// <summary>The hero has fallen, and nobody came back in time.</summary>
public sealed class UiDefeatViewPresenter(BattleResultServices services, IBattleController battleController)
    : UiBattleResultPresenterBase<UiDefeatView>(services)
{
    protected override bool IsVictoryView => false;

    public override void Initialize()
    {
        base.Initialize();
        if (Services.SceneController.IsTravelLevel)
            battleController.OnTravelLose.Subscribe(_ => Open()).AddTo(Disposables);
    }
}
