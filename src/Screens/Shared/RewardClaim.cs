using Engine.Ui;
using Game.Controllers.Currencies;
using R3;

namespace Game.UiViews;

/// <summary>
/// A reward that the player takes as it is, or multiplied for an advertisement or a ticket. Whatever he presses first
/// counts: the others are locked until the next reward.
/// </summary>
public sealed class RewardClaim
{
    private readonly RewardOffer _offer;
    private readonly ICurrencyController _currencyController;
    private readonly Button _plain;
    private readonly ButtonRewardSmart _advertisement;
    private readonly Button _tickets;
    private readonly string _pressClip;
    private readonly Action<bool> _take;

    /// <param name="take">Gets whether the reward is multiplied. Called once for each <see cref="Begin"/>.</param>
    public RewardClaim(RewardOffer offer, ICurrencyController currencyController, Button plain,
        ButtonRewardSmart advertisement, Button tickets, string pressClip, Action<bool> take, CompositeDisposable lifetime)
    {
        (_offer, _currencyController, _take, _pressClip) = (offer, currencyController, take, pressClip);
        (_plain, _advertisement, _tickets) = (plain, advertisement, tickets);
        advertisement.AdPlacement = offer.Placement;
        plain.Clicked.Subscribe(_ => Press(plain, () => take(false))).AddTo(lifetime);
        tickets.Clicked.Subscribe(_ => Press(tickets, UseTicket)).AddTo(lifetime);
        advertisement.Button.Clicked.Subscribe(_ =>
        {
            if (advertisement.CanActivate())
                Press(advertisement.Button, () => offer.Watch(take));
        }).AddTo(lifetime);
    }

    /// <summary>With a ticket nobody has to watch anything.</summary>
    public bool HasTickets { get; private set; }

    public void Begin()
    {
        HasTickets = _currencyController.HasTickets();
        SetInteractable(true);
        if (!HasTickets)
            _offer.Show();
    }

    private void Press(Button button, Action complete)
    {
        if (!button.Interactable)
            return;
        SetInteractable(false);
        button.PlayPress(_pressClip, complete);
    }

    private void UseTicket()
    {
        // It may have been spent elsewhere while the button was in sight.
        var hasTicket = _currencyController.HasTickets();
        if (hasTicket)
            _currencyController.SpendTicketReward();
        _take(hasTicket);
    }

    private void SetInteractable(bool value) =>
        _plain.Interactable = _advertisement.Button.Interactable = _tickets.Interactable = value;
}
