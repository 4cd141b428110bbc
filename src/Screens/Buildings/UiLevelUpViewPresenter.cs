/*
 * Queues the levels that a signal reports and presents them one at a time. AddLevels fills _levels
 * and opens the window, Open shows the reward and the unlocked items, and the buttons lead to
 * TakeReward. Once the window is hidden, the level's buildings are upgraded, and ShowNextLevel
 * then opens the next level or fires the completion signal. The presented level stays first in
 * _levels along this whole path, so a list that isn't empty means that a level is still being
 * handled.
 */
using Game.App;
using Game.Buildings;
using Game.Effects;
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>
/// Shows each new level of the player. When it is closed, the camera shows the buildings that the level has unlocked.
/// </summary>
public sealed class UiLevelUpViewPresenter(
    GameData gameData,
    ISceneController sceneController,
    ICastleLevelUpController castleLevelUpController,
    IAdController adController,
    ICurrencyController currencyController,
    IBuildingsController buildingsController,
    UiFxViewPresenter fx)
    : UiWindowPresenter<UiLevelUpView>
{
    /// <summary>New levels that the player hasn't confirmed yet. The first one is shown.</summary>
    private readonly List<int> _levels = [];

    private RewardButtons _rewardButtons = null!;
    /// <summary>
    /// Taken by Open for each level and released when the window has been hidden.
    /// </summary>
    private IDisposable? _unlockBlock;
    /// <summary>
    /// True from the first accepted click until ShowNextLevel, so that a second click can't give
    /// the reward again.
    /// </summary>
    private bool _isClosing;

    private float Multiplier => adController.AdsData.RwLevelUpScreenMultiplier;

    public override void Initialize()
    {
        base.Initialize();
        if (sceneController.IsTravelLevel)
            return;

        var offer = new RewardOffer(AdPlacement.AdRewardedRewardLevelUpScreen, adController, _signalBus);
        _rewardButtons = new RewardButtons(offer, currencyController, _view.ButtonRewardSmart, _view.ButtonTickets, TakeReward,
            _view.ButtonNoThanks);
        On(_view.ButtonContinue, () => TakeReward(isMultiplied: false));
        _signalBus.Subscribe<SignalUpgradeCastleLevelUpRaw>(signal => AddLevels(signal.Level)).AddTo(Disposables);
    }

    /// <summary>Shows new levels. Those that are gained while the window is open are shown afterwards.</summary>
    private void AddLevels(IReadOnlyList<int> levels)
    {
        // Has to be read before the levels are added. If level 3 is shown and a signal brings 3
        // and 4, Except drops the 3, the list becomes 3, 4, and ShowNextLevel opens 4 later.
        var isShown = _levels.Count > 0;
        _levels.AddRange(levels.Except(_levels));
        if (!isShown && _levels.Count > 0)
            Open(_levels[0]);
    }

    private void Open(int level)
    {
        // Otherwise, the camera would show new plots and chests behind this window.
        _unlockBlock = buildingsController.BlockUnlockBuilding();
        _signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundLevelUp));
        ShowWithAnimation();
        _view.TextLevel.Value = $"{level}";
        ShowReward(level);
        ShowItems(level);
    }

    /// <summary>
    /// Without a reward, the continue button takes the place of the reward buttons. With a reward
    /// of 100 and a multiplier of 3, the reward view shows 100 and both multiplying buttons show
    /// 300.
    /// </summary>
    private void ShowReward(int level)
    {
        var hasReward = HasReward(level, out var reward);
        _view.ButtonContinue.Object.Active = !hasReward;
        _view.ButtonContinue.Interactable = true;
        _view.RewardUiCurrencyViewBase.Object.Active = hasReward;
        _view.TextReward.Object.Active = hasReward;
        _view.ButtonNoThanks.Object.Active = hasReward;
        if (hasReward)
            _rewardButtons.Begin();
        _rewardButtons.ShowButtons(hasReward);

        if (reward is null)
            return;

        _view.RewardUiCurrencyViewBase.Set(reward.Currency, reward.Amount);
        var caption = Translate("ui_victory_close_accept_multiplier", Multiplier);
        _view.TextButtonTicketsCaption.Value = caption;
        _view.TextButtonRewardCaption.Value = caption;
        var multipliedReward = reward.Multiplied(Multiplier);
        _view.CurrencyViewButtonReward.Set(reward.Currency, multipliedReward.Amount);
        _view.CurrencyViewButtonTickets.Set(reward.Currency, multipliedReward.Amount);
    }

    private void ShowItems(int level)
    {
        var list = _view.CollectionLevelUpUnlockedGenericUpgradeItem;
        list.Clear();
        foreach (var row in gameData.GetDataBase<LevelsData>().GetDataLevelUpgradesByLevel(level))
        {
            var item = list.AddItem();
            item.Icon.Picture = gameData.GetIcon(row.Icon);
            item.TextCaption.Value = Translate(row.CaptionLoc);
        }

        // Hides the heading too if the level has no rows.
        _view.RootUnlocked.Active = list.Count() > 0;
    }

    private bool HasReward(int level, out CurrencyAmount? reward) =>
        gameData.GetDataBase<LevelsData>().HasLevelReward(level, out reward);

    /// <summary>Gives the reward. The camera shows what the level has unlocked before the next level is presented.</summary>
    private void TakeReward(bool isMultiplied)
    {
        if (_isClosing || _levels.Count == 0)
            return;

        _isClosing = true;
        // The reward is given before the window is hidden. The level stays in the list, because
        // UpgradeBuildings below still reads it.
        var reward = castleLevelUpController.Celebrate(_levels[0], isMultiplied ? Multiplier : 1);
        fx.Fly(reward, _view.RewardUiCurrencyViewBase.Icon.Rect);
        HideWithAnimation(() =>
        {
            // Ends only after the window is hidden, so that nothing is unlocked behind it. Open
            // takes a new block for the next level.
            _unlockBlock?.Dispose();
            castleLevelUpController.UpgradeBuildings(_levels[0], ShowNextLevel);
        });
    }

    private void ShowNextLevel()
    {
        _isClosing = false;
        _levels.RemoveAt(0);
        if (_levels.Count > 0)
        {
            Open(_levels[0]);
            return;
        }

        // Reached only when the queue is empty, so levels 3 and 4 in one queue lead to a single
        // signal, after 4.
        _signalBus.Fire<SignalUpgradeCastleLevelUpRawComplete>();
    }
}
