/*
 * Presents a building on a card, with the rest of the interface hidden and fog drawn in behind it.
 * Open queues the presentation; when it runs, it stores the close action, calls the show action,
 * disables the other canvases and fills in the texts. Close undoes this and calls the close action
 * last. UpdateFog runs in every frame apart from both and takes its direction from the close
 * action: fading in while there is one, fading out once it is null.
 */
using Game.Buildings;
using Game.Ui;
using Game.World;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiBuildingAccentViewPresenter"/>
public sealed class UiBuildingAccentViewPresenter(IUiCanvasProvider uiCanvasProvider,
    IDynamicCanvasProvider dynamicCanvasProvider, LevelImprovements levelImprovements, PresentationQueue presentationQueue)
    : UiWindowPresenter<UiBuildingAccentView>, IUiBuildingAccentViewPresenter, ISceneDataLoad
{
    /// <summary>Seconds in which the fog fades out. It has to be gone when the camera has returned.</summary>
    private const float FadeOutSeconds = 0.5f;

    private SceneLoadedDto? _sceneData;
    private Canvas[] _hiddenCanvases = [];
    private Action? _closeAction;
    private (float Start, float End) _originalFog;

    /// <summary>Current strength of the fog, from 0 to 1.</summary>
    private float _fogStrength;

    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonCloseBack, Close);
        _view.Loop.Timers.EveryFrame(UpdateFog).AddTo(Disposables);
    }

    public void SetSceneData(SceneLoadedDto sceneData) => _sceneData = sceneData;

    /// <summary>
    /// The whole body, including the show action, runs when the queue calls it, so callers
    /// shouldn't rely on the card being visible once Open returns.
    /// </summary>
    public void Open(GameEntity entity, Action show, Action close) => presentationQueue.Add(Presentation.Card, () =>
    {
        _closeAction = close;
        show();
        HideOthers();
        ShowWithAnimation();
        ShowTitle(entity);
        ShowAdditionalInfo(entity);
    });

    private void ShowTitle(GameEntity entity)
    {
        var building = entity.Building;
        _view.TextCaption.Value = building.GetCaptionLocalize();
        _view.TextLevel.Value = $"{building.Level}";
    }

    private void ShowAdditionalInfo(GameEntity entity)
    {
        _view.TextCaptionUpgradeTitle.Value = entity.Building.GetDescriptionLocalize();
        _view.CollectionUiItemBuildingUpgradeView.Clear();
        foreach (var gain in levelImprovements.GetCardImprovements(entity))
        {
            var row = _view.CollectionUiItemBuildingUpgradeView.AddItem();
            row.TextCaptionUpgradeTitle.Value = Translate(gain.Caption);
            row.TextValueBefore.Value = gain.Before;
            row.TextValueAfter.Value = gain.After;
        }
    }

    private void Close()
    {
        // A canvas may have been destroyed while the card was shown.
        foreach (var canvas in _hiddenCanvases.Where(static canvas => canvas.Exists()))
            canvas.Enabled = true;
        _hiddenCanvases = [];
        HideWithAnimation();
        var close = _closeAction!;
        // Cleared before the call, because the action might open the next card, whose own close
        // action would otherwise be erased here.
        _closeAction = null;
        close();
    }

    /// <summary>Hides all other canvases while the card is shown.</summary>
    private void HideOthers()
    {
        var worldCanvases = _sceneData?.CanvasWorldSpace ?? [];
        var otherCanvases = worldCanvases.Append(uiCanvasProvider.Canvas).Append(dynamicCanvasProvider.Canvas);
        // Remembers just the canvases that were enabled, so that Close doesn't switch on one that
        // was already off.
        _hiddenCanvases = [.. otherCanvases.Where(static canvas => canvas.Exists() && canvas.Enabled)];
        foreach (var canvas in _hiddenCanvases)
            canvas.Enabled = false;
    }

    /// <summary>
    /// Fades the fog that hides the background of the building. It is set in every frame, since the time of day sets the fog
    /// as well.
    /// </summary>
    private void UpdateFog()
    {
        // With no card and no fog left, the fog values are left to the time of day.
        if (_closeAction is null && _fogStrength == 0)
            return;

        var daylight = _view.Loop.Module<Daylight>();
        // The original is read just while no fog is applied. If a card opens during the fade-out,
        // the values are already blended and the earlier original stays in use.
        if (_fogStrength == 0)
            _originalFog = (daylight.FogStart, daylight.FogEnd);

        // The strength rises by 0.5 per second and falls by 2 per second, so a frame of 0.1
        // seconds adds 0.05 or takes away 0.2.
        var changePerSecond = _closeAction is null ? -1 / FadeOutSeconds : 1 / UiBuildingAccentView.FogEnableDuration;
        var step = _view.Loop.Clock.UnscaledDelta * changePerSecond;
        _fogStrength = Math.Clamp(_fogStrength + step, 0, 1);
        // At strength 0 this writes back the original, so the last step of the fade-out restores
        // it. With an original start of 100 and a card value of 25, half strength gives 62.5.
        daylight.FogStart = float.Lerp(_originalFog.Start, _view.FogStart, _fogStrength);
        daylight.FogEnd = float.Lerp(_originalFog.End, _view.FogEnd, _fogStrength);
    }
}
