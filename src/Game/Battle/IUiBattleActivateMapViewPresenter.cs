using Game.Ui;
using R3;

namespace Game.Battle;

/// <summary>The journey to the next island.</summary>
public interface IUiBattleActivateMapViewPresenter
{
    /// <summary>The ships have set sail.</summary>
    Observable<Unit> OnBattleActivateMap { get; }

    Observable<UiPresenter> OnShow { get; }

    Observable<UiPresenter> OnHide { get; }

    /// <summary>After a battle.</summary>
    /// <param name="complete">Takes the player home, unless he sails on.</param>
    void ShowMapExpandBorder(int levelIndex, bool isWin, Action? complete);

    bool IsShow();
}
