using Game.Buildings;
using Game.Ui;
using Game.World;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiBuildingAccentViewPresenter"/>
public sealed class UiBuildingAccentViewPresenter(IUiCanvasProvider screens, IDynamicCanvasProvider signs,
    LevelImprovements gains, PresentationQueue presentations)
    : UiWindowPresenter<UiBuildingAccentView>, IUiBuildingAccentViewPresenter, ISceneDataLoad
{
    /// <summary>Seconds in which the fog fades out. It has to be gone when the camera has returned.</summary>
    private const float FadeOut = 0.5f;

    private SceneLoadedDto? _sceneData;
    private Canvas[] _hiddenCanvases = [];
    private Action? _close;
    private (float Start, float End) _originalFog;

    /// <summary>Current strength of the fog, from 0 to 1.</summary>
    private float _fog;

    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonCloseBack, Close);
        _view.Loop.Timers.EveryFrame(UpdateFog).AddTo(Disposables);
    }

    public void SetSceneData(SceneLoadedDto sceneData) => _sceneData = sceneData;

    public void Open(GameEntity entity, Action show, Action close) => presentations.Add(Presentation.Card, () =>
    {
        _close = close;
        show();
        HideOthers();
        ShowWithAnimation();
        ShowTitle(entity);
        ShowAdditionalInfo(entity);
    });

    private void ShowTitle(GameEntity entity)
    {
        var building = entity.BuildingView.BuildingView;
        _view.TextCaption.Value = building.GetCaptionLocalize();
        _view.TextLevel.Value = $"{building.Level}";
    }

    private void ShowAdditionalInfo(GameEntity entity)
    {
        _view.TextCaptionUpgradeTitle.Value = entity.BuildingView.BuildingView.GetDescriptionLocalize();
        _view.CollectionUiItemBuildingUpgradeView.Clear();
        foreach (var gain in gains.Of(entity))
        {
            var row = _view.CollectionUiItemBuildingUpgradeView.AddItem();
            row.TextCaptionUpgradeTitle.Value = Translate(gain.Caption);
            row.TextValueBefore.Value = gain.Before;
            row.TextValueAfter.Value = gain.After;
        }
    }

    private void Close()
    {
        foreach (var canvas in _hiddenCanvases.Where(static canvas => canvas.Exists()))
            canvas.Enabled = true;
        _hiddenCanvases = [];
        HideWithAnimation();
        var close = _close!;
        _close = null;
        close();
    }

    /// <summary>Hides all other canvases while the card is shown.</summary>
    private void HideOthers()
    {
        var worldCanvases = _sceneData?.CanvasWorldSpace ?? [];
        var otherCanvases = worldCanvases.Append(screens.Canvas).Append(signs.Canvas);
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
        if (_close is null && _fog == 0)
            return;

        var daylight = _view.Loop.Module<Daylight>();
        if (_fog == 0)
            _originalFog = (daylight.FogStart, daylight.FogEnd);

        var changePerSecond = _close is null ? -1 / FadeOut : 1 / UiBuildingAccentView.FogEnableDuration;
        var step = _view.Loop.Clock.UnscaledDelta * changePerSecond;
        _fog = Math.Clamp(_fog + step, 0, 1);
        daylight.FogStart = float.Lerp(_originalFog.Start, _view.FogStart, _fog);
        daylight.FogEnd = float.Lerp(_originalFog.End, _view.FogEnd, _fog);
    }
}
