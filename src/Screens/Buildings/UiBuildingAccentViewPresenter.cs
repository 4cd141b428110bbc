using Engine.Drawing;
using Engine.Scenes;
using Engine.Tweens;
using Engine.Ui;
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
    private readonly Queue<Card> _waiting = [];
    private SceneLoadedDto? _sceneData;
    private Canvas[] _hidden = [];
    private Card? _shown;
    private (float Start, float End, Color Color) _weather;
    private Tween? _fogStartTween;
    private Tween? _fogEndTween;

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
        _view.ButtonCloseBack.Clicked.Subscribe(_ => Close()).AddTo(Disposables);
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
        FogEnable();
        cameraHighlight.SetHasOtherProcess(true);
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
        // The card can still be pressed while it fades.
        if (_shown is not { } card)
            return;
        FogDisable();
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

    private void FogEnable()
    {
        var daylight = _view.Loop.Module<Daylight>();
        _weather = (daylight.FogStart, daylight.FogEnd, daylight.FogColor);
        (daylight.FogStart, daylight.FogEnd, daylight.FogColor) = (_view.FogLimit, _view.FogLimit, _view.FogColor);
        _fogStartTween = Change.Value(() => daylight.FogStart, _view.FogStart, _view.FogEnableDuration,
            value => daylight.FogStart = value).Unscaled().EndWith(_view);
        _fogEndTween = Change.Value(() => daylight.FogEnd, _view.FogEnd, _view.FogEnableDuration,
            value => daylight.FogEnd = value).Eased(_view.FogCurve).Unscaled().EndWith(_view);
    }

    private void FogDisable()
    {
        _fogStartTween?.Kill();
        _fogEndTween?.Kill();
        var daylight = _view.Loop.Module<Daylight>();
        (daylight.FogStart, daylight.FogEnd, daylight.FogColor) = _weather;
    }

    private sealed record Card(GameEntity Entity, Action Show, Action Close);
}
