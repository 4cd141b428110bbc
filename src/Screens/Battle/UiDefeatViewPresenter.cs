using Game.Battle;
using Game.Units;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>Shown when all soldiers have died or the player has left the island early.</summary>
public sealed class UiDefeatViewPresenter(BattleResultServices services, IBattleController battleController,
    ICharactersController charactersController, ArmyAdvice advice)
    : UiBattleResultPresenterBase<UiDefeatView>(services)
{
    protected override bool IsVictoryView => false;

    public override void Initialize()
    {
        base.Initialize();
        if (Services.SceneController.IsTravelLevel)
            battleController.OnTravelLose.Subscribe(_ => OpenWithAdvice()).AddTo(Disposables);
    }

    private void OpenWithAdvice()
    {
        (_view.TextCaption.Value, _view.TextAdvice.Value) =
            charactersController.Players.Any(static unit => unit is { IsMainPlayer: false, IsInRanks: true })
                ? (Translate("ui_retreat_caption"), Translate("ui_retreat_advice"))
                : (Translate("ui_defeat_caption"), advice.Text);
        Open();
    }
}
