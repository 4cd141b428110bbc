using Game.App;
using Game.Battle;
using Game.Ui;
using Game.Units;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>The buttons that return from an island and quit the game.</summary>
public sealed class SettingsExits(
    Lazy<IBattleController> battleController,
    ICharactersController charactersController,
    IProgressBattleController progressBattleController,
    ISceneController sceneController,
    IModalWindowController modalWindowController,
    ILocalizationProvider localizationProvider,
    GameLoop loop)
{
    /// <summary>Whether the player is on an island whose battle isn't decided yet. Leaving then costs something.</summary>
    private bool IsBattleOpen => sceneController.IsTravelLevel && !battleController.Value.IsBattleComplete;

    /// <summary>
    /// Whether leaving counts as a defeat. A fight also counts if the player hasn't officially started the battle.
    /// </summary>
    private bool IsDefeatWhenLeaving => charactersController.HasBattleBegun || progressBattleController.GetCurrentProgress() > 0;

    /// <param name="close">Closes the settings.</param>
    public void Begin(UiSettingsView view, Action close)
    {
        view.ButtonQuit.Clicked.Subscribe(_ =>
        {
            if (IsBattleOpen)
                Ask(IsDefeatWhenLeaving ? "ui_settings_quit_loses" : "ui_settings_quit_free", loop.Quit);
            else
                loop.Quit();
        }).EndWith(view);
        view.ButtonRetreat.Clicked.Subscribe(_ =>
            Ask(IsDefeatWhenLeaving ? "ui_settings_retreat_loses" : "ui_settings_retreat_free", () =>
            {
                close();
                Retreat();
            })).EndWith(view);
    }

    public void Show(UiSettingsView view) => view.ButtonRetreat.Object.Active = IsBattleOpen;

    /// <summary>Tells the player what he loses, and asks whether he really wants to leave.</summary>
    private void Ask(string questionKey, Action leave) =>
        modalWindowController.UiNotificationOkCancel(localizationProvider.Get(questionKey), leave);

    private void Retreat()
    {
        if (IsDefeatWhenLeaving)
            battleController.Value.Retreat();
        else
            sceneController.LoadGameLevel();
    }
}
