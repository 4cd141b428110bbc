using Content.Models;
using Content.Theme;
using Content.Units;
using Engine.Drawing;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.UiViews;

namespace Content.Screens;

/// <summary>What can be had for an advertisement or a ticket.</summary>
internal static class RewardScreens
{
    public static UiChestReward Chest()
    {
        var view = new UiChestReward { UiCurrencyView = Pieces.Amount(46) };
        return Offer(view, Labels.Bright("", 34).Says(view, "general_take"), view.UiCurrencyView);
    }

    public static UiRwChestHarvestBoostView HarvestBoost()
    {
        var view = new UiRwChestHarvestBoostView
        {
            IncreaseValueText = Labels.Number("", 46),
            TimerText = Labels.Number("", 40),
        };
        Offer(view, Labels.Bright("", 34).Says(view, "general_take"),
            new Row { Spacing = 16, Alignment = Side.Center }.With(
                view.IncreaseValueText, Labels.Sign(Signs.Clock, 44), view.TimerText));
        view.Icon.Picture = Icons.Tool(Tools.Axe, pixels: 512);
        view.Caption.Says(view, "feature_rwchestharvestboost");
        return view;
    }

    public static UiPorterOfferView Porter()
    {
        var view = new UiPorterOfferView { TimerText = Labels.Number("", 40) };
        Offer(view, Labels.Bright("", 34).Says(view, "ui_porter_hire"),
            new Row { Spacing = 16, Alignment = Side.Center }.With(Labels.Sign(Signs.Clock, 44), view.TimerText));
        view.Icon.Picture = new ModelPicture(Icons.Person(Figures.Porter)(), 512, 512);
        view.Caption.Says(view, "building_caption_BuildingPorterPost");
        return view;
    }

    public static UiBallistaOfferView Ballista()
    {
        var view = new UiBallistaOfferView();
        Offer(view, Labels.Bright("", 34).Says(view, "ui_ballista_fire"));
        view.Icon.Picture = new ModelPicture(Pictures.Put(Props.Ballista[2]), 512, 512);
        view.Caption.Says(view, "building_caption_BuildingBallista");
        return view;
    }

    public static UiAdWarningView AdWarning()
    {
        var view = new UiAdWarningView();
        return view.Stretched().With(new SafeArea().With(
            view.Strip = new Box().Sized(380, Glass.Line).At(Side.Top, 0, -Glass.Edge).And(Motions.Part()).With(
                Glass.Plate().Stretched(),
                view.ImageSlider = Bars.Line(Tone.Reward).Along(Side.Bottom, 6, new Margins(16, 16, 0, 6)),
                new Row { Spacing = 16, Alignment = Side.Center }.Stretched(new Margins(0, 0, 0, 8)).With(
                    view.TextCaptionWarning = Glass.Words("", 28),
                    view.Reward = Pieces.Amount(28))).Object));
    }

    /// <summary>The thing, its name, and one button to get it. What it lay in is in sight above.</summary>
    /// <param name="gain">What a ticket gives, to stand on its button.</param>
    /// <param name="parts">What only this popup has.</param>
    public static T Offer<T>(T view, Text gain, params ReadOnlySpan<UiPart> parts)
        where T : UiRewardBase
    {
        view.ButtonClose = Buttons.Close().Sized(64, 64);
        view.FadeGroup = new FadeGroup();
        var stage = Feasts.Of(isWon: false, Feasts.Plate(28,
            view.Icon = Pieces.Icon(170),
            new Column { Spacing = 8, Alignment = Side.Left }.With(view.Caption = Feasts.Title(46)).With(parts),
            view.ButtonReward = Pieces.Rest(view, 44).Sized(240, Feasts.ButtonHeight),
            view.ButtonTickets = Pieces.UseTicket(44, gain).Sized(320, Feasts.ButtonHeight),
            view.ButtonClose));
        (view.Body, view.ButtonCloseBack) = (stage.Body, stage.Ground);
        return view.Stretched().And(view.FadeGroup, new FocusScope { Cancel = view.ButtonClose }, new Alone()).With(stage.Root);
    }
}
