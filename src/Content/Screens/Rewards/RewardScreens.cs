using Content.Models;
using Content.Theme;
using Content.Units;
using Game.Rewards;
using Game.UiViews;

namespace Content.Screens;

/// <summary>What the hero can take or have now, perhaps for an advertisement or a ticket.</summary>
internal static class RewardScreens
{
    public static UiChestReward Chest()
    {
        var view = new UiChestReward { UiCurrencyView = Pieces.Amount(46) };
        return Find(view, "general_take", isBeside: false, view.UiCurrencyView);
    }

    public static UiRwChestHarvestBoostView HarvestBoost()
    {
        var view = new UiRwChestHarvestBoostView
        {
            IncreaseValueText = Labels.Number("", 46),
            TimerText = Labels.Number("", 40),
        };
        Find(view, "general_take", isBeside: true,
            new Row { Spacing = 16, Alignment = Side.Center }.With(
                view.IncreaseValueText, Labels.Sign(Signs.Clock, 44), view.TimerText));
        view.Icon.Picture = Icons.Tool(Gear.Axe, pixels: 512);
        view.Caption.Says(view, "feature_rwchestharvestboost");
        return view;
    }

    public static UiPorterOfferView Porter()
    {
        var view = new UiPorterOfferView { TimerText = Labels.Number("", 40) };
        Find(view, "ui_porter_hire", isBeside: true,
            new Row { Spacing = 16, Alignment = Side.Center }.With(Labels.Sign(Signs.Clock, 44), view.TimerText));
        view.Icon.Picture = new ModelPicture(Icons.Person(Figures.Porter), 512, 512);
        view.Caption.Says(view, "building_caption_BuildingPorterPost");
        return view;
    }

    public static UiAdWarningView AdWarning()
    {
        var view = new UiAdWarningView();
        return view.Stretched().With(new SafeArea().With(
            view.Strip = new Box().Sized(380, Glass.Line).At(Side.Top, 0, -Glass.Edge).And(Motions.Announcement()).With(
                Glass.Plate().Stretched(),
                view.ImageSlider = Bars.Line(Tone.Reward).Along(Side.Bottom, 6, new Margins(16, 16, 0, 6)),
                new Row { Spacing = 16, Alignment = Side.Center }.Stretched(new Margins(0, 0, 0, 8)).With(
                    view.TextCaptionWarning = Glass.Words("", 28),
                    view.Reward = Pieces.Amount(28))).Object));
    }

    /// <summary>It is free, so there is no cross to refuse it with: whoever doesn't want it leaves it where it is.</summary>
    /// <param name="answer">The key of what stands on the button.</param>
    /// <param name="isBeside">The hero stands before it, and a click leads him on.</param>
    /// <param name="parts">What only this popup has.</param>
    public static T Find<T>(T view, string answer, bool isBeside, params ReadOnlySpan<UiPart> parts) where T : UiRewardBase
    {
        Offer(view, null, Pieces.Take(Labels.Bright("", 38).Says(view, answer)),
            Pieces.UseTicket(44, Labels.Number("1", 40)), parts);
        view.ButtonCloseBack.Get<Image>()!.CatchesPointer = !isBeside;
        return view;
    }

    /// <summary>The thing, its name, and one button to get it. What it lay in is in sight above.</summary>
    private static T Offer<T>(T view, Button? close, ButtonRewardSmart way, Button ticket, params ReadOnlySpan<UiPart> parts)
        where T : UiRewardBase
    {
        view.FadeGroup = new FadeGroup();
        var plate = Feasts.Plate(28,
            view.Icon = Pieces.Icon(124),
            new Column { Spacing = 8, Alignment = Side.Left }.With(view.Caption = Feasts.Title(46)).With(parts),
            view.ButtonReward = way.Sized(260, Feasts.ButtonHeight),
            view.ButtonTickets = ticket.Sized(320, Feasts.ButtonHeight));
        if (close is not null)
            plate.With(close);
        var stage = Feasts.Of(plate);
        (view.Body, view.ButtonCloseBack, view.ButtonClose) = (stage.Body, stage.Ground, close ?? stage.Ground);
        return view.Stretched().And(view.FadeGroup, new FocusScope { Cancel = view.ButtonClose, LetsWalk = true }, new Alone()).With(stage.Root);
    }
}
