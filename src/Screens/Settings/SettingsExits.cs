using Game.Battle;
using Game.Ui;
using Game.Units;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>The ways out: home from an island, and out of the game.</summary>
public sealed class SettingsExits(Lazy<IBattleController> battle, ICharactersController characters, IProgressBattleController progress,
    ISceneController sceneController, IModalWindowController modalWindows, ILocalizationProvider localization, GameLoop loop)
{
    /// <summary>Who has felled somebody without calling to arms has fought, too.</summary>
    private bool HasFought => characters.HasBattleBegun || progress.GetCurrentProgress() > 0;

    /// <param name="close">Closes the settings.</param>
    public void Begin(UiSettingsView view, Action close)
    {
        view.ButtonQuit.Clicked.Subscribe(_ => loop.Quit()).EndWith(view);
        view.ButtonRetreat.Clicked.Subscribe(_ => modalWindows.UiNotificationOkCancel(
            localization.Get(HasFought ? "ui_settings_retreat_loses" : "ui_settings_retreat_free"), () =>
            {
                close();
                Retreat();
            })).EndWith(view);
    }

    public void Show(UiSettingsView view) => view.ButtonRetreat.Object.Active =
        sceneController.IsTravelLevel && !battle.Value.IsBattleComplete;

    private void Retreat()
    {
        if (HasFought)
            battle.Value.Retreat();
        else
            sceneController.LoadGameLevel();
    }
}
