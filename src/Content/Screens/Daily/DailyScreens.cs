/*
 * Builds the daily window with its two tabs, rewards and missions, and the HUD button for it.
 * Activity puts the tabs on the static Shelf, and Gifts lays out the rewards: six equal days, a
 * wider last day, and a progress bar with chests. Day and LastDay both go through Frame, which
 * creates the objects for the states of a day. Chests and reward slots come from templates, so the
 * collections can create as many as they need. The views hold references to these state objects
 * and switch between them.
 */
using Content.Models;
using Content.Theme;
using Content.Units;
using Game.Ui;
using Game.UiViews;
using Game.World;

namespace Content.Screens;

/// <summary>The window with the daily rewards and missions, and the button that opens it.</summary>
internal static class DailyScreens
{
    /// <summary>The shelf with the rewards of the week or the missions of the day.</summary>
    public static readonly ShelfWindow Shelf = new(276);

    /// <summary>Days of the week before the last one, whose reward is larger.</summary>
    private const int RegularDays = 6;

    /// <summary>
    /// With the gaps of 12 that Gifts sets, the seven frames need 6 × 206 + 436 + 6 × 12 = 1744 in
    /// width. Check this sum against the shelf before widening a day.
    /// </summary>
    private const float DayWidth = 206;
    private const float LastDayWidth = 436;
    private const float DayHeight = 230;

    /// <summary>Colour of cards whose reward has been claimed.</summary>
    public static readonly Color ClaimedColor = Color.Hex("#E9DDC8");

    /// <summary>
    /// The tabs are assigned to the view first because the pages of the window are made from them.
    /// The window's own object also serves as the toggle group.
    /// </summary>
    public static UiDailyActivityView Activity()
    {
        var view = new UiDailyActivityView { FadeGroup = new FadeGroup() };
        view.UiTabDailyRewardView = Gifts();
        view.UiTabDailyMissionView = DailyTasks.Page();
        var window = Shelf.Window(view.TextCaption = Labels.Bright("", 50), view.ButtonClose = Buttons.Close(),
            new Page(ModelIcons.Of(Presents.Gift), view.UiTabDailyRewardView),
            new Page(ModelIcons.Of(Goods.FlowerBadge), view.UiTabDailyMissionView));
        view.ToggleGroup = window.Object;

        return view.Stretched().And(view.FadeGroup).With(
            view.ButtonCloseBack = Buttons.Background(),
            Shelf.BehindShelf(Elements.Greeter(Figures.Porter, Pictures.Put(Presents.Gift, 0.6f, 0, 0.3f, 20, 0.75f),
                Pictures.Put(Presents.Gift, -0.4f, -0.04f, 0.4f, -14, 0.45f))),
            Elements.Balance(),
            view.Body = window.RectOf());
    }

    /// <summary>
    /// The animator sits on the inner box, so the outer box, which has the fixed size and the place
    /// in the edge line, isn't the animated one. The badge is both a child of the button and the
    /// root that the attention state shows or hides.
    /// </summary>
    public static UiDailyRewardsButtonView OpenButton()
    {
        var view = new UiDailyRewardsButtonView { ZindleAnimator = Motions.WindowButton() };
        var badge = HudButtonRow.Badge();
        view.AttentionState = new AttentionState { AttentionRoot = badge.Object };
        view.Button = HudButtonRow.Button(ModelIcons.Of(Presents.Gift));
        return view.Stretched().And(view.AttentionState).With(Elements.Edges().With(
            new Box().Sized(HudButtonRow.Size, HudButtonRow.Size)
                .And(new EdgeLineItem(EdgeLine.WindowButtons, 4), new HudArea()).With(
                view.Visual = new Box().Stretched().And(view.ZindleAnimator).With(
                    view.Button.Stretched().With(badge,
                        HudButtonRow.Tip(view.Button, isForced: null,
                            HudStyle.Words("", 23).Localized(view, "feature_dailyreward")))).Object)));
    }

