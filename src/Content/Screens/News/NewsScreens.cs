using Content.Models;
using Content.Theme;
using Engine.Scenes;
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
    private const int MostInRow = 9;

    /// <summary>Seconds until the first thing is there, and from each to the next.</summary>
    private const float Spacing = 0.1f;

    public static UiCharItemReceivedInfoView Received()
    {
        var view = new UiCharItemReceivedInfoView { FadeGroup = new FadeGroup(), SpawnDelay = Spacing };
        var cells = new GridLayout
        {
            CellSize = new(Feasts.CellSize),
            Spacing = new(12, 12),
            Alignment = Side.Center,
            Constraint = GridConstraint.FixedColumns,
            ConstraintCount = MostInRow,
        };
        cells.InRect();
        view.CollectionSlotInventoryCells = new()
        {
            CollectionTemplate = Slots.Finds(Feasts.CellSize),
            CollectionRoot = cells.Object,
        };
        view.CollectionSlotCurrency = new()
        {
            CollectionTemplate = Slots.Gains(Feasts.CellSize),
            CollectionRoot = cells.Object,
        };
        var take = view.ButtonClose = Buttons.Of(Tone.Buy, Labels.Bright("", 38).Says(view, "general_take")).AsAnswer().Alive();
        var stage = Feasts.Of(
            new Box().Sized(700, 68).And(Motions.Late(Spacing)).With(
                Feasts.Title().Says(view, "ui_received_caption").Stretched()),
            Feasts.Line(
                (view.Scrollbar = new ScrollView()).And(new AsWideAs(cells.RectOf())).High(Feasts.CellSize + 8).With(cells),
                // The answer comes last.
                new Box().Sized(260, Feasts.ButtonHeight).And(Motions.Late(3 * Spacing)).With(take.Stretched())));
        view.Body = stage.Body;
        return view.Stretched().And(view.FadeGroup, new FocusScope { Cancel = take }, new Alone(),
            view.CollectionSlotInventoryCells, view.CollectionSlotCurrency)
            .With(stage.Root, Shines.Confetti().At(Side.Bottom, 0, 420));
    }

    public static UiNewFeatureView NewFeature()
    {
        var view = new UiNewFeatureView { FadeGroup = new FadeGroup(), Animator = Leaving() };
        var goOn = view.ButtonClose = Buttons.Of(Tone.Buy, Labels.Bright("", 36).Says(view, "general_continue"))
            .AsAnswer().Alive().Sized(270, Feasts.ButtonHeight);
        view.Item = new Image(Tone.Neutral.Cell) { CatchesPointer = false }.Sized(150, 150).At(Side.Left)
            .With(view.Icon = Pieces.Icon(132).At(Side.Center, 0, 5)).RectOf();
        // Its door is seen again when the picture flies there.
        var words = new Box().Stretched().And(new Alone()).With(
            new Column { Spacing = 6, Alignment = Side.Left }.Stretched(new Margins(180, 300, 0, 0)).With(
                Badges.Word(Tone.Danger, Labels.Bright("", 26).Says(view, "ui_news_badge")),
                view.Caption = Feasts.Title(50)),
            goOn.At(Side.Right));
        var stage = Feasts.Of(new Box().Sized(900, 150).And(view.Animator).With(words, view.Item));
        (view.Body, view.HiddenRoots) = (stage.Body, [words.Object, stage.Dusk.Object]);
        return view.Stretched().And(view.FadeGroup, new FocusScope { Cancel = goOn }).With(stage.Root);
    }

    /// <summary>The picture behind it is what counts.</summary>
    public static UiFeastView Feast()
    {
        var view = new UiFeastView { FadeGroup = new FadeGroup() };
        view.ButtonClose = Buttons.Of(Tone.Buy, Labels.Bright("", 36).Says(view, "feast_go_on")).AsAnswer().Alive()
            .Sized(330, Feasts.ButtonHeight);
        var hours = Number(view.Hours = Labels.Number("", 34), Labels.Sign(Signs.Clock, 44));
        view.RootHours = hours.Object;
        var stage = Feasts.Of(
            new Box().Sized(1200, 74).With((view.Title = Feasts.Title(64)).Stretched()),
            new Box().Sized(1200, 84).With((view.Words = Story()).Stretched()),
            new Row { Spacing = 44, Alignment = Side.Center }.High(Feasts.ButtonHeight).With(
                Number(view.Castles = Labels.Number("", 34), Labels.Icon(Portraits.Of(Castle.Keep[4]), 58)),
                Number(view.Stars = Labels.Number("", 34), Labels.Icon(Portraits.Of(Goods.StarBadge), 50)),
                Number(view.Buildings = Labels.Number("", 34), Labels.Icon(Portraits.Of(Houses.House[3]), 56)),
                hours,
                view.ButtonClose));
        (view.Body, view.ButtonNext) = (stage.Body, stage.Ground);
        return view.Stretched().And(view.FadeGroup, new FocusScope { Cancel = view.ButtonClose }, new Alone())
            .With(stage.Root);

        static Text Story()
        {
            var text = Labels.Number("", 30);
            text.Wraps = true;
            return text;
        }

        static Row Number(Text amount, Image icon) =>
            new Row { Spacing = 10, Alignment = Side.Center }.Fitting().With(icon, amount);
    }

    /// <summary>What follows stands beside the last cell.</summary>
    private sealed class AsWideAs(RectTransform cells) : SceneComponent
    {
        protected override void OnLateUpdate()
        {
            var count = cells.Object.Children.Count(static cell => cell.Active);
            var width = Math.Clamp(count, 1, MostInRow) * (Feasts.CellSize + 12);
            if (this.RectOf().PreferredSize.X != width)
                this.Wide(width);
        }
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
