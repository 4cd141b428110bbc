using Game.Buildings;
using Game.Saves;
using Game.Ui;
using Game.World;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiBuildingAccentViewPresenter"/>
public sealed class UiBuildingAccentViewPresenter(IUiCanvasProvider screens, IDynamicCanvasProvider signs, LevelGains gains,
    ICameraHighlightController cameraHighlight)
    : UiWindowPresenter<UiBuildingAccentView>, IUiBuildingAccentViewPresenter, ISceneDataLoad
{
    /// <summary>Seconds: it is gone when the camera is back.</summary>
    private const float FogLeaves = 0.5f;

    /// <summary>Enough to read a card, and to see the building.</summary>
    private const float CardSeconds = 7;

    private readonly Queue<Card> _waiting = [];
    private SceneLoadedDto? _sceneData;
    private Canvas[] _hidden = [];
    private Card? _shown;
    private TimedCall? _end;
    private (float Start, float End) _weather;

    /// <summary>How much of it has come, from 0 to 1.</summary>
    private float _fog;

    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonCloseBack, Close);
        _view.Loop.Timers.EveryFrame(BlowFog).AddTo(Disposables);
    }

    public void SetSceneData(SceneLoadedDto sceneData) => _sceneData = sceneData;

    public void Open(GameEntity entity, Action show, Action close)
    {
        _waiting.Enqueue(new Card(entity, show, close));
        if (_shown is null)
            ShowNext();
    }

    private void ShowNext()
    {
        _shown = _waiting.Dequeue();
        _shown.Show();
        HideOthers();
        cameraHighlight.SetHasOtherProcess(true);
        ShowWithAnimation();
        Fill(_shown.Entity);
        _end = After(CardSeconds, Close);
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
        // The card can still be pressed while it fades.
        if (_shown is not { } card)
            return;
        _end?.Kill();
        foreach (var canvas in _hidden.Where(static canvas => canvas.Exists()))
            canvas.Enabled = true;
        _hidden = [];
        card.Close();
        if (_waiting.Count > 0)
        {
            ShowNext();
            return;
        }

        _shown = null;
        cameraHighlight.SetHasOtherProcess(false);
        HideWithAnimation();
    }

    /// <summary>Only the building and its card are seen.</summary>
    private void HideOthers()
    {
        _hidden = [.. (_sceneData?.CanvasWorldSpace ?? []).Append(screens.Canvas).Append(signs.Canvas)
            .Where(static canvas => canvas.Exists() && canvas.Enabled)];
        foreach (var canvas in _hidden)
            canvas.Enabled = false;
    }

    /// <summary>
    /// Fog hides what is behind the building. It is written in every frame: the hours of the day write theirs as well, and
    /// give it its colour.
    /// </summary>
    private void BlowFog()
    {
        if (_shown is null && _fog == 0)
            return;
        var daylight = _view.Loop.Module<Daylight>();
        if (_fog == 0)
            _weather = (daylight.FogStart, daylight.FogEnd);
        var step = _view.Loop.Clock.UnscaledDelta * (_shown is null ? -1 / FogLeaves : 1 / UiBuildingAccentView.FogEnableDuration);
        _fog = Math.Clamp(_fog + step, 0, 1);
        daylight.FogStart = float.Lerp(_weather.Start, _view.FogStart, _fog);
        daylight.FogEnd = float.Lerp(_weather.End, _view.FogEnd, _fog);
    }

    private sealed record Card(GameEntity Entity, Action Show, Action Close);
}
