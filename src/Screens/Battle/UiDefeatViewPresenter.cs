/*
 * Opens the result window when a battle on an island is lost. It sets the heading and the advice
 * first, and leaves rewards and closing to the base class.
 */
using Game.Battle;
using Game.Units;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>Shown when all soldiers have died or the player has left the island early.</summary>
public sealed class UiDefeatViewPresenter(BattleResultServices services, IBattleController battleController,
    ICharactersController charactersController, ArmyAdvice armyAdvice)
    : UiBattleResultPresenterBase<UiDefeatView>(services)
{
    protected override bool IsVictoryView => false;

    public override void Initialize()
    {
        base.Initialize();
        // On other levels nothing is subscribed, so the window stays closed.
        if (Services.SceneController.IsTravelLevel)
            battleController.OnTravelLose.Subscribe(_ => OpenWithAdvice()).AddTo(Disposables);
    }

    private void OpenWithAdvice()
    {
        // The hero doesn't count. If he alone is left, it is a defeat; with one soldier still in
        // the ranks, it is a retreat.
        var hasRetreated = charactersController.Players.Any(static unit => unit is { IsMainPlayer: false, IsInRanks: true });
        _view.TextCaption.Value = Translate(hasRetreated ? "ui_retreat_caption" : "ui_defeat_caption");
        _view.TextAdvice.Value = hasRetreated ? Translate("ui_retreat_advice") : armyAdvice.Text;
        Open();
    }
}
