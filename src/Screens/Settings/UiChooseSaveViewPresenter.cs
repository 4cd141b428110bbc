/*
 * Lets the player choose between two saved games at home. Open stores one handler for each game
 * and fills both items; a click runs the matching handler and then hides the window.
 */
using System.Globalization;
using Game.App;
using Game.Online;
using Game.Saves;
using Game.Ui;

namespace Game.UiViews;

/// <inheritdoc cref="IUiChooseSaveViewPresenter"/>
public sealed class UiChooseSaveViewPresenter(ISceneController sceneController)
    : UiWindowPresenter<UiChooseSaveView>, IUiChooseSaveViewPresenter
{
    private Action? _handlerCurrent;
    private Action? _handlerAlternative;

    public override void Initialize()
    {
        base.Initialize();
        if (sceneController.IsTravelLevel)
            return;

        // The lambda reads the field at the click, because Open sets the handlers only after the
        // buttons are connected.
        On(_view.ChooseSaveCurrent.ButtonChoose, () => Choose(_handlerCurrent));
        On(_view.ChooseSaveAlternative.ButtonChoose, () => Choose(_handlerAlternative));
    }

    public void Open(GameDataVo dataCurrent, GameDataVo dataAlternative, Action handlerCurrent,
        Action handlerAlternative)
    {
        _handlerCurrent = handlerCurrent;
        _handlerAlternative = handlerAlternative;
        Fill(_view.ChooseSaveCurrent, dataCurrent);
        Fill(_view.ChooseSaveAlternative, dataAlternative);
        ShowWithAnimation();
    }

    private void Fill(UiChooseSaveItem item, GameDataVo savedGame)
    {
        // MissionIndex starts at zero, so index 0 is shown as mission 1.
        item.TextLevel.Value = $"{Translate("ui_chooseSave_mission")} {savedGame.MissionIndex + 1}";
        item.TextDate.Value = savedGame.UtcTime.ToString("dd.MM.yyyy", CultureInfo.InvariantCulture);

        // Both games may be from the same day. The 24-hour format is unambiguous.
        item.TextTime.Value = savedGame.UtcTime.ToString("HH:mm", CultureInfo.InvariantCulture);
    }

    private void Choose(Action? handler)
    {
        // The handler runs first, so the window starts to hide only after it has returned.
        handler?.Invoke();
        HideWithAnimation();
    }
}
