using Content.Models;
using Content.Theme;
using Content.Units;
using Game.UiViews;

namespace Content.Screens;

/// <summary>Popups for rewards that the hero finds. Some need an advertisement or a ticket.</summary>
internal static class RewardScreens
{
    public static UiChestReward Chest()
    {
        var view = new UiChestReward { UiCurrencyView = Elements.Amount(46) };
        return FoundReward(view, "general_take", isHeroInFront: false, view.UiCurrencyView);
    }

    public static UiRwChestHarvestBoostView HarvestBoost()
    {
        var view = new UiRwChestHarvestBoostView
        {
            IncreaseValueText = Labels.Number("", 46),
            TimerText = Labels.Number("", 40),
        };
        FoundReward(view, "general_take", isHeroInFront: true,
            new Row { Spacing = 16, Alignment = Side.Center }.With(
                view.IncreaseValueText, Labels.Icon(UiIcons.Clock, 44), view.TimerText));
        view.Icon.Picture = Icons.Tool(Gear.Axe, pixels: 512);
        view.Caption.Localized(view, "feature_rwchestharvestboost");
        return view;
    }

    public static UiPorterOfferView Porter()
    {
        var view = new UiPorterOfferView { TimerText = Labels.Number("", 40) };
        FoundReward(view, "ui_porter_hire", isHeroInFront: true,
            new Row { Spacing = 16, Alignment = Side.Center }.With(Labels.Icon(UiIcons.Clock, 44), view.TimerText));
        view.Icon.Picture = new ModelPicture(Icons.Person(Figures.Porter), 512, 512);
        view.Caption.Localized(view, "building_caption_BuildingPorterPost");
        return view;
    }

    public static UiAdWarningView AdWarning()
    {
        var view = new UiAdWarningView();
        return view.Stretched().With(new SafeArea().With(
            view.Strip = new Box().Sized(380, HudStyle.RowHeight).At(Side.Top, 0, -HudStyle.Edge)
                .And(Motions.Announcement()).With(
                HudStyle.Plate().Stretched(),
                view.ImageSlider = Bars.ThinProgress(Tone.Reward).Along(Side.Bottom, 6, new Margins(16, 16, 0, 6)),
                new Row { Spacing = 16, Alignment = Side.Center }.Stretched(new Margins(0, 0, 0, 8)).With(
                    view.TextCaptionWarning = HudStyle.Words("", 28),
                    view.Reward = Elements.Amount(28))).Object));
    }

    /// <summary>
    /// The popup for something that the hero has found: its icon, its name, and a single button. The object that contains the
    /// reward stays visible above. There is no close button, since the player can simply leave.
    /// </summary>
    /// <param name="answer">Localization key of the button's text.</param>
    /// <param name="isHeroInFront">
    /// Whether the hero stands in front of the object, so that clicks on the background have to move him.
    /// </param>
    /// <param name="parts">Additional elements of this popup.</param>
    private static T FoundReward<T>(T view, string answer, bool isHeroInFront, params ReadOnlySpan<UiPart> parts)
        where T : UiRewardBase
    {
        var rewardButton = Elements.RewardButton(Labels.Bright("", 38).Localized(view, answer));
        var ticketButton = Elements.TicketButton(44, Labels.Number("1", 40));
        view.FadeGroup = new FadeGroup();
        var plate = RewardLayouts.Plate(28,
            view.Icon = Elements.Icon(124),
            new Column { Spacing = 8, Alignment = Side.Left }.With(view.Caption = RewardLayouts.Title(46)).With(parts),
            view.ButtonReward = rewardButton.Sized(260, RewardLayouts.ButtonHeight),
            view.ButtonTickets = ticketButton.Sized(320, RewardLayouts.ButtonHeight));

        // The plate catches clicks that just miss a button. They would close the offer otherwise.
        plate.Get<Image>()!.CatchesPointer = true;
        var stage = RewardLayouts.Of(plate);
        stage.Background.Get<Image>()!.CatchesPointer = !isHeroInFront;
        view.Body = stage.Body;
        view.ButtonCloseBack = stage.Background;
        view.ButtonClose = stage.Background;
        return view.Stretched()
            .And(view.FadeGroup, new FocusScope { Cancel = view.ButtonClose, AllowsWalking = true }, new HidesUiBehind())
            .With(stage.Root);
    }
}
