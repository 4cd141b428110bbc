using Game.Rewards;
using Game.Ui;

namespace Showcase.Screens;

/// <summary>
/// Base class for offers that are free if the game has no advertisements. Steps show them for an advertisement or a ticket.
/// </summary>
public abstract class GiftExhibit<T> : ScreenExhibit<T> where T : UiView
{
    private SceneObject _adIcon = null!;

    protected abstract (ButtonRewardSmart Watch, Button Ticket) PaymentButtons { get; }

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("Advertisement", () => Show(takesTicket: false)),
        new ExhibitStep("Ticket", () => Show(takesTicket: true)),
    ];

    protected override void Fill(T view)
    {
        // Without this reference, the button can't show the icon again.
        _adIcon = PaymentButtons.Watch.RootIconAd!;
        PaymentButtons.Watch.RootIconAd = null;
        PaymentButtons.Ticket.Object.Active = false;
        _adIcon.Active = false;
    }

    private void Show(bool takesTicket)
    {
        PaymentButtons.Watch.Object.Active = !takesTicket;
        _adIcon.Active = !takesTicket;
        PaymentButtons.Ticket.Object.Active = takesTicket;
    }
}
