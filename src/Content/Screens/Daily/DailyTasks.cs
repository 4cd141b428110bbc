/*
 * Builds the daily missions tab: a row of mission cards on the shelf and, above it, a points bar
 * with reward chests, a timer and the details of the chosen card. Page creates one toggle group
 * and one details box and passes both to Task through the collection's template, so that the cards
 * share a single selection and a single place for their text. Elements that change are kept in
 * fields of the views, with texts that start empty.
 */
using Content.Models;
using Content.Theme;
using Game.UiViews;

namespace Content.Screens;

/// <summary>The page with the daily missions.</summary>
internal static class DailyTasks
{
    private const float Width = 200;
    private const float Height = 226;

    public static UiTabDailyMissionView Page()
    {
        var view = new UiTabDailyMissionView();
        var tasks = ShelfWindow.EntryRow();
        var group = new ToggleGroup();
        var detailsArea = new Box().Sized(ShelfWindow.Width, 110).At(Side.Bottom, 0, 4);
        view.CollectionDailyMissionItems = new()
        {
            CollectionTemplate = new("Task", () => Task(group, detailsArea).Object),
            CollectionRoot = tasks.Object,
        };

        // Passed to the progress bar below as its content, so the chests are laid out relative to
        // the bar and not to the page.
        var chests = new Box().Stretched();
        view.CollectionDailyRewardChests = new()
        {
            CollectionTemplate = DailyScreens.Chest(Props.ChestBox, Props.ChestLid),
            CollectionRoot = chests.Object,
        };

        var timer = Prices.TimerCaption(view.TextCaptionTimer = Labels.Number("", 30)).At(Side.Top, 0, -206);
        view.TimerRoot = timer.Object;
        // The bar starts at 142 and the points icon ends at 16 + 150 = 166. The icon is added
        // later, so it covers the first 24 units of the bar.
        return view.Stretched().And(view.CollectionDailyMissionItems, view.CollectionDailyRewardChests).With(
            DailyScreens.Shelf.Details(
                // The timer comes first, so that the content of a chest is drawn in front of it.
                timer,
                view.SliderChestsProgress = Bars.Progress(Tone.Reward, 620, 48, chests).At(Side.TopLeft, 142, -70),
                view.PointsFlyTarget = new Box().Sized(150, 150).At(Side.TopLeft, 16, -18).With(
                    Pictures.WithShadow(ModelIcons.Of(Goods.FlowerBadge), 150),
                    view.TextPointsCounter = Labels.Number("", 54).Stretched(new Margins(8, 0))).RectOf(),
                detailsArea),
            DailyScreens.Shelf.ShelfContent(tasks.Stretched()));
    }

    private static UiDailyMissionItem Task(ToggleGroup group, Box detailsArea)
    {
        // The negative margin lets the frame reach 6 units past the card on each side, which makes
        // it 212 by 238.
        var selectionFrame = new Image(Panels.HaloBox) { CatchesPointer = false }.Stretched(-6);
        var view = new UiDailyMissionItem
        {
            Choice = new Toggle { Group = group, OnLook = selectionFrame },
            ButtonGo = Buttons.WithIcon(Tone.Neutral, UiIcons.Search, 104),
            TextMission = Elements.Advice(36, 640),
        };
        view.StateReady = new Box().Stretched().With(
            new Image(Panels.SpecialBox) { CatchesPointer = false }.Stretched(),
            view.ButtonClaim = Buttons.Free(Labels.Bright("", 34).Localized(view, "general_take"))
                .Along(Side.Bottom, 64, new Margins(10, 10, 0, 16))).Object;
        // The width of 0 has no effect, as the bar is stretched into the box below: 200 - 14 - 14
        // = 172.
        view.SliderProgress = Bars.Progress(Tone.Neutral, 0, 46, view.TextProgress = Labels.Number("", 28).Stretched());
        view.StateRegular = new Box().Along(Side.Bottom, 46, new Margins(14, 14, 0, 24))
            .With(view.SliderProgress.Stretched()).Object;

        // Later children are drawn in front, so the tint of a completed mission covers the card
        // and its states, but not the icon or the reward. The mission's text and ButtonGo go to
        // the shared details area instead of the card.
        return view.Sized(Width, Height).And(view.ZindleAnimator = Motions.Press()).With(
            view.Choice.Stretched().And(new Image { Color = Color.Clear }).With(
                Panels.Card().Stretched(),
                view.StateReady, view.StateRegular,
                selectionFrame,
                view.StateCompleted = new Image(Panels.CardBox) { CatchesPointer = false, Color = DailyScreens.ClaimedColor }
                    .Stretched().With(Prices.CheckMark(64).At(Side.Bottom, 0, 22)).Object,
                view.Icon = Elements.Icon(124).At(Side.Center, -12, 28),
                view.RewardMissionRoot = Pictures.WithShadow(ModelIcons.Of(Goods.FlowerBadge), 84).At(Side.TopRight, 2, 4)
                    .With((view.TextCaptionRewardMission = Labels.Number("", 34)).Stretched(new Margins(0, 0, 6, 0))).RectOf()),
            Choices.Details(view.Choice, detailsArea, new Row { Spacing = 14, Alignment = Side.Center }.Stretched().With(
                Panels.Shade().And(Panels.Row(0, new Margins(30, 24))).Fitting().With(view.TextMission), view.ButtonGo)));
    }
}
