using Content.Theme;
using Engine.Tweens;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.UiViews;
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Screens;

/// <summary>What the player has got, and what has opened to him: no sheet, only light.</summary>
internal static class NewsScreens
{
    private const float CellSize = 240;
    private const int MostInRow = 6;

    /// <summary>Seconds until the first thing is there, and from each to the next.</summary>
    private const float Spacing = 0.1f;

    public static UiCharItemReceivedInfoView Received()
    {
        var view = new UiCharItemReceivedInfoView { FadeGroup = new FadeGroup(), SpawnDelay = Spacing };
        var cells = new GridLayout
        {
            CellSize = new(CellSize),
            Spacing = new(30, 30),
            Padding = 20,
            Alignment = Side.Center,
            Constraint = GridConstraint.FixedColumns,
            ConstraintCount = MostInRow,
        };
        cells.InRect();
        view.CollectionSlotInventoryCells = new()
        {
            CollectionTemplate = Slots.Finds(CellSize),
            CollectionRoot = cells.Object,
        };
        view.CollectionSlotCurrency = new()
        {
            CollectionTemplate = Slots.Gains(CellSize),
            CollectionRoot = cells.Object,
        };
        var take = view.ButtonClose = Buttons.Of(Tone.Buy, Labels.Bright("", 46).Says(view, "general_take")).AsAnswer();
        return view.Stretched().And(view.FadeGroup, new FocusScope { Cancel = take },
            view.CollectionSlotInventoryCells, view.CollectionSlotCurrency).With(
            // There may be a window behind, whose title one would read too.
            Buttons.Background(0.86f),
            view.Body = new Box().Stretched().With(
                Shines.Light(1600).At(Side.Center, 0, 40),
                Shines.Confetti().At(Side.Center, 0, 60),
                new Box().Sized(640, 100).At(Side.Center, 0, 300).And(Motions.Late(Spacing)).With(
                    Panels.Ribbon(Tone.Reward, 640, Labels.Bright("", 58).Says(view, "ui_received_caption"))
                        .At(Side.Center)),
                (view.Scrollbar = new ScrollView()).Sized(1660, 400).At(Side.Center, 0, 36).With(cells),
                // The answer comes last.
                new Box().Sized(380, 116).At(Side.Center, 0, -260).And(Motions.Late(3 * Spacing)).With(take.Stretched()))
                .RectOf());
    }

    public static UiNewFeatureView NewFeature()
    {
        var view = new UiNewFeatureView { FadeGroup = new FadeGroup(), Animator = Leaving() };
        var (ground, light, words) = (Buttons.Background(0.68f), new Box().Stretched(), new Box().Stretched());
        view.HiddenRoots = [ground.Object, light.Object, words.Object];
        var goOn = view.ButtonClose = Buttons.Of(Tone.Buy, Labels.Bright("", 46).Says(view, "general_continue"))
            .AsAnswer();
        return view.Stretched().And(view.FadeGroup, new FocusScope { Cancel = goOn }).With(
            ground,
            view.Body = new Box().Stretched().And(view.Animator).With(
                light.With(Shines.Light(1500).At(Side.Center, 0, 90), Shines.Confetti().At(Side.Center, 0, 90)),
                view.Item = new Image(Tone.Neutral.Cell) { CatchesPointer = false }.Sized(360, 360)
                    .At(Side.Center, 0, 110).With(view.Icon = Pieces.Icon(320).At(Side.Center, 0, 10)).RectOf(),
                words.With(
                    Panels.Ribbon(Tone.Reward, 760, view.Caption = Labels.Bright("", 58)).At(Side.Center, 0, -140),
                    Badges.Word(Tone.Danger, Labels.Bright("", 40).Says(view, "ui_news_badge")).High(64)
                        .At(Side.Center, 160, 280),
                    goOn.Sized(360, 116).At(Side.Center, 0, -310))).RectOf());
    }

    private static ZindleAnimator Leaving() => new()
    {
        Clips = new ZindleAnimatorClips
        {
            {
                "close", new ZindleAnimationClip
                {
                    Duration = 0.2f,
                    Ease = Ease.InOutQuad,
                    Nodes = { new ScaleXYZNode { CurveOverall = new() { { 0, 1 }, { 0.5f, 0.95f }, { 1, 1 } } } },
                }
            },
        },
    };
}
