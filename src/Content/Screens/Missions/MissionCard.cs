/*
 * Builds the mission card as a tree of parts and stores the parts that change later in view
 * objects, through assignments made inside the tree expression. Missions sets up the root and
 * nests the sections for the active mission, the finished mission and the timer. Those assignments
 * run while the arguments are evaluated, so anything used twice must exist before the expression
 * that places it. Texts start empty, and the static boxes and the template are shared by all
 * cards.
 */
using Content.Clips;
using Content.Theme;
using Game.Goods;
using Game.UiViews;
using Game.World;
using Zindle.Animator;

namespace Content.Screens;

/// <summary>The current mission, in the upper left corner. It needs one line, or two if the title is long.</summary>
internal static class MissionCard
{
    /// <summary>
    /// Applies to the titles of active and finished missions alike. It is an upper limit, so a
    /// short title doesn't widen the card.
    /// </summary>
    private const float TitleWidth = 430;

    /// <summary>
    /// Drawn over RemainingTimeBox in the bar of the timer. Both need the same radius, or the lower
    /// box would show at the corners.
    /// </summary>
    private static readonly RoundedBox PassedTimeBox = new() { Radius = 4, Fill = Tone.Neutral.Light };
    private static readonly RoundedBox RemainingTimeBox = new() { Radius = 4, Fill = Color.White.WithAlpha(0.25f) };

    /// <summary>
    /// Receives a factory for the entry of one currency, and from it the root object instead of the
    /// view.
    /// </summary>
    private static readonly Template<UiItemMissionResourceView> CurrencyTemplate = new("Need", () => RequiredCurrency().Object);

    public static UiMissionsView Missions()
    {
        // The animator has to be set here, since the expression below also attaches it to the box
        // of the card.
        var view = new UiMissionsView { Animator = CreateAnimator() };
        // Timer() is evaluated before ActiveMission is called, so the root view and the row of the
        // active mission hold the same timer. Index 0 on EdgeLine.Tasks puts the card ahead of the
        // message from Messages.NotSaved, which has index 3 on that line.
        return view.Stretched().With(Elements.Edges().With(
            new Box().Fitting().And(new EdgeLineItem(EdgeLine.Tasks, 0), new Column { Alignment = Side.Left }, view.Animator,
                new FadeGroup(), new HudArea()).With(
                // The effects come first, so that they are drawn behind the text of the card.
                view.FxDoneRoot = RewardEffects.Glints().At(Side.Left, 30, 0).Free().Object,
                view.FxRewardRoot = RewardEffects.Glints().At(Side.Left, 30, 0).Free().Object,
                view.UiMissionActiveView = ActiveMission(view.UiTimerMissionView = Timer()),
                view.UiMissionDoneView = DoneMission(),
                view.CompleteMissionDebugBtn = Buttons.WithIcon(Tone.Buy, UiIcons.Check, 60)
                    .At(Side.Right, Side.Left, 12, 0).Free().Hidden(),
                view.MissionNameText = Literal(Labels.Bright("", 22)).Wide(700)
                    .At(Side.BottomLeft, Side.TopLeft, 0, -60).Free().Hidden(),
                view.HintRoot = Elements.Halo().Free().Object)));
    }

    /// <summary>The description of the mission, followed by the missing currencies, the progress or the time left.</summary>
    private static UiMissionActiveView ActiveMission(UiTimerMissionView timer)
    {
        var view = new UiMissionActiveView();
        // Shared by the progress row, which it fades, and the currencies, which hide it through
        // HidesOtherGroup. The timer isn't part of it and stays unaffected.
        var fade = new FadeGroup();
        var progress = new Row { Spacing = 8, Alignment = Side.Left }.High(32).And(fade).With(
            view.Slider = Bars.ThinProgress(Tone.Reward).Sized(60, 7),
            view.TextProgress = HudStyle.Words("", 22));
        // The object of the whole row, so that the bar and its text are shown or hidden together.
        view.RootProgress = progress.Object;
        view.TextCaption = Title(24);
        var plate = HudStyle.Plate();
        // ButtonCard sits on a box without an image of its own, so the plate provides the surface
        // for the pointer.
        plate.CatchesPointer = true;

        // The button comes first, so that it doesn't move when the length of the text changes.
        return view.And(new Row { Spacing = HudStyle.Gap, Alignment = Side.Left }).With(
            view.ButtonFlyToTarget = HudStyle.Button(HudStyle.RowHeight, HudStyle.RowHeight, HudStyle.Icon(UiIcons.Search, 30)),
            new Box().And(new Row { Spacing = 10, Padding = new Margins(8, 14, 3, 3), Alignment = Side.Left },
                view.ButtonCard = new Button()).With(
                plate.Stretched().Free(),
                view.Icon = Elements.Icon(44),
                view.TextCaption, progress, view.UiMissionResourcesView = RequiredCurrencies(fade), timer,
                view.RootIsMock = HudStyle.Icon(UiIcons.Hammer, 24)
                    .At(Side.BottomLeft, 4, 4).Free().Object));
    }

    /// <param name="progress">
    /// Hidden while the currencies are visible, since it would only say that nothing was delivered yet.
    /// </param>
    private static UiMissionResourcesView RequiredCurrencies(FadeGroup progress)
    {
        var view = new UiMissionResourcesView { ColorEnough = Color.White, ColorNotEnough = Tone.Lacking };
        // Must be set before the return, because the same collection is also attached to the row
        // as a component.
        view.CollectionItemMissionResource = new() { CollectionTemplate = CurrencyTemplate };
        return view.High(36).And(new Row { Spacing = 14, Alignment = Side.Left }, Motions.Pop(),
            view.CollectionItemMissionResource, new HidesOtherGroup(progress));
    }

