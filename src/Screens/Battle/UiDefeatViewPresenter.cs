using Game.Battle;
using Game.Units;
using R3;

namespace Game.UiViews;

/// <summary>Shown when all soldiers have died or the player has left the island early.</summary>
public sealed class UiDefeatViewPresenter(BattleResultServices services, IBattleController battleController,
    ICharactersController charactersController)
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
        var end = charactersController.Players.Any(static unit => unit is { IsMainPlayer: false, IsInRanks: true }) ? "retreat" : "defeat";
        (_view.TextCaption.Value, _view.TextAdvice.Value) = (Translate($"ui_{end}_caption"), Translate($"ui_{end}_advice"));
        Open();
    }
}
