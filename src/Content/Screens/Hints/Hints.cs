using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Tweens;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Models.Indicators;
using Game.UiViews;
using Libs.OpenUI;
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Screens;

/// <summary>Words and signs that lead the player.</summary>
internal static class Hints
{
    private static readonly Template<Burst> Confetti = new("Confetti", () => Shines.Confetti().At(Side.Center, 0, 200).Object);

    /// <summary>Beside the mission's card, on its button with the magnifier.</summary>
    public static readonly Template<UiView> SearchHelp = new("Search help", () => Search().Object);

    /// <summary>How far the light round a button reaches: its badge stands out at a corner.</summary>
    private const float Halo = 16;

    /// <summary>A dark ring that reaches beyond all edges of the picture.</summary>
    private static readonly RoundedBox Surroundings = new()
    {
        Radius = 3018,
        Fill = Color.Clear,
        Rim = 3000,
        RimColor = Tone.Dusk.WithAlpha(0.55f),
    };

    public static UiHintsView Bubbles()
    {
        var view = new UiHintsView { RewardFx = Confetti, FadeGroup = new FadeGroup() };
        return view.Stretched().And(view.FadeGroup).With(
            view.Root = new Box().Stretched().With(
                view.HintSimpleNotificationView = Advice(),
                view.HintUpgradeBuildingView = News(),
                view.HintPurchasedShopItemView = Bought()).Object,
            view.Body = new Box().RectOf());
    }

    public static UiAccentHandView PointingHand()
    {
        var view = new UiAccentHandView();
        var hand = Labels.Sign(Signs.Hand, 130).At(Side.Top, Side.Center, 0, 46).And(Motions.Beckoning());
        // From above: buttons stand at the lower edge and have their names at the bottom.
        hand.Transform.LocalEulerAngles = new(0, 0, 180);
        view.ButtonClose = new Button { Swells = false }.AsAnswer();
        // Nobody shall walk on in the dusk: the keys, too, belong to the hand.
        return view.Stretched().And(new FocusScope { Cancel = view.ButtonClose }).With(
            view.ButtonClose.Stretched().And(new Image { Color = Color.Clear }),
            view.Hand = new Box().With(
                new Image(Surroundings) { CatchesPointer = false }.Stretched(-Surroundings.Rim - Halo), hand).RectOf(),
            new Box().Sized(1400, 110).At(Side.Bottom, 0, 320).And(new Row { Alignment = Side.Center }).With(
                Plate(view.Caption = Pieces.Advice(38, 1320))));
    }

    public static UiJoystickTutorialView HowToWalk()
    {
        var view = new UiJoystickTutorialView { FadeGroup = new FadeGroup() };
        return view.Stretched().And(view.FadeGroup).With(
            view.Body = new Column { Spacing = 24, Alignment = Side.Center }.Fitting().At(Side.Bottom, 0, 150).With(
                new Row { Spacing = 30, Alignment = Side.Center }.With(
                    Keys(),
                    Labels.Sign(Signs.Hand, 120).And(Swaying())),
                Plate(view.Text = Labels.Bright("", 40).Says(view, "hint_walk")).And(new HudArea())).RectOf());
    }

    private static UiView Search()
    {
        var view = new UiView();
        return view.Stretched().With(new SafeArea().With(
            Panels.Shade(Pieces.Advice(32, 552).Says(view, "lesson_search")).And(Panels.Line(0, new Margins(24, 10)))
                .Fitting().At(Side.TopLeft, Side.Left, 710, -192),
            Labels.Sign(Signs.Hand, 110).At(Side.TopLeft, 554, -192).And(Motions.Beckoning()))).Get<UiView>()!;
    }

    private static UiHintSimpleNotificationView Advice()
    {
        var view = new UiHintSimpleNotificationView { FadeGroup = new FadeGroup() };
        return view.Sized(1400, 110).At(Side.Bottom, 0, 196).And(new Row { Alignment = Side.Center }, view.FadeGroup).With(
            // Signs of the world and arrows keep clear of it.
            view.Body = Plate(view.TextCaption = Pieces.Advice(38, 1320)).And(new HudArea()).RectOf());
    }

    /// <summary>As large as its words.</summary>
    private static Image Plate(Text words) => Panels.Shade(words).And(Panels.Line(0, new Margins(40, 14)));

    private static UiHintUpgradeBuildingView News()
    {
        var view = new UiHintUpgradeBuildingView { ZindleAnimator = Passing(3.6f) };
        // Between the mission's card and the goods: below it the building has its great moment.
        return view.Sized(900, 92).At(Side.Top, 210, -116)
            .And(new Row { Alignment = Side.Center }, view.ZindleAnimator, new FadeGroup())
            .With(Panels.Ribbon(Tone.Buy, view.TextCaption = Pieces.Advice(31, 812)).And(new HudArea()));
    }

    private static UiPurchasedShopItemView Bought()
    {
        var view = new UiPurchasedShopItemView { ZindleAnimator = Passing(2.4f) };
        return view.Sized(460, 260).At(Side.Center, 0, 60).And(view.ZindleAnimator, new FadeGroup()).With(
            Shines.Light(700).At(Side.Center),
            view.Icon = Pieces.Icon(220).At(Side.Center, 0, 50),
            view.TextItem = Labels.Number("", 90).Along(Side.Bottom, 100));
    }

    /// <summary>The four keys that do the same as the stick.</summary>
    private static Box Keys()
    {
        var keys = new Box().Sized(236, 156);
        foreach (var (letter, x, y) in new[] { ("W", 80, 80), ("A", 0, 0), ("S", 80, 0), ("D", 160, 0) })
        {
            keys.With(new Image(Panels.CellBox) { CatchesPointer = false }.Sized(74, 74).At(Side.BottomLeft, x, y)
                .With(Labels.Plain(letter, 40).Sized(40, 50)));
        }

        return keys;
    }

    /// <summary>Swells into sight, stays to be read, and fades.</summary>
    private static ZindleAnimator Passing(float seconds) => new()
    {
        Clips = new ZindleAnimatorClips
        {
            {
                UiHintUpgradeBuildingView.Clip, new ZindleAnimationClip
                {
                    Duration = seconds,
                    Nodes =
                    {
                        new ScaleXYZNode { CurveOverall = new() { { 0, 0.7f }, { 0.1f, 1, Ease.OutBack }, { 1, 1 } } },
                        new UiAlphaCurveNode { Curve = new() { { 0, 0 }, { 0.08f, 1 }, { 0.94f, 1 }, { 1, 0 } } },
                    },
                }
            },
        },
    };

    private static ZindleAnimator Swaying() => new()
    {
        Clips = new ZindleAnimatorClips("loop")
        {
            {
                "loop", Motions.Endless(2, new RotationXYZNode
                {
                    CurveZ = new() { { 0, -18 }, { 0.5f, 18, Ease.InOutSine }, { 1, -18, Ease.InOutSine } },
                })
            },
        },
    };
}
