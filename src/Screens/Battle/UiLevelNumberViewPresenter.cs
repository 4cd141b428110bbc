using System.Globalization;
using Game.App;
using Game.Battle;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.Units;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiLevelNumberViewPresenter"/>
public sealed class UiLevelNumberViewPresenter(ISceneController sceneController,
    ICharactersController charactersController, IProgressBattleController progressBattleController,
    ICurrencyController currencyController)
    : UiPresenter<UiLevelNumberView>, IUiLevelNumberViewPresenter
{
    private const double NoticeSeconds = 4;

    /// <summary>Seconds between two updates of the numbers and the message.</summary>
    private const float UpdateInterval = 0.3f;

    private TimedCall? _noticeTimer;

    /// <summary>A message that is shown until the player has followed it. Other messages can cover it for a moment.</summary>
    private (string Key, Func<bool> IsDone)? _advice;

    /// <summary>Localization key of the latest message.</summary>
    private string? _notice;

    private int _shownStars;

    /// <summary>Most soldiers at the same time in this battle.</summary>
    private int _maxSoldiers;

    private bool _hasWarned;

    /// <summary>The countdown to defeat, or null if it isn't running.</summary>
    public Tween? DefeatTimerTween { get; private set; }

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = sceneController.IsTravelLevel;
        if (!sceneController.IsTravelLevel)
            return;

        _view.DefeatTimerRoot.Active = false;
        UpdateLocalization();
        _view.StarsView.SetStarsCount(0, _signalBus, sound: null, showAnimation: false);
        ShowCoins();
        ShowSoldiers();

        Every(UpdateInterval, ShowCoins);
        Every(UpdateInterval, ShowSoldiers);
        Every(UpdateInterval, UpdateNotice);

        _signalBus.Subscribe<SignalCharacterDeath>(signal =>
        {
            if (signal.CharacterView.CharacterData is { IsBoss: true } boss)
                ShowMessage($"ui_fallen_{boss.Id}");
        }).AddTo(Disposables);
        progressBattleController.OnUpdateStarsCount.Subscribe(ShowStars).AddTo(Disposables);
        _localization.OnChangeLanguage.Subscribe(_ => UpdateLocalization()).AddTo(Disposables);
    }

    public void ShowMessage(string key, Func<bool>? isDone = null)
    {
        if (isDone is not null)
            _advice = (key, isDone);

        // The countdown uses the same text field.
        if (DefeatTimerTween is not null)
            return;

        SetNotice(key);
        _noticeTimer = _view.Loop.Timers.After(NoticeSeconds, ShowPersistentNotice).EndWith(_view);
    }

    public void ShowDefeatTimer(float time)
    {
        StopTimer();
        DefeatTimerTween = Change.Value(0f, time, time, elapsedSeconds => UpdateDefeatTime(elapsedSeconds, time))
            .Eased(Ease.Linear).OnComplete(() =>
            {
                StopTimer();
                _view.TextDefeatTimer.Object.Active = false;
            }).EndWith(_view);
        UpdateDefeatTime(0, time);
        ShowPersistentNotice();
    }

    public void HideDefeatTimer()
    {
        StopTimer();
        ShowPersistentNotice();
    }

    private void ShowPersistentNotice()
    {
        if (DefeatTimerTween is not null)
            SetNotice(charactersController.PlayerMain.Exists() ? "ui_defeat_soon" : "ui_defeat_alone");
        else if (_advice is { } advice)
            SetNotice(advice.Key);
        else
            _view.DefeatTimerRoot.Active = false;
    }

    /// <summary>Updates the warning about the defeat, and hides advice that the player has followed.</summary>
    private void UpdateNotice()
    {
        // The text depends on whether the hero is alive.
        if (DefeatTimerTween is not null)
            ShowPersistentNotice();

        if (_advice is not { } advice || !advice.IsDone())
            return;

        _advice = null;
        if (_notice == advice.Key)
            ShowPersistentNotice();
    }

    private void SetNotice(string key)
    {
        _noticeTimer?.Kill();
        _notice = key;
        _view.TextNotice.Value = Translate(key);
        _view.DefeatTimerRoot.Active = true;
        _view.TextDefeatTimer.Object.Active = DefeatTimerTween is not null;
    }

    private void ShowCoins() => _view.TextCoins.Value = currencyController.GetAmount(GameData.REGULAR_COINS).ToFormatNumber();

    /// <summary>Shows the number of soldiers. Warns the player once, when half of them have died.</summary>
    private void ShowSoldiers()
    {
        var soldiers = charactersController.Players.Count(static unit => unit is { IsMainPlayer: false, IsInRanks: true });
        _view.TextSoldiers.Value = soldiers.ToString(CultureInfo.InvariantCulture);

        // Before the battle, training camps may replace soldiers.
        _maxSoldiers = charactersController.HasBattleBegun ? Math.Max(_maxSoldiers, soldiers) : soldiers;
        if (_hasWarned || soldiers == 0 || soldiers > _maxSoldiers / 2)
            return;

        _hasWarned = true;
        ShowMessage("ui_half_fallen");
    }

    /// <summary>Shows the stars won since the last call, which can be more than one.</summary>
    private void ShowStars(int count)
    {
        while (_shownStars < count)
        {
            _shownStars++;
            _view.StarsView.SetNextStarsActive(_shownStars);
        }
    }

    private void StopTimer()
    {
        DefeatTimerTween?.Kill();
        DefeatTimerTween = null;
    }

    private void UpdateDefeatTime(float elapsedSeconds, float totalSeconds) =>
        _view.TextDefeatTimer.Value = $"{(int)MathF.Ceiling(totalSeconds - elapsedSeconds)}";

    private void UpdateLocalization()
    {
        _view.TextLevel.Value = $"{Translate("general_level_enemy")} {sceneController.LastLevelIndex + 1}";
        if (_notice is not null)
            _view.TextNotice.Value = Translate(_notice);
    }
}
