using Content.Theme;
using Engine.Drawing;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.UiViews;

namespace Content.Screens;

/// <summary>Over a porter who can be hired: what it takes, what he does, and how long he still works.</summary>
public static class HiringSigns
{
    public static UiBotHiringView Offer()
    {
        var view = new UiBotHiringView();
        var offer = new Image(Panels.ShadeBox) { CatchesPointer = false }.Sized(420, 180).At(Side.Bottom).And(Motions.Part()).With(
            WorldSigns.Filling(view.IconProgressBar = new Image(Tone.Reward.Bar)),
            new Row { Spacing = 16, Alignment = Side.Center }.Stretched(new Margins(10, 10, 0, 30)).With(
                view.RootIconCurrencyVideo = Labels.Sign(Signs.Rest, 100).Object,
                view.RootIconCurrencyTicket = Labels.Sign(Signs.Ticket, 100).Object,
                view.RootLoaderAd = Labels.Sign(Signs.Clock, 100).Object,
                Labels.Sign(Signs.ArrowRight, 72, Tone.Buy.Light),
                view.IconResources = Pieces.Icon(110)));
        var time = new Box().Sized(420, 200).At(Side.Bottom).And(Motions.Part()).With(
            WorldSigns.Ring(view.IconProgressBarTimer = WorldSigns.Clock(200, Tone.Buy),
                view.IconResourcesTimer = Pieces.Icon(124)).At(Side.Left),
            view.TextTimer = Labels.Number("", 84).Sized(230, 110).At(Side.Right, 20, 0));
        (view.RootOffer, view.RootTimer) = (offer.Object, time.Hidden().Object);
        return view.Sized(420, 200).At(Side.Bottom).With(offer, time);
    }

    /// <param name="target">What comes of it.</param>
    public static UiRewardedCastlebotInfoView Errand(Picture target)
    {
        var view = new UiRewardedCastlebotInfoView();
        return view.Sized(420, 200).At(Side.Bottom, 0, 190).And(Motions.Part()).With(Panels.Bubble(
            view.IconResourceSource = Pieces.Icon(120), Labels.Sign(Signs.ArrowRight, 80, Tone.Ink),
            view.IconResourceTarget = Labels.Icon(target, 120)).At(Side.Bottom));
    }
}
