/*
 * Asks the player for a star rating and then gives him a reward. Open queues the question, and
 * ShowQuestion resets what the last showing left behind. Choose accepts one rating: a high one
 * first offers the button for the store, a low one leads directly to the reward. TakeReward pays
 * and closes the window after a short delay. Interstitials stay blocked from ShowQuestion until
 * Close.
 */
using Game.App;
using Game.Buildings;
using Game.Online;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiRateUsPresenter"/>
public sealed class UiRateUsPresenter(
    GameData gameData,
    ISceneController sceneController,
    Lazy<RatingRequests> ratingRequests,
    UiFxViewPresenter fx,
    IAdController adController,
    IQuorvoKit quorvoKit,
    PresentationQueue presentationQueue)
    : UiWindowPresenter<UiRateUsView>, IUiRateUsPresenter
{
    private const float CloseDelay = 0.5f;

    /// <summary>
    /// Holds at most one block. Assigning a new one disposes the one before, and assigning null
    /// lifts the block.
    /// </summary>
    private readonly SerialDisposable _interstitialBlock = new();
    /// <summary>
    /// Zero until a star is chosen. Choose uses this to ignore later clicks.
    /// </summary>
    private int _rating;

    /// <summary>Whether a rating popup of the store was shown since the question was asked.</summary>
    private bool _hasShowRate;

    private bool NeedSendRateCondition => _rating >= gameData.rate_min_rating;

    public override void Initialize()
    {
        base.Initialize();
        On(_view.RateBtn, Rate);
        On(_view.ButtonReward, TakeReward);
        On(_view.ButtonClose, Close);
        for (var i = 0; i < _view.Stars.Count; i++)
        {
            // Each handler needs its own copy. A handler that read i itself would see its value
            // after the loop, so with five stars each would choose 6.
            var rating = i + 1;
            On(_view.Stars[i].Button, () => Choose(rating));
        }
    }

    public void Open()
    {
        // In a travel level the request is dropped, not postponed.
        if (!sceneController.IsTravelLevel)
            presentationQueue.Add(Presentation.News, ShowQuestion, UiRateUsView.DelayShow);
    }

    private void ShowQuestion()
    {
        // Recorded when the question appears, not when Open queues it.
        ratingRequests.Value.SetAsked();
        _interstitialBlock.Disposable = adController.BlockShowInterstitial(shouldBlockCriticalEvent: true);
        _rating = 0;
        _hasShowRate = false;

        _view.UiCurrencyViewBase.Set(gameData.GetIcon(gameData.rate_reward_image), $"+{gameData.rate_reward_value}");
        _view.ButtonReward.Object.Active = false;
        _view.RateBtn.Object.Active = false;
        _view.ButtonReward.Interactable = true;
        _view.RateBtn.Interactable = true;

        _view.TextRate.Object.Active = true;
        _view.TextThank.Object.Active = false;
        foreach (var star in _view.Stars)
        {
            star.Button.Interactable = true;
            star.Lit.Object.Active = false;
        }

        ShowWithAnimation();
    }

    private void Choose(int rating)
    {
        if (_rating > 0)
            return;

        _rating = rating;
        for (var i = 0; i < _view.Stars.Count; i++)
        {
            _view.Stars[i].Button.Interactable = false;
            // A rating of 3 lights the stars with the indices 0, 1 and 2.
            _view.Stars[i].Lit.Object.Active = i < rating;
        }

        if (NeedSendRateCondition)
            _view.RateBtn.Object.Active = true;
        else
            ShowReward();
    }

    private void Rate()
    {
        if (!_view.RateBtn.Interactable)
            return;

        // Blocks a second click, which would open the store popup again and schedule another
        // ShowReward.
        _view.RateBtn.Interactable = false;
        quorvoKit.ShowRateAppPopup();
        _hasShowRate = true;
        After(gameData.rate_showRewardButtonDelay, ShowReward);
    }

    private void ShowReward()
    {
        _view.RateBtn.Object.Active = false;
        _view.ButtonReward.Object.Active = true;
        _view.UiCurrencyViewBaseButtonReward.Set(gameData.GetCurrencyData(gameData.rate_reward_currency),
            gameData.rate_reward_value);
        _view.TextRate.Object.Active = false;
        _view.TextThank.Object.Active = true;
    }

    private void TakeReward()
    {
        if (!_view.ButtonReward.Interactable)
            return;

        _view.ButtonReward.Interactable = false;
        fx.Fly(ratingRequests.Value.GiveReward(), _view.ButtonReward.Rect);
        After(CloseDelay, Close);
    }

    private void Close()
    {
        _interstitialBlock.Disposable = null;
        if (!_hasShowRate)
        {
            // Close can run twice, for example if the player presses the close button during
            // CloseDelay. The flag keeps the second run from showing the popup again.
            _hasShowRate = true;

            // The selected stars aren't passed on. They only decide whether the player is asked for a public rating.
            quorvoKit.ShowCustomRateAppPopup(rating: 0);
        }

        HideWithAnimation();
    }
}
