using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Tweens;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Models.Indicators;
using Game.UiViews;
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Screens;

/// <summary>What to do next, below the player's level.</summary>
internal static class MissionCard
{
    private const float Width = 570, Height = 130;

    private static readonly Template<UiItemMissionResourceView> NeedTemplate = new("Need", () => Need().Object);

    public static UiMissionsView Missions()
    {
        var view = new UiMissionsView { Animator = Motion() };
        return view.Stretched().With(Pieces.Edges().With(
            new Box().Sized(Width, Height).At(Side.TopLeft, 30, -128).And(view.Animator, new FadeGroup(), new HudArea()).With(
                view.UiMissionActiveView = Active(),
                view.UiMissionDoneView = Done(),
                view.UiTimerMissionView = Timer().At(Side.BottomRight, Side.TopRight, -6, -12),
                view.CompleteMissionDebugBtn = Buttons.WithSign(Tone.Buy, Signs.Check, 70).At(Side.Right, Side.Left, 12, 0).Hidden(),
                view.MissionNameText = Literal(Labels.Bright("", 22)).Wide(700).At(Side.BottomLeft, Side.TopLeft, 0, -90).Hidden(),
                view.FxDoneRoot = Shines.Confetti().At(Side.Center).Object,
                view.FxRewardRoot = Shines.Confetti().At(Side.Left, 60, 0).Object,
                view.HintRoot = Labels.Sign(Signs.Hand, 96).At(Side.BottomRight, Side.TopLeft, -90, 40)
                    .And(Motions.Beckoning()).Object)));
    }

    private static UiMissionActiveView Active()
    {
        var view = new UiMissionActiveView { UiMissionResourcesView = Needs() };
        return view.Stretched().With(
            Panels.Card(new Row { Spacing = 16, Padding = new Margins(14, 10), Alignment = Side.Left }.Stretched().With(
                Panels.Slot(90, view.Icon = Pieces.Icon(84).At(Side.Center),
                    view.RootIsMock = Labels.Sign(Signs.Hammer, 40, Tone.Neutral.Color).At(Side.BottomLeft, -8, -8).Object),
                // A long title takes two lines. The button keeps its size.
                new Column { Spacing = 4, Alignment = Side.Left, Stretches = true }.Wide(0).Growing().With(
                    view.TextCaption = Wrapped(Labels.Plain("", 28)).Wide(0).High(62),
                    view.Slider = Bars.Progress(Tone.Buy, 250, 34,
                        view.TextProgress = Labels.Number("", 24).Stretched())),
                view.ButtonFlyToTarget = Buttons.WithSign(Tone.Neutral, Signs.Search, 70))).Stretched(),
            view.UiMissionResourcesView.At(Side.BottomLeft, Side.TopLeft, 6, -12));
    }

    private static UiMissionResourcesView Needs()
    {
        var view = new UiMissionResourcesView { ColorEnough = Color.White, ColorNotEnough = Color.Hex("#FFB3A8") };
        view.CollectionItemMissionResource = new() { CollectionTemplate = NeedTemplate };
        return view.And(new Row { Spacing = 14 }, Motions.Part(), view.CollectionItemMissionResource, new HudArea())
            .Fitting().With(view.SubjectRoot = Panels.Shade(view.Subject = Pieces.Icon(68).At(Side.Center)).Sized(78, 62)
                .Hidden().Object);
    }

    private static UiItemMissionResourceView Need()
    {
        var view = new UiItemMissionResourceView();
        return view.Fitting().And(new Row()).With(
            view.Button = new Button { GreysWhenLocked = false }.High(62)
                .And(new Image(Panels.ShadeBox), Panels.Line(10, new Margins(18, 0))).With(
                    view.UiCurrencyView = Pieces.Amount(30),
                    view.SearchMark = Labels.Sign(Signs.Search, 38),
                    Prices.Done(42).Hidden().And(new FadeGroup(), view.ClaimMark = Claim())));
    }

    private static UiMissionDoneView Done()
    {
        var view = new UiMissionDoneView();
        return view.Stretched().With(Panels.Card(
            new Row { Spacing = 18, Padding = new Margins(20, 10), Alignment = Side.Left }.Stretched().With(
                Labels.Sign(Signs.Check, 64, Tone.Buy.Color),
                new Column { Spacing = 2, Alignment = Side.Left }.Wide(0).Growing().With(
                    view.TextCaption = Wrapped(Labels.Plain("", 25, Tone.Faint)).Wide(240).High(56),
                    view.UiCurrencyView = Pieces.DarkAmount(38)),
                view.ButtonGetReward = Buttons.Of(Tone.Buy, Labels.Bright("", 34).Says(view, "general_take"))
                    .Sized(190, 82).AsAnswer())).Stretched());
    }

    private static UiTimerMissionView Timer()
    {
        var view = new UiTimerMissionView();
        return view.Sized(190, 50).And(new HudArea()).With(Panels.Shade().Stretched(),
            view.ImageSliderProgress = new Image(Tone.Neutral.Bar) { CatchesPointer = false }.Stretched(5),
            Labels.Sign(Signs.Clock, 40).At(Side.Left, Side.Center, 25, 0),
            view.TextTimer = Labels.Number("", 30).Stretched(new Margins(48, 12, 0, 0)));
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
        text.Wraps = true;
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