    /// <summary>
    /// Builds the entry for one currency, which CurrencyTemplate uses as its pattern.
    /// </summary>
    private static UiItemMissionResourceView RequiredCurrency()
    {
        // The inner view is created at once, since the expression below calls methods on it and
        // fills its fields.
        var view = new UiItemMissionResourceView { UiCurrencyView = new UiCurrencyView() };
        // The image is fully transparent: it gives the button an area to press without drawing
        // anything. TextHeld belongs to the entry and TextAmount to the inner view, but both have
        // size 25 in one row, so they read as one text.
        return view.Fitting().And(new Row()).With(
            view.Button = new Button { GreysWhenLocked = false }.High(36)
                .And(new Image { Color = Color.Clear }, Panels.Row(4, default)).With(
                    view.UiCurrencyView.Fitting().And(Panels.Row(0, default)).With(
                        view.UiCurrencyView.Icon = Elements.Icon(40),
                        view.TextHeld = HudStyle.Words("", 25),
                        view.UiCurrencyView.TextAmount = HudStyle.Words("", 25)),
                    view.SearchMark = HudStyle.Icon(UiIcons.Search, 22),
                    HudStyle.Icon(UiIcons.Check, 28, Tone.Buy.Light).Hidden()
                        .And(new FadeGroup(), view.ClaimMark = CreateClaimAnimator())));
    }

    private static UiMissionDoneView DoneMission()
    {
        // As in RequiredCurrency, the inner view must exist before the expression below fills it.
        var view = new UiMissionDoneView { UiCurrencyView = new UiCurrencyView(), TextCaption = Title(24) };
        // The plate comes first to be drawn behind the rest, and is free so that it takes no place
        // in the row.
        return view.And(new Row { Spacing = 10, Padding = new Margins(12, 6, 3, 3), Alignment = Side.Left }).With(
            HudStyle.Plate().Stretched().Free(),
            HudStyle.Icon(UiIcons.Check, 34, Tone.Buy.Light),
            view.TextCaption,
            view.UiCurrencyView.High(44).And(Panels.Row(6, default)).With(
                view.UiCurrencyView.Icon = Elements.Icon(40), view.UiCurrencyView.TextAmount = HudStyle.Words("", 26)),
            view.ButtonGetReward = Buttons.Of(Tone.Buy, Labels.Bright("", 25).Localized(view, "general_take"))
                .Sized(150, 44).AsDefault());
    }

    private static UiTimerMissionView Timer()
    {
        var view = new UiTimerMissionView();
        // Both images cover the full 90 by 7. The one for the passed time comes last, so that it
        // is drawn on top.
        var bar = new Box().Sized(90, 7).With(
            new Image(RemainingTimeBox) { CatchesPointer = false }.Stretched(),
            view.ImageSliderProgress = new Image(PassedTimeBox) { CatchesPointer = false }.Stretched());
        return view.High(32).And(new Row { Spacing = 12, Alignment = Side.Left }).With(
            HudStyle.Icon(UiIcons.Clock, 26), bar, view.TextTimer = HudStyle.Words("", 23));
    }

    /// <summary>
    /// The keys are the names that UiMissionsView plays. IsUnscaled isn't set, unlike in
    /// Motions.Of, so these clips don't run while the game is paused. Key times are fractions of
    /// the duration: ActiveMissionDone grows to 1.1 within 0.225 of its 0.9 seconds, stays opaque
    /// until 0.891 and vanishes in the remaining 0.009.
    /// </summary>
    private static ZindleAnimator CreateAnimator() => new()
    {
        Clips = new()
        {
            { UiMissionsView.ActiveMissionArrive, Appear(0.5f) },
            { UiMissionsView.ActiveMissionNew, Appear(0.5f) },
            { UiMissionsView.MissionRewardNew, Appear(0.5f) },
            { UiMissionsView.ActiveMissionDone, Disappear(0.9f) },
            { UiMissionsView.MissionRewardGet, Disappear(0.5f) },
        },
    };

    /// <summary>
    /// Changes the given text and returns the same object, so that it can be used inside the tree
    /// expression.
    /// </summary>
    private static Text Literal(Text text)
    {
        text.IsLiteral = true;
        return text;
    }

    /// <summary>
    /// Wrapping works together with the maximum width: a title that needs 600 units on one line is
    /// broken into two.
    /// </summary>
    private static Text Title(float size)
    {
        var text = HudStyle.Words("", size);
        text.Wraps = true;
        text.Alignment = Side.Left;
        text.MaxWidth = TitleWidth;
        return text;
    }

    /// <summary>
    /// Both clips end at full size and opacity. "doned" takes 0.01 seconds, so it shows the final
    /// state practically at once, while "done" visibly grows for 0.2 seconds.
    /// </summary>
    private static ZindleAnimator CreateClaimAnimator() => new()
    {
        Clips = new() { { "done", Appear(0.2f) }, { "doned", Appear(0.01f) } },
    };

    /// <summary>
    /// An animation without a fade, since half-transparent text in front of the world is hard to read.
    /// </summary>
    private static ZindleAnimationClip Appear(float seconds) =>
        Moves.Size(seconds, size: new() { { 0, 0.7f }, { 1, 1, Ease.OutBack } }, alpha: new() { { 0, 1 } });

    /// <summary>An animation that grows slightly and then disappears.</summary>
    private static ZindleAnimationClip Disappear(float seconds) =>
        Moves.Size(seconds,
            size: new() { { 0, 1 }, { 0.25f, 1.1f, Ease.OutBack }, { 1, 1.1f } },
            alpha: new() { { 0.99f, 1 }, { 1, 0 } });
}
