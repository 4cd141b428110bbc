using Content.Theme;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.UiViews;

namespace Content.Screens;

/// <summary>Over a cart full of goods: how much there is, and what it takes to get it.</summary>
internal static class CartOffers
{
    public static UiRewardedResourcesButtonView Button()
    {
        var view = new UiRewardedResourcesButtonView();
        view.Button = Buttons.Of(Tone.Reward, Line(view)).Sized(400, 180).And(Motions.Part());
        view.Body = view.Button.Hidden().Object;
        return view.Sized(400, 180).With(view.Button);
    }

    /// <param name="progress">How long the hero has stood there.</param>
    public static UiRewardedResourcesZoneView Standing(out Image progress)
    {
        var view = new UiRewardedResourcesZoneView();
        var body = new Image(Panels.ShadeBox) { CatchesPointer = false }.Sized(400, 180).And(Motions.Part()).With(
            WorldSigns.Filling(progress = new Image(Tone.Reward.Bar)),
            Line(view).Stretched(new Margins(10, 10, 0, 30)));
        view.Body = body.Hidden().Object;
        return view.Sized(400, 180).With(body);
    }

    private static Row Line(UiRewardedResourcesBase view) => new Row { Spacing = 16, Alignment = Side.Center }.With(
        view.RootIconCurrencyVideo = Labels.Sign(Signs.Rest, 100).Object,
        view.RootIconCurrencyTicket = Labels.Sign(Signs.Ticket, 100).Object,
        view.RootLoaderAd = Labels.Sign(Signs.Clock, 100).Object,
        view.TextRewardAmount = Labels.Number("", 96));
}
