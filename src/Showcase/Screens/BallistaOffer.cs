using Game.UiViews;

namespace Showcase.Screens;

/// <summary>What a ballista that isn't ready asks for.</summary>
public sealed class BallistaOffer : ScreenExhibit<UiBallistaOfferView>
{
    protected override void Fill(UiBallistaOfferView view) => view.ButtonTickets.Object.Active = false;
}
