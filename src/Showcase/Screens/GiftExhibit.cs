using Game.Rewards;
using Game.Ui;

namespace Showcase.Screens;

/// <summary>What is a gift where nobody advertises. Elsewhere it is for who watches, or has a ticket.</summary>
public abstract class GiftExhibit<T> : ScreenExhibit<T> where T : UiView
{
    private SceneObject _film = null!;

    protected abstract (ButtonRewardSmart Watch, Button Ticket) Ways { get; }

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("Advertisement", () => Show(takesTicket: false)),
        new ExhibitStep("Ticket", () => Show(takesTicket: true)),
    ];

    protected override void Fill(T view)
    {
        // The button would light it again.
        (_film, Ways.Watch.RootIconAd) = (Ways.Watch.RootIconAd!, null);
        _film.Active = Ways.Ticket.Object.Active = false;
    }

    private void Show(bool takesTicket)
    {
        _film.Active = Ways.Watch.Object.Active = !takesTicket;
        Ways.Ticket.Object.Active = takesTicket;
    }
}
