using Game.Goods;
using Game.Ui;
using R3;

namespace Game.Rewards;

/// <summary>
/// Handles the buttons for a reward that the player gets for an advertisement or for a ticket, and perhaps a smaller one for
/// free. The first click disables all buttons, so that a double click doesn't pay twice.
/// </summary>
public sealed class RewardButtons
{
    public const string PressClip = "buttonPress";

    private readonly ICurrencyController _currencyController;
    private readonly Button[] _buttons;
    private readonly Button? _ticketButton;
    private readonly ButtonRewardSmart _advertisementButton;
    private readonly Action<bool> _onComplete;

    /// <summary>Increases when the offer is shown or closed. Clicks from an earlier round are ignored.</summary>
    private int _round;

    /// <param name="ticketButton">Null where tickets aren't accepted.</param>
    /// <param name="complete">
    /// Called with whether the player has earned the reward. He hasn't if the advertisement was closed early, the ticket is
    /// gone or <paramref name="plainButton"/> was pressed. The caller decides what the player gets then.
    /// </param>
    /// <param name="plainButton">The button for the smaller reward without an advertisement, if there is one.</param>
    public RewardButtons(
        RewardOffer offer,
        ICurrencyController currencyController,
        ButtonRewardSmart advertisementButton,
        Button? ticketButton,
        Action<bool> complete,
        Button? plainButton = null)
    {
        _currencyController = currencyController;
        _advertisementButton = advertisementButton;
        _ticketButton = ticketButton;
        _onComplete = complete;
        _buttons = [.. new[] { advertisementButton.Button, ticketButton, plainButton }.OfType<Button>()];
        ticketButton?.IsPayButton = true;
        Offer = offer;

        advertisementButton.Button.Clicked.Subscribe(_ =>
        {
            if (advertisementButton.CanActivate())
                Press(advertisementButton.Button, () => Offer.Watch(Complete));
        }).EndWith(advertisementButton);
        ticketButton?.Clicked.Subscribe(_ => Press(ticketButton, UseTicket)).EndWith(ticketButton);
        plainButton?.Clicked.Subscribe(_ => Press(plainButton, () => Complete(false))).EndWith(plainButton);
    }

    public RewardOffer Offer
    {
        get;
        set
        {
            field = value;
            _advertisementButton.AdPlacement = value.Placement;
        }
    }

    /// <summary>Whether the buttons are enabled again after each reward, for offers that stay visible.</summary>
    public bool IsReusable { get; init; }

    /// <summary>Whether the player has chosen to pay with a ticket. The payment may still have failed.</summary>
    public bool HasChosenTicket { get; private set; }

    /// <summary>
    /// Whether the ticket button is shown instead of the one for an advertisement. Free rewards need no ticket.
    /// </summary>
    private bool TakesTicket => _ticketButton is not null && !Offer.IsFree && _currencyController.HasTickets();

    /// <summary>Called when the offer is shown. Enables the buttons.</summary>
    /// <param name="report">Reports the offer to analytics. <see cref="RewardOffer.ReportOpened"/> by default.</param>
    public void Begin(Action? report = null)
    {
        _round++;
        SetInteractable(true);
        if (TakesTicket)
            return;

        if (report is null)
            Offer.ReportOpened();
        else
            report();
    }

    public void ShowButtons(bool isOffered = true)
    {
        _advertisementButton.Object.Active = isOffered && Offer.IsOffered && !TakesTicket;
        _ticketButton?.Object.Active = isOffered && TakesTicket;
    }

    /// <summary>
    /// Called when the offer is closed. Disables the buttons and ignores a click whose animation is still playing.
    /// </summary>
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
        HasChosenTicket = button == _ticketButton;
        var round = _round;
        button.PlayPress(PressClip, () =>
        {
            if (round == _round)
                complete();
        });
    }

    /// <summary>
    /// Pays with a ticket. This can fail, as the ticket may have been spent elsewhere while the button was visible.
    /// </summary>
    private void UseTicket()
    {
        var isPaid = _currencyController.TryPayTicket();
        _ticketButton!.ShowReceipt();
        Complete(isPaid);
    }

    private void Complete(bool isEarned)
    {
        if (IsReusable)
            SetInteractable(true);
        _onComplete(isEarned);
    }

    private void SetInteractable(bool isInteractable)
    {
        foreach (var button in _buttons)
            button.Interactable = isInteractable;
    }
}
