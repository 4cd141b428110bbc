using Game.Buildings;
using Game.Ui;
using Game.World;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiBuildingAccentViewPresenter"/>
public sealed class UiBuildingAccentViewPresenter(IUiCanvasProvider screens, IDynamicCanvasProvider signs,
    LevelImprovements gains, ICameraHighlightController cameraHighlight, Interruptions interruptions)
    : UiWindowPresenter<UiBuildingAccentView>, IUiBuildingAccentViewPresenter, ISceneDataLoad
{
    /// <summary>Seconds in which the fog fades out. It has to be gone when the camera has returned.</summary>
    private const float FadeOut = 0.5f;

    private readonly Queue<Card> _waiting = [];
    private SceneLoadedDto? _sceneData;
    private Canvas[] _hiddenCanvases = [];
    private Card? _shown;
    private IDisposable? _process;
    private (float Start, float End) _originalFog;

    /// <summary>Current strength of the fog, from 0 to 1.</summary>
    private float _fog;

    private bool CanShowNext => _shown is null && _waiting.Count > 0 && interruptions.AreAllowed
        && !_view.Loop.Module<HudAreas>().IsAside;

    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonCloseBack, Close);
        _view.Loop.Timers.EveryFrame(() =>
        {
            if (CanShowNext)
                ShowNext();
            UpdateFog();
        }).AddTo(Disposables);
    }

    public void SetSceneData(SceneLoadedDto sceneData) => _sceneData = sceneData;

    public void Open(GameEntity entity, Action show, Action close) => _waiting.Enqueue(new Card(entity, show, close));

    private void ShowNext()
    {
        _shown = _waiting.Dequeue();
        _shown.Show();
        HideOthers();
        _process ??= cameraHighlight.SetHasOtherProcess();
        ShowWithAnimation();
        Fill(_shown.Entity);
    }

    private void Fill(GameEntity entity)
    {
        var building = entity.BuildingView.BuildingView;
        _view.TextCaption.Value = building.GetCaptionLocalize();
        _view.TextLevel.Value = $"{building.Level}";
        _view.TextCaptionUpgradeTitle.Value = building.GetDescriptionLocalize();
        _view.CollectionUiItemBuildingUpgradeView.Clear();
        foreach (var gain in gains.Of(entity))
        {
            var row = _view.CollectionUiItemBuildingUpgradeView.AddItem();
            row.TextCaptionUpgradeTitle.Value = Translate(gain.Caption);
            (row.TextValueBefore.Value, row.TextValueAfter.Value) = (gain.Before, gain.After);
        }
    }

    private void Close()
    {
        foreach (var canvas in _hiddenCanvases.Where(static canvas => canvas.Exists()))
            canvas.Enabled = true;
        _hiddenCanvases = [];
        _shown!.Close();
        if (_waiting.Count > 0)
        {
            ShowNext();
            return;
        }

        _shown = null;
        _process?.Dispose();
        _process = null;
        HideWithAnimation();
    }

    /// <summary>Hides all other canvases while the card is shown.</summary>
    private void HideOthers()
    {
        _hiddenCanvases = [.. (_sceneData?.CanvasWorldSpace ?? []).Append(screens.Canvas).Append(signs.Canvas)
            .Where(static canvas => canvas.Exists() && canvas.Enabled)];
        foreach (var canvas in _hiddenCanvases)
            canvas.Enabled = false;
    }

    /// <summary>
    /// Fades the fog that hides the background of the building. It is set in every frame, since the time of day sets the fog
    /// as well.
    /// </summary>
    private void UpdateFog()
    {
        if (_shown is null && _fog == 0)
            return;
        var daylight = _view.Loop.Module<Daylight>();
        if (_fog == 0)
            _originalFog = (daylight.FogStart, daylight.FogEnd);
        var step = _view.Loop.Clock.UnscaledDelta * (_shown is null ? -1 / FadeOut : 1 / UiBuildingAccentView.FogEnableDuration);
        _fog = Math.Clamp(_fog + step, 0, 1);
        daylight.FogStart = float.Lerp(_originalFog.Start, _view.FogStart, _fog);
        daylight.FogEnd = float.Lerp(_originalFog.End, _view.FogEnd, _fog);
    }

    private sealed record Card(GameEntity Entity, Action Show, Action Close);
}
