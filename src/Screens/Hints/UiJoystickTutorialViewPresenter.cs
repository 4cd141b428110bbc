/*
 * Teaches a control with a short text that disappears at the first real input. The walking help
 * starts by itself when a level has been prepared, provided the scene data from SetSceneData marks
 * a tutorial scene; the aiming help is requested through ActivateScreenHelp. Both go through
 * ShowHelp, which shares one text and one input check per frame.
 */
using Game.Guide;
using Game.Saves;
using Game.Ui;
using Game.Units;
using Game.World;

namespace Game.UiViews;

/// <inheritdoc cref="IUiJoystickTutorialViewPresenter"/>
public sealed class UiJoystickTutorialViewPresenter(IInputProvider inputProvider,
    IGameDataController gameDataController)
    : UiPresenter<UiJoystickTutorialView>, IUiJoystickTutorialViewPresenter, ISceneDataLoad
{
    /// <summary>
    /// Compared with a squared length, so it corresponds to a vector length of 0.00001.
    /// </summary>
    private const float MinInputSquared = 1e-10f;

    private SceneLoadedDto? _sceneData;
    private TimedCall? _inputCheck;

    public override void Initialize()
    {
        base.Initialize();
        Hide();
        Disposables.Add(_signalBus.Subscribe<SignalLevelPrepareComplete>(LevelPrepareComplete));
    }

    public void SetSceneData(SceneLoadedDto sceneData) => _sceneData = sceneData;

    public void ActivateScreenHelp(Action? complete) => ShowHelp("hint_aim", complete);

    private void ShowHelp(string key, Action? complete)
    {
        _view.Text.Value = Translate(key);

        // Not shown as a window: it has no sound, and windows open in front of it.
        Show();
        _view.FadeIn(_view.Body, _view.FadeGroup);
        // A help that is still waiting is replaced, and its callback is then not called.
        _inputCheck?.Kill();
        _inputCheck = _view.Loop.Timers.EveryFrame(() =>
        {
            if (inputProvider.InputVector.LengthSquared() < MinInputSquared)
                return;

            // Stopped before the callback, so that a callback which starts another help doesn't
            // have its new check killed.
            _inputCheck?.Kill();
            Hide();
            complete?.Invoke();
        }).EndWith(_view);
    }

    private void LevelPrepareComplete()
    {
        // After the first mission, the player knows how to walk.
        if (_sceneData?.LevelSceneConfig is { IsTutorialScene: true }
            && gameDataController.CurrentGameData.MissionIndex == 0)
        {
            ShowHelp("hint_walk", complete: null);
        }
    }
}
