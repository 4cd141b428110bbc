using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Tweens;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Goods;
using Game.Guide;
using Game.UiViews;
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Screens;

/// <summary>What to do next, below the player's level.</summary>
internal static class MissionCard
{
    private const float Width = 440;

    private static readonly RoundedBox TimePassed = new() { Radius = 4, Fill = Tone.Neutral.Color };
    private static readonly RoundedBox TimeLeft = new() { Radius = 4, Fill = Color.White.WithAlpha(0.25f) };

    private static readonly Template<UiItemMissionResourceView> NeedTemplate = new("Need", () => Need().Object);

    public static UiMissionsView Missions()
    {
        var view = new UiMissionsView { Animator = Motion() };
        return view.Stretched().With(Pieces.Edges().With(
            new Box().Wide(Width).Fitting(Axes.Vertical).At(Side.TopLeft, Glass.Edge, -Glass.Edge - Glass.Line - Glass.Gap)
                .And(new Column { Stretches = true }, view.Animator, new FadeGroup(), new HudArea()).With(
                view.UiMissionActiveView = Active(view.UiTimerMissionView = Timer()),
                view.UiMissionDoneView = Done(),
                view.CompleteMissionDebugBtn = Buttons.WithSign(Tone.Buy, Signs.Check, 60)
                    .At(Side.Right, Side.Left, 12, 0).Free().Hidden(),
                view.MissionNameText = Literal(Labels.Bright("", 22)).Wide(700)
                    .At(Side.BottomLeft, Side.TopLeft, 0, -60).Free().Hidden(),
                view.FxDoneRoot = Shines.Confetti().At(Side.Center).Free().Object,
                view.FxRewardRoot = Shines.Confetti().At(Side.Left, 60, 0).Free().Object,
                view.HintRoot = Pieces.Halo().Free().Object)));
    }

    /// <summary>
    /// One line says what is to be done, the other what is missing for it, how much of it is done, or how long it takes yet.
    /// </summary>
    private static UiMissionActiveView Active(UiTimerMissionView timer)
    {
        var view = new UiMissionActiveView();
        var fade = new FadeGroup();
        var progress = new Row { Spacing = 12, Alignment = Side.Left }.High(32).And(fade).With(
            view.Slider = Bars.Line(Tone.Reward).High(9).Growing(),
            view.TextProgress = Glass.Words("", 23));
        view.RootProgress = progress.Object;
        view.TextCaption = Wrapped(Glass.Words("", 25));
        return view.And(new Row { Spacing = 10, Padding = new Margins(8, 8, 8, 8), Alignment = Side.Left }).With(
            Glass.Plate().Stretched().Free(),
            view.Icon = Pieces.Icon(70),
            new Column { Alignment = Side.Left, Stretches = true }.Growing().With(
                view.TextCaption, progress, view.UiMissionResourcesView = Needs(fade), timer),
            view.ButtonFlyToTarget = Glass.Button(46, 46, Glass.Sign(Signs.Search, 32)),
            view.RootIsMock = Glass.Sign(Signs.Hammer, 28)
                .At(Side.BottomLeft, 6, 6).Free().Object);
    }

    /// <param name="progress">It would only say that nothing is done yet.</param>
    private static UiMissionResourcesView Needs(FadeGroup progress)
    {
        var view = new UiMissionResourcesView { ColorEnough = Color.White, ColorNotEnough = Color.Hex("#FFC46B") };
        view.CollectionItemMissionResource = new() { CollectionTemplate = NeedTemplate };
        return view.High(36).And(new Row { Spacing = 14, Alignment = Side.Left }, Motions.Part(),
            view.CollectionItemMissionResource, new InPlaceOf(progress)).With(
            view.SubjectRoot = new Box().Sized(36, 36).Hidden().With(view.Subject = Pieces.Icon(36)).Object);
    }

