using Game.App;
using Game.Battle;
using Game.Ui;
using Game.Units;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>The buttons that return from an island and quit the game.</summary>
public sealed class SettingsExits(Lazy<IBattleController> battle, ICharactersController characters, IProgressBattleController progress,
    ISceneController sceneController, IModalWindowController modalWindows, ILocalizationProvider localization, GameLoop loop)
{
    /// <summary>
    /// Whether leaving counts as a defeat. A fight also counts if the player hasn't officially started the battle.
    /// </summary>
    private bool IsDefeatWhenLeaving => characters.HasBattleBegun || progress.GetCurrentProgress() > 0;

    private bool IsBattleUndecided => sceneController.IsTravelLevel && !battle.Value.IsBattleComplete;

    /// <param name="close">Closes the settings.</param>
    public void Begin(UiSettingsView view, Action close)
    {
        view.ButtonQuit.Clicked.Subscribe(_ => Quit()).EndWith(view);
        view.ButtonRetreat.Clicked.Subscribe(_ => modalWindows.UiNotificationOkCancel(
            localization.Get(IsDefeatWhenLeaving ? "ui_settings_retreat_loses" : "ui_settings_retreat_free"), () =>
            {
                close();
                Retreat();
            })).EndWith(view);
    }

    public void Show(UiSettingsView view) => view.ButtonRetreat.Object.Active = IsBattleUndecided;

    private void Quit()
    {
        if (IsBattleUndecided)
            modalWindows.UiNotificationOkCancel(localization.Get("ui_settings_quit_loses"), loop.Quit);
        else
            loop.Quit();
    }

    private void Retreat()
    {
        if (IsDefeatWhenLeaving)
            battle.Value.Retreat();
        else
            sceneController.LoadGameLevel();
    }
}