    /// <summary>A chest on a progress bar, with its number on a small plate.</summary>
    public static Template<UiDailyRewardChestView> Chest(Mesh box, Mesh lid) => new("Chest", () =>
    {
        var view = new UiDailyRewardChestView { ZindleAnimator = Motions.Press() };
        // One picture serves the three states below, which differ in size, light, opacity and
        // marks.
        var picture = Pictures.Group(192, 192, 24, 20, () => [Pictures.Chest(box, lid)]);
        var number = Labels.Number("", 32);
        view.TextDayCount = number;
        view.UiChestRewardsPopUpView = Preview();

        // The transparent image gives the button a surface for the pointer over its whole area.
        // The ready state is larger, 136 instead of 122, and has a light and a dot; the open one
        // is faded behind a check mark. The number plate comes after the states, so it stays in
        // front of whichever is shown, and ignores the pointer so as not to block the button.
        return view.Sized(130, 130).At(Side.Left, Side.Center, 0, 4).And(view.ZindleAnimator).With(
            view.ButtonSelect = new Button { GreysWhenLocked = false }.Stretched().And(new Image { Color = Color.Clear }).With(
                view.StateReady = new Box().Stretched().With(RewardEffects.Light(300).At(Side.Center),
                    Pictures.WithShadow(picture, 136).At(Side.Center), Badges.Dot(32).At(Side.TopRight, 2, 4)).Object,
                view.StateClose = new Box().Stretched().With(Pictures.WithShadow(picture, 122).At(Side.Center)).Object,
                view.StateOpen = new Box().Stretched().With(Faded(picture, 122), Prices.CheckMark(54).At(Side.Center)).Object,
                new Image(Tone.Neutral.Plate) { CatchesPointer = false }.Sized(72, 44).At(Side.Bottom, 0, -14)
                    .With(number.Stretched())),
            view.UiChestRewardsPopUpView.At(Side.Bottom, Side.Top, 0, -22)).Object;
    });

    /// <summary>
    /// Each call makes a new template for the given size, and each entry gets its own view.
    /// </summary>
    public static Template<SlotRewardCommonView> Slot(float size) =>
        new("Slot", () => Slot(new SlotRewardCommonView(), size).Object);

    /// <summary>
    /// The array receives the days in order, so index 0 is the first day and index 5 the sixth. The
    /// last day isn't in it: it has its own field, and code that goes through all seven has to
    /// handle both.
    /// </summary>
    private static UiTabDailyRewardView Gifts()
    {
        var view = new UiTabDailyRewardView();
        var days = ShelfWindow.EntryRow();
        days.Spacing = 12;
        for (var i = 0; i < RegularDays; i++)
        {
            var day = Day();
            view.ArrayDailyRewardDayFrames.Add(day);
            days.With(day);
        }

        // This box is both the root in which the chests are created and the content given to the
        // progress bar, which is how the chests come to lie on the bar.
        var chests = new Box().Stretched();
        view.CollectionDailyRewardChests = new()
        {
            CollectionTemplate = Chest(Props.ChestBox, Props.ChestLid),
            CollectionRoot = chests.Object,
        };

        var timer = Prices.TimerCaption(view.TextCaptionTimer = Labels.Number("", 30)).At(Side.Top, 0, -206);
        view.TimerRoot = timer.Object;
        // The plate with the day counter covers 16 to 140 from the left and the bar starts at 122,
        // so the plate hides the first 18 of the bar. It has to come after the bar for that.
        return view.Stretched().And(view.CollectionDailyRewardChests).With(
            Shelf.ShelfContent(days.Stretched().With(
                (view.Day7DailyRewardDayFrameView = LastDay(view)).Sized(LastDayWidth, DayHeight))),
            Shelf.Details(
                // The timer comes first, so that the content of a chest is drawn in front of it.
                timer,
                view.SliderProgress = Bars.Progress(Tone.Reward, 660, 48, chests).At(Side.TopLeft, 122, -70),
                new Image(Panels.SpecialBox) { CatchesPointer = false }.Sized(124, 124).At(Side.TopLeft, 16, -34)
                    .With(Elements.Centred(view.TextCaptionDayCounter = Labels.Plain("", 68)).Stretched())));
    }

    /// <summary>
    /// The slot is created first because it is needed twice: as the reference in the view and as
    /// the gift that Frame places in the column.
    /// </summary>
    private static UiDailyRewardDayFrameView Day()
    {
        var slot = new SlotRewardCommonView();
        return Frame(new UiDailyRewardDayFrameView { SlotRewardCommonView = slot }, Panels.CardBox, Panels.SpecialBox,
            Elements.Centred(Labels.Plain("", 30)), Slot(slot, 112)).Sized(DayWidth, DayHeight);
    }

