/*
 * Runs the final celebration as a chain of timed scenes. Open fills in the totals and starts the
 * first scene. Show announces each scene by signal, brings up its text after a delay and sets the
 * timer that leads to ShowNextScene. A click leads there too, so both ways share _scene and the
 * single timer. The last scene waits for Close, which calls back the opener once the window is
 * hidden.
 */
using Game.Buildings;
using Game.Missions;
using Game.Saves;
using Game.Ui;

namespace Game.UiViews;

/// <inheritdoc cref="IUiCelebrationViewPresenter"/>
public sealed class UiCelebrationViewPresenter(IGameDataController gameDataController, IBuildingsProvider buildingsProvider)
    : UiWindowPresenter<UiCelebrationView>, IUiCelebrationViewPresenter
{
    private const int SecondsPerHour = 3600;

    /// <summary>A castle is only freed with all stars.</summary>
    private const int StarsPerCastle = 3;

    /// <summary>Seconds from the start of a scene until its text appears.</summary>
    private const float TextDelay = 1;

    private ECelebrationScene _scene;
    private TimedCall? _nextSceneTimer;
    private Action? _complete;

    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonNext, ShowNextScene);
        On(_view.ButtonClose, Close);
    }

    public void Open(Action complete)
    {
        _complete = complete;
        ShowNumbers();
        ShowWithAnimation();
        Show(ECelebrationScene.Holm);
    }

    private void ShowNumbers()
    {
        var savedGame = gameDataController.CurrentGameData;
        var castles = savedGame.GetFreedIslands();
        _view.Castles.Value = $"{castles}";
        _view.Stars.Value = $"{castles * StarsPerCastle}";
        using (buildingsProvider.GetAllBuildings(out var allBuildings))
            _view.Buildings.Value = $"{allBuildings.Count(static building => building.Building.Level > 0)}";

        // Less than an hour counts as one, so 1800 seconds give 1. A negative time means unknown
        // and hides the row.
        _view.Hours.Value = Translate("feast_hours", Math.Max(1, savedGame.PlayedSeconds / SecondsPerHour));
        _view.RootHours.Active = savedGame.PlayedSeconds >= 0;
    }

    private void Show(ECelebrationScene scene)
    {
        _scene = scene;
        _signalBus.Fire(new SignalCelebration(scene));
        _view.Words.Value = "";
        _view.Title.Value = "";
        _view.ButtonClose.Object.Active = false;

        // After a click, the old timer would otherwise still run and cut the new scene short.
        _nextSceneTimer?.Kill();
        _nextSceneTimer = After(TextDelay, () =>
        {
            var name = $"{scene}".ToLowerInvariant();
            _view.Title.Value = Translate($"feast_{name}_title");
            _view.Words.Value = Translate($"feast_{name}_words");
            // Seconds counts from the start of the scene: for Holm, 9 - 1 leaves 8 seconds with
            // text.
            _nextSceneTimer = After(UiCelebrationView.Seconds[scene] - TextDelay, ShowNextScene);
        });
    }

    private void ShowNextScene()
    {
        // Relies on consecutive enum values that end with Castle. There, a click before the text
        // appears does nothing.
        if (_scene < ECelebrationScene.Castle)
            Show(_scene + 1);
        else if (_view.Title.Value.Length > 0)
            _view.ButtonClose.Object.Active = true;
    }

    private void Close()
    {
        _nextSceneTimer?.Kill();
        _signalBus.Fire(new SignalCelebration(null));
        HideWithAnimation(() =>
        {
            _complete?.Invoke();
            _complete = null;
        });
    }
}
