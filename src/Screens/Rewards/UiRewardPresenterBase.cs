using Game.Goods;
using Game.Rewards;
using Game.Ui;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>
/// Offers a reward that belongs to something in the world: a chest, a squad that wants to join. Whoever opened the offer
/// listens to its end and gives the reward; here only the ticket is spent.
/// </summary>
public abstract class UiRewardPresenterBase<TView>(ICurrencyController currencyController, IAdController adController,
    ISceneController sceneController) : UiWindowPresenter<TView>, IUiIslandOfferPresenter where TView : UiRewardBase
{
    private readonly Subject<GameEntity> _onReward = new();
    private readonly Subject<GameEntity> _onCloseWithOutReward = new();
    private RewardChoice? _choice;
    private GameEntity? _entity;

    public Observable<GameEntity> OnReward => _onReward;

    public Observable<GameEntity> OnCloseWithOutReward => _onCloseWithOutReward;

    /// <summary>It belongs to battles and does nothing at home.</summary>
    public virtual bool IsTravelLevelRequired => true;

    /// <summary>Where its advertisement is shown.</summary>
    protected abstract string AdPlacement { get; }

    protected RewardOffer Offer => _choice!.Offer;

    public override void Initialize()
    {
        base.Initialize();
        if (IsTravelLevelRequired && !sceneController.IsTravelLevel)
            return;
        On(_view.ButtonClose, () => End(_onCloseWithOutReward));
        On(_view.ButtonCloseBack, () => End(_onCloseWithOutReward));
        // After an advertisement that was broken off only the way out is left.
        _choice = new RewardChoice(new RewardOffer(AdPlacement, adController, _signalBus), currencyController,
            _view.ButtonReward, _view.ButtonTickets, RewardOffer.IfEarned(Earn));
    }

    public virtual void Open(GameEntity entity)
    {
        // Whoever walks away and comes back is offered it anew.
        if (_entity is null || !IsShow())
            _choice?.Begin();
        _entity = entity;
        ShowWithAnimation();
        _choice?.ShowWays();
    }

    public void Close() => HideWithAnimation();

    protected virtual void Earn() => End(_onReward);

    /// <summary>Only the first press counts: the popup can still be pressed while it fades.</summary>
    private void End(Subject<GameEntity> outcome)
    {
        if (_entity is not { } entity)
            return;
        _entity = null;
        _choice?.End();
        outcome.OnNext(entity);
        Close();
    }
}