    /// <summary>
    /// Unlike a regular day, this one can hold several rewards, so its slots come from a collection
    /// that belongs to the tab's view and not to the frame. The caller sets the size of the frame.
    /// </summary>
    private static UiDailyRewardDayFrameView LastDay(UiTabDailyRewardView view)
    {
        var slots = new Row { Spacing = 8, Alignment = Side.Center };
        view.CollectionSlotRewardCommon7Day = new() { CollectionTemplate = Slot(82), CollectionRoot = slots.InRect().Object };
        var treasure = Pictures.Group(300, 260, 22, 16, static () => [Pictures.Chest(Props.ChestBox, Props.ChestLid,
            Goods.GoldKey, Goods.Coin, Goods.Gem, Goods.Coin, Goods.GoldKey, Goods.Coin, Goods.Gem, Goods.Coin, Goods.Coin)]);
        // The box is 112 high like the slot of a regular day, which keeps the buttons level; the
        // larger chest sticks out of it. The margins leave 436 - 160 - 10 = 266 for the slots,
        // enough for three: 3 × 82 + 2 × 8 = 262.
        return Frame(new UiDailyRewardDayFrameView(), Panels.SpecialBox, Panels.SpecialBox,
            Elements.Centred(Labels.Plain("", 34)),
            new Box().Sized(LastDayWidth, 112).And(view.CollectionSlotRewardCommon7Day).With(
                Pictures.WithShadow(treasure, 170).At(Side.Left, 6, 6),
                slots.Stretched(new Margins(160, 10, 0, 0))));
    }

    /// <param name="waitingBox">Background before the day of the reward.</param>
    /// <param name="readyBox">Background while the reward can be claimed.</param>
    private static UiDailyRewardDayFrameView Frame(UiDailyRewardDayFrameView frame, Picture waitingBox, Picture readyBox,
        Text day, UiPart gift)
    {
        // Must be set before the next line, which attaches it to the frame. The backgrounds of the
        // states come first among the children, so that the caption and the gift are drawn in
        // front of them. The light of 760 is far larger than a card, so the mask with its rounded
        // corners is needed to keep it inside.
        frame.ZindleAnimator = Motions.Gift();
        return frame.And(frame.ZindleAnimator).With(
            frame.StateRegular = new Image(waitingBox) { CatchesPointer = false }.Stretched().Object,
            frame.StateCollected = new Image(Panels.CardBox) { CatchesPointer = false, Color = ClaimedColor }.Stretched()
                .With(Prices.CheckMark(84).At(Side.Center, 0, -14)).Object,
            frame.StateReady = new Image(readyBox) { CatchesPointer = false }.Stretched().Object,
            frame.ReadyShineRoot = new Box().Stretched(8).And(new Mask { Radius = 26 })
                .With(RewardEffects.Light(760).At(Side.Center)).Object,
            (frame.TextCaptionDay = day).Along(Side.Top, 40, new Margins(0, 0, 6, 0)),
            // The column centres the reward when the button is hidden.
            new Column { Spacing = 4, Alignment = Side.Center }.Stretched(new Margins(0, 0, 42, 10)).With(
                gift,
                frame.ButtonSelect = Buttons.Of(Tone.Buy, Labels.Bright("", 36).Localized(frame, "general_take"))
                    .Sized(184, 64)));
    }

    /// <summary>
    /// The three kinds of content lie on top of each other at the same size, so a slot is meant to
    /// show one of them at a time.
    /// </summary>
    private static SlotRewardCommonView Slot(SlotRewardCommonView view, float size) => view.Sized(size, size).With(
        view.SlotItemCurrencyView = Cells.Good(size).At(Side.Center),
        view.SlotItemView = Cells.Item(new UiInventoryCellSlot(), size).At(Side.Center),
        view.SlotSkinView = Elements.Icon(size).At(Side.Center));

    /// <summary>
    /// Belongs to a single chest, which places it with its top edge 22 below the chest. The outer
    /// part fits its content, so the bubble grows with the number of rewards.
    /// </summary>
    private static UiChestRewardsPopUpView Preview()
    {
        var view = new UiChestRewardsPopUpView();

        // The popup is below its chest: above it, it would overlap the title.
        var slots = Panels.Row(10, new Margins(22, 14));
        view.CollectionSlotRewardCommon = new() { CollectionTemplate = Slot(110), CollectionRoot = slots.InRect().Object };
        return view.Fitting().And(new Row(), view.CollectionSlotRewardCommon, Motions.Pop())
            .With(slots.And(new Image(Panels.BubbleBox)));
    }

    /// <summary>
    /// Ignores the pointer, so that clicks reach the chest's button behind it.
    /// </summary>
    private static Image Faded(Picture picture, float size) =>
        new Image(picture) { CatchesPointer = false, Color = Color.White.WithAlpha(0.45f) }.Sized(size, size).At(Side.Center);
}
