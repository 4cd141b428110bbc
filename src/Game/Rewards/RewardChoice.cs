using Game.Goods;
using Game.Ui;
using R3;

namespace Game.Rewards;

/// <summary>
/// Something that is given for a watched advertisement or for a ticket, and perhaps in a plain form for nothing. Whatever
/// is pressed first counts and locks the others, so a double press costs once.
/// </summary>
public sealed class RewardChoice
{
    public const string PressClip = "buttonPress";

    private readonly ICurrencyController _currencyController;
    private readonly Button[] _buttons;
    private readonly Button? _tickets;
    private readonly ButtonRewardSmart _advertisement;
    private readonly Action<bool> _complete;
    private int _round;

    /// <param name="tickets">Some places take none.</param>
    /// <param name="complete">
    /// Gets whether the player has earned it. He hasn't if he broke the advertisement off, if his ticket is gone or if he
    /// pressed <paramref name="plain"/>; each place decides what he gets then.
    /// </param>
    public RewardChoice(RewardOffer offer, ICurrencyController currencyController, ButtonRewardSmart advertisement,
        Button? tickets, Action<bool> complete, Button? plain = null)
    {
        (_currencyController, _advertisement, _tickets, _complete) = (currencyController, advertisement, tickets, complete);
        _buttons = [.. new[] { advertisement.Button, tickets, plain }.OfType<Button>()];
        tickets?.Pays = true;
        Offer = offer;
        advertisement.Button.Clicked.Subscribe(_ =>
        {
            if (advertisement.CanActivate())
                Press(advertisement.Button, () => Offer.Watch(Complete));
        }).EndWith(advertisement);
        tickets?.Clicked.Subscribe(_ => Press(tickets, UseTicket)).EndWith(tickets);
        plain?.Clicked.Subscribe(_ => Press(plain, () => Complete(false))).EndWith(plain);
    }

    public RewardOffer Offer
    {
        get;
        set
        {
            field = value;
            _advertisement.AdPlacement = value.Placement;
        }
    }

    /// <summary>It stands there all the time: when one is over the next can be had.</summary>
    public bool Repeats { get; init; }

    /// <summary>It was paid with a ticket, as far as it was earned.</summary>
    public bool TookTicket { get; private set; }

    /// <summary>Whoever has a ticket watches nothing. For what is free he needs neither.</summary>
    private bool TakesTicket => _tickets is not null && !Offer.IsFree && _currencyController.HasTickets();

    /// <summary>The player sees it now and may press once.</summary>
    /// <param name="tell">Counts it otherwise than an offer that is shown.</param>
    public void Begin(Action? tell = null)
    {
        _round++;
        SetInteractable(true);
        if (!TakesTicket)
            (tell ?? Offer.Show)();
    }

    public void ShowWays(bool isOffered = true)
    {
        _advertisement.Object.Active = isOffered && Offer.IsMade && !TakesTicket;
        _tickets?.Object.Active = isOffered && TakesTicket;
    }

    /// <summary>The player has turned away: what he pressed last, or presses yet, costs and gives nothing.</summary>
    public void End()
    {
        _round++;
        SetInteractable(false);
    }

    private void Press(Button button, Action complete)
    {
        if (!button.Interactable)
            return;
        SetInteractable(false);
        TookTicket = button == _tickets;
        var round = _round;
        button.PlayPress(PressClip, () =>
        {
            if (round == _round)
                complete();
        });
    }

    /// <summary>It may have been spent elsewhere while the button was in sight.</summary>
    private void UseTicket() => Complete(_currencyController.TryPayTicket());

    private void Complete(bool isEarned)
    {
        if (Repeats)
            SetInteractable(true);
        _complete(isEarned);
    }

    private void SetInteractable(bool value)
    {
        foreach (var button in _buttons)
            button.Interactable = value;
    }
}
