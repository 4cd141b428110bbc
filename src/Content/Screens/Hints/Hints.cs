using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Tweens;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Guide;
using Game.Ui;
using Game.UiViews;
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Screens;

/// <summary>Words and signs that lead the player.</summary>
internal static class Hints
{
    /// <summary>Leaves the doors free.</summary>
    private const float MostWide = 900;

    private static readonly Template<Burst> Confetti = new("Confetti", () => Shines.Confetti().At(Side.Center, 0, 200).Object);

    /// <summary>Beside the mission's card, on its button with the magnifier.</summary>
    public static readonly Template<UiView> SearchHelp = new("Search help", () => Search().Object);

    public static UiHintsView Bubbles()
    {
        var view = new UiHintsView { RewardFx = Confetti, FadeGroup = new FadeGroup() };
        return view.Stretched().And(view.FadeGroup).With(
            view.Root = new Box().Stretched().And(new SafeArea()).With(
                view.HintSimpleNotificationView = Advice(),
                view.HintUpgradeBuildingView = News(),
                view.HintPurchasedShopItemView = Bought()).Object,
            view.Body = new Box().RectOf());
    }

    public static UiAccentHandView PointingHand()
    {
        var view = new UiAccentHandView { ButtonClose = new Button { Swells = false } };
        return view.Stretched().With(
            view.Hand = view.ButtonClose.And(new Image { Color = Color.Clear }).With(
                Pieces.Halo()).RectOf(),
            new Box().Stretched().And(new SafeArea()).With(new Box().Sized(MostWide, 110).At(Side.Bottom, 0, Glass.Edge)
                .And(new Row { Alignment = Side.Bottom }, new BesideDoors()).With(Plate(view.Caption = Advice(30, MostWide - 60)))));
    }

    public static UiJoystickTutorialView HowToWalk()
    {
        var view = new UiJoystickTutorialView { FadeGroup = new FadeGroup() };
        return view.Stretched().And(view.FadeGroup).With(
            view.Body = new Column { Spacing = 14, Alignment = Side.Center }.Fitting().At(Side.Bottom, 0, Glass.Edge).With(
                Keys(),
                Plate(view.Text = Labels.Bright("", 33).Says(view, "hint_walk")).And(new HudArea())).RectOf());
    }

    private static UiView Search()
    {
        var view = new UiView();
        return view.Stretched().With(new SafeArea().With(
            Plate(Advice(28, 480).Says(view, "lesson_search")).Fitting().At(Side.TopLeft, Side.Left, 480, -121))).Get<UiView>()!;
    }

    private static UiHintSimpleNotificationView Advice()
    {
        var view = new UiHintSimpleNotificationView { FadeGroup = new FadeGroup() };
        return view.Sized(MostWide, 110).At(Side.Bottom, 0, Glass.Edge)
            .And(new Row { Alignment = Side.Bottom }, view.FadeGroup, new BesideDoors()).With(
            // Signs of the world and arrows keep clear of it.
            view.Body = Plate(view.TextCaption = Advice(28, MostWide - 60)).And(new HudArea()).RectOf());
    }

    /// <summary>A few lines, for a plate that is no larger than they are.</summary>
    private static Text Advice(float size, float mostWidth)
    {
        var text = Pieces.Centred(Labels.Bright("", size * 1.1f), wraps: true);
        text.MostWidth = mostWidth;
        return text;
    }

    /// <summary>As large as its words, which stand in the picture like the title of a scene.</summary>
    private static Image Plate(Text words) =>
        new Image { Color = Color.Clear, CatchesPointer = false }.With(words).And(Panels.Line(0, new Margins(24, 8)));

    private static UiHintUpgradeBuildingView News()
    {
        var view = new UiHintUpgradeBuildingView { ZindleAnimator = Passing(3.6f) };
        // Between the mission's card and the purse: below it the building has its great moment.
        var plate = Plate(view.TextCaption = Advice(28, 700)).And(new HudArea());
        return view.Sized(900, 96).At(Side.Top, 0, -Glass.Edge)
            .And(new Row { Alignment = Side.Top }, view.ZindleAnimator, new FadeGroup()).With(plate);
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
        var keys = new Box().Sized(164, 108);
        foreach (var (letter, x, y) in new[] { ("W", 56, 56), ("A", 0, 0), ("S", 56, 0), ("D", 112, 0) })
        {
            keys.With(new Image(Panels.CellBox) { CatchesPointer = false }.Sized(52, 52).At(Side.BottomLeft, x, y)
                .With(Pieces.Centred(Labels.Plain(letter, 28)).Sized(40, 40)));
        }

        return keys;
    }

    /// <summary>In the middle of the picture's foot, in narrow windows farther left: there the doors reach so far.</summary>
    private sealed class BesideDoors : SceneComponent
    {
        /// <summary>From the middle of the picture to the doors.</summary>
        private const float Taken = 4 * (BottomBar.Width + Glass.Gap) + Glass.Edge;

        protected override void OnLateUpdate()
        {
            var rect = this.RectOf();
            var room = rect.ParentRect!.Rect.Width / 2 - Taken;
            var aside = MathF.Min(0, room - MostWide / 2);
            if (rect.AnchoredPosition.X != aside)
                rect.AnchoredPosition = rect.AnchoredPosition with { X = aside };
        }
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
}