    private static UiItemMissionResourceView Need()
    {
        var view = new UiItemMissionResourceView { UiCurrencyView = new UiCurrencyView() };
        var (button, hint) = (new Button { GreysWhenLocked = false }, new FadeGroup());
        return view.Fitting().And(new Row()).With(
            view.Button = button.High(36).And(new Image { Color = Color.Clear }, Panels.Line(4, default)).With(
                    view.UiCurrencyView.Fitting().And(Panels.Line(0, default)).With(
                        view.UiCurrencyView.Icon = Pieces.Icon(40),
                        view.TextHeld = Glass.Words("", 25),
                        view.UiCurrencyView.TextAmount = Glass.Words("", 25)),
                    view.SearchMark = Glass.Sign(Signs.Search, 22)
                        .And(hint, new UnderPointer(button, hint)),
                    Glass.Sign(Signs.Check, 28, Tone.Buy.Light).Hidden()
                        .And(new FadeGroup(), view.ClaimMark = Claim())));
    }

    private static UiMissionDoneView Done()
    {
        var view = new UiMissionDoneView { UiCurrencyView = new UiCurrencyView() };
        view.TextCaption = Wrapped(Glass.Words("", 22));
        return view.High(102).With(
            Glass.Plate().Stretched(),
            Glass.Sign(Signs.Check, 46, Tone.Buy.Light).At(Side.Left, 14, 0),
            view.TextCaption.Along(Side.Top, 32, new Margins(76, 14, 6, 0)),
            view.UiCurrencyView.Fitting().And(Panels.Line(8, default)).At(Side.BottomLeft, 76, 12).With(
                view.UiCurrencyView.Icon = Pieces.Icon(44), view.UiCurrencyView.TextAmount = Glass.Words("", 30)),
            view.ButtonGetReward = Buttons.Of(Tone.Buy, Labels.Bright("", 28).Says(view, "general_take"))
                .Sized(170, 56).At(Side.BottomRight, -10, 8).AsAnswer());
    }

    private static UiTimerMissionView Timer()
    {
        var view = new UiTimerMissionView();
        var bar = new Box().High(9).Growing().With(
            new Image(TimeLeft) { CatchesPointer = false }.Stretched(),
            view.ImageSliderProgress = new Image(TimePassed) { CatchesPointer = false }.Stretched());
        return view.High(32).And(new Row { Spacing = 12, Alignment = Side.Left }).With(
            Glass.Sign(Signs.Clock, 26), bar, view.TextTimer = Glass.Words("", 23));
    }

    private static ZindleAnimator Motion() => new()
    {
        Clips = new ZindleAnimatorClips
        {
            { UiMissionsView.ActiveMissionArrive, In(0.5f) },
            { UiMissionsView.ActiveMissionNew, In(0.5f) },
            { UiMissionsView.MissionRewardNew, In(0.5f) },
            { UiMissionsView.ActiveMissionDone, Out(0.9f) },
            { UiMissionsView.MissionRewardGet, Out(0.5f) },
        },
    };

    private static Text Literal(Text text)
    {
        text.IsLiteral = true;
        return text;
    }

    private static Text Wrapped(Text text)
    {
        (text.Wraps, text.Alignment) = (true, Side.Left);
        return text;
    }

    private static ZindleAnimator Claim() => new()
    {
        Clips = new ZindleAnimatorClips { { "done", In(0.2f) }, { "doned", In(0.01f) } },
    };

    private static ZindleAnimationClip In(float seconds) => new()
    {
        Duration = seconds,
        Nodes =
        {
            new ScaleXYZNode { CurveOverall = new() { { 0, 0.7f }, { 1, 1, Ease.OutBack } } },
            new UiAlphaCurveNode { Curve = new() { { 0, 0 }, { 0.4f, 1 } } },
        },
    };

    /// <summary>Swells with pride, then makes room.</summary>
    private static ZindleAnimationClip Out(float seconds) => new()
    {
        Duration = seconds,
        Nodes =
        {
            new ScaleXYZNode { CurveOverall = new() { { 0, 1 }, { 0.25f, 1.1f, Ease.OutBack }, { 0.75f, 1.1f }, { 1, 0.6f, Ease.InCubic } } },
            new UiAlphaCurveNode { Curve = new() { { 0.75f, 1 }, { 1, 0 } } },
        },
    };
}
