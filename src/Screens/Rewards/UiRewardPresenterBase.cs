using Game.App;
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>
/// Base class of popups that offer a reward which belongs to an object in the level, such as a chest or a squad. The popup
/// only uses up the ticket: the caller listens for the result and gives the reward.
/// </summary>
public abstract class UiRewardPresenterBase<TView>(ICurrencyController currencyController, IAdController adController,
    ISceneController sceneController) : UiWindowPresenter<TView>, IUiIslandOfferPresenter where TView : UiRewardBase
{
    private readonly Subject<GameEntity> _onReward = new();
    private readonly Subject<GameEntity> _onCloseWithOutReward = new();
    private RewardButtons? _rewardButtons;
    private GameEntity? _entity;

    public Observable<GameEntity> OnReward => _onReward;

    public Observable<GameEntity> OnCloseWithOutReward => _onCloseWithOutReward;

    /// <summary>Whether the popup belongs to islands and does nothing at home.</summary>
    public virtual bool IsTravelLevelRequired => true;

    /// <summary>Placement of the advertisement.</summary>
    protected abstract string AdPlacement { get; }

    protected RewardOffer Offer => _rewardButtons!.Offer;

    public override void Initialize()
    {
        base.Initialize();
        if (IsTravelLevelRequired && !sceneController.IsTravelLevel)
            return;

        On(_view.ButtonClose, () => End(_onCloseWithOutReward));
        On(_view.ButtonCloseBack, () => End(_onCloseWithOutReward));

        // The buttons don't become active again: after a cancelled advertisement, the player can only close the popup.
        _rewardButtons = new RewardButtons(new RewardOffer(AdPlacement, adController, _signalBus), currencyController,
            _view.ButtonReward, _view.ButtonTickets, RewardOffer.IfEarned(Earn));
    }

    public virtual void Open(GameEntity entity)
    {
        // Counts as a new offer if the player has left and returned.
        if (_entity is null || !IsShow())
            _rewardButtons?.Begin();
        _entity = entity;
        ShowWithAnimation();
        _rewardButtons?.ShowButtons();
    }

    public void Close() => HideWithAnimation();

    protected virtual void Earn() => End(_onReward);

    /// <summary>Closes the popup and reports the result, only once for each offer.</summary>
    private void End(Subject<GameEntity> outcome)
    {
        if (_entity is not { } entity)
            return;

        _entity = null;
        _rewardButtons?.End();
        outcome.OnNext(entity);
        Close();
    }
}
