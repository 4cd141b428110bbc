using Content.Theme;
using Engine.Drawing;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Rewards;

namespace Content.Screens;

/// <summary>Over a porter who can be hired: what it takes, what he does, and how long he still works.</summary>
public static class HiringSigns
{
    public static UiBotHiringView Offer()
    {
        var view = new UiBotHiringView();
        var offer = Tags.Board(
            Tags.Line(view.IconResources = new Image { CatchesPointer = false }, new Row { Alignment = Side.Left }.Fitting()
                .InPlaceOfNumber().With(
                    view.RootIsFree = Labels.Sign(Signs.Gift, 84).Hidden().Object,
                    view.RootIconCurrencyVideo = Labels.Sign(Signs.Rest, 84).Object,
                    view.RootIconCurrencyTicket = Labels.Sign(Signs.Ticket, 84).Object,
                    view.RootLoaderAd = Labels.Sign(Signs.Clock, 84).Object)),
            Tags.Progress(view.IconProgressBar = new Image(Tone.Reward.Bar))).At(Side.Bottom).And(Motions.Part());
        var time = Tags.Board(
            new Box().Lay(view.IconResourcesTimer = new Image { CatchesPointer = false }, view.TextTimer = Labels.Number("", 74)),
            Tags.Progress(view.IconProgressBarTimer = new Image(Tone.Buy.Bar))).At(Side.Bottom).And(Motions.Part());
        (view.RootOffer, view.RootTimer) = (offer.Object, time.Hidden().Object);
        return view.Sized(Tags.Width, 170).At(Side.Bottom).With(offer, time);
    }

    /// <param name="target">What comes of it.</param>
    public static UiRewardedCastlebotInfoView Errand(Picture target)
    {
        var view = new UiRewardedCastlebotInfoView();
        return view.Sized(Tags.Width, 120).At(Side.Bottom, 0, 180).And(Motions.Part()).With(
            new Image(Tags.Box) { CatchesPointer = false }.Stretched(),
            new Row { Spacing = 8, Alignment = Side.Center }.Stretched().With(view.IconResourceSource = Pieces.Icon(94),
                Labels.Sign(Signs.ArrowRight, 64, Tone.Buy.Light), Labels.Icon(target, 94)));
    }
}
