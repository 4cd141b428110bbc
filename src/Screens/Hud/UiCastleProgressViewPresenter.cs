/*
 * Keeps the level, the experience text and the progress bar in line with the player service.
 * SetLevel switches between the normal display and the one for the highest level, UpdateXp moves
 * the bar, and LevelUp animates the level text and icon. SetLevel and UpdateXp share the fill
 * tween, which each stops before setting the bar. On a travel level the view is inactive and
 * nothing is subscribed.
 */
using Game.App;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>Shows the player's level at home.</summary>
public sealed class UiCastleProgressViewPresenter(GameData gameData, ISceneController sceneController,
    IPlayerService playerService) : UiPresenter<UiCastleProgressView>, IUiCastleProgressViewPresenter
{
    private Tween? _fillTween;

    public RectTransform CollectPoint => _view.CollectPoint;

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = !sceneController.IsTravelLevel;
        if (sceneController.IsTravelLevel)
            return;

        playerService.OnXpUpdate.Subscribe(UpdateXp).AddTo(Disposables);
        // Level is a reactive property that emits its current value on subscribing, so the display
        // is filled at once.
        playerService.Player.Level.Subscribe(SetLevel).AddTo(Disposables);
        playerService.OnLevelUp.Subscribe(_ => LevelUp()).AddTo(Disposables);
    }

    public void Pulse()
    {
        var star = _view.Icon.Transform;
        star.KillTweens();
        // A pulse that was cut off leaves the star at some scale in between; without this reset,
        // rapid pulses would change its size for good.
        star.LocalScale = Vector3.One;
        star.PunchScale(0.25f, 0.5f);
    }

    private void SetLevel(int level)
    {
        var isLast = level >= gameData.playerMaxLevel;
        _view.LevelRoot.Active = !isLast;
        _view.MaxLevelRoot.Active = isLast;
        _view.MaxLevelBar.Active = isLast;
        var levelText = isLast ? _view.TextMaxLevel : _view.TextLevel;
        levelText.Value = $"{level}";
        if (!isLast)
            return;

        // A fill that is still running would otherwise pull the bar away from full.
        _fillTween?.Kill();
        _view.Slider.Fill = 1;
    }

    private void UpdateXp(OnXpUpdateData data)
    {
        if (playerService.Player.Level.CurrentValue >= gameData.playerMaxLevel)
            return;

        _fillTween?.Kill();
        // Enough experience for the next level shows just the amount and a full bar. This also
        // keeps a bound of 0 out of the division below.
        if (data.DifferenceXp >= data.NextLevelXpBound)
        {
            _view.TextProgress.Value = $"{data.DifferenceXp}";
            _view.Slider.Fill = 1;
            return;
        }

        _view.TextProgress.Value = $"{data.DifferenceXp}/{data.NextLevelXpBound}";
        // The cast keeps the fraction: 30 of 120 fills the bar to 0.25.
        _fillTween = _view.Slider.FillTo((float)data.DifferenceXp / data.NextLevelXpBound, 1);
    }

    private void LevelUp()
    {
        _view.TextLevel.Rect.Pulsating(_view, count: 3);
        _view.Icon.Rect.Pulsating(_view, count: 3);
    }
}
