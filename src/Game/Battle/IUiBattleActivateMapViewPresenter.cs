using Game.Ui;
using R3;

namespace Game.Battle;

/// <summary>The map on which the player starts the journey to the next island.</summary>
public interface IUiBattleActivateMapViewPresenter
{
    /// <summary>Raised when the journey has started.</summary>
    Observable<Unit> OnBattleActivateMap { get; }

    Observable<UiPresenter> OnShow { get; }

    Observable<UiPresenter> OnHide { get; }

    /// <summary>Shows the map after a battle.</summary>
    /// <param name="complete">Called to return home, unless the player continues to the next island.</param>
    void ShowMapExpandBorder(int levelIndex, bool isWin, Action? complete);

    bool IsShow();
}
