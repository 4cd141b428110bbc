using Content.Models;
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.UiViews;

namespace Content.Screens;

/// <summary>The page with the tasks of the day.</summary>
internal static class DailyTasks
{
    private const float Edge = 12;

    /// <summary>Of what a task is about, from the middle of its card. What it gives lies beside it.</summary>
    private const float PictureX = -48, PictureY = 12;

    private static readonly Color[] Colors =
    [
        Upgrades.Blue, Upgrades.Green, Upgrades.Yellow, Upgrades.Violet, Upgrades.Red, Upgrades.Turquoise, Upgrades.Grey, Upgrades.Pink,
    ];

    private static readonly Template<UiDailyMissionItem> TaskTemplate = new("Task", () => Task().Object);

    public static UiTabDailyMissionView Page()
    {
        var view = new UiTabDailyMissionView { Colors = Colors };
        // A whole day fits without scrolling.
        var list = new GridLayout { CellSize = new(247, 272), Spacing = new(16, 14), Alignment = Side.Top };
        view.CollectionDailyMissionItems = new() { CollectionTemplate = TaskTemplate, CollectionRoot = list.InRect().Object };
        var chests = new Box().Stretched();
        view.CollectionDailyRewardChests = new()
        {
            CollectionTemplate = DailyScreens.Chest(Props.ChestBox, Props.ChestLid),
            CollectionRoot = chests.Object,
        };
        var timer = Prices.Until(view.TextCaptionTimer = Labels.Plain("", 27)).At(Side.Right);
        view.TimerRoot = timer.Object;
        return view.Stretched().And(view.CollectionDailyMissionItems, view.CollectionDailyRewardChests).With(
            new Box().Stretched(new Margins(0, 0, 190, -10)).With(Fields.List(new ScrollView().With(list))),
            new Box().Along(Side.Top, 170, new Margins(0, 0, 8, 0)).With(
                view.SliderChestsProgress = Bars.Progress(Tone.Reward, 530, 48, chests).At(Side.Left, 122, 0),
                view.PointsFlyTarget = new Box().Sized(140, 140).At(Side.Left).With(
                    Pictures.Thing(Portraits.Of(Goods.StarBadge), 140),
                    view.TextPointsCounter = Labels.Number("", 52).Stretched(new Margins(8, 0))).RectOf(),
                timer));
    }

    private static UiDailyMissionItem Task()
    {
        var view = new UiDailyMissionItem();
        var bar = Bars.Progress(Tone.Neutral, 0, 46, view.TextProgress = Labels.Number("", 27).Stretched());
        view.SliderProgress = bar;
        (view.TextMission = Pieces.Centred(Labels.Bright("", 28), wraps: true)).Along(Side.Top, 68, new Margins(Edge, Edge, 8, 0));
        return view.With(
            view.Plate = Upgrades.BarePlate(),
            view.StateReady = new Box().Stretched().With(
                Upgrades.Light().At(Side.Center, PictureX, PictureY),
                view.ButtonClaim = Prices.Pay(Labels.Bright("", 36).Says(view, "general_take")).AsPrice()).Object,
            view.StateRegular = new Row { Spacing = 8, Alignment = Side.Center }.AsPrice().With(
                bar.Growing(), view.ButtonGo = Buttons.WithSign(Tone.Neutral, Signs.Search, 72)).Object,
            view.StateCompleted = new Image(Panels.CardBox) { CatchesPointer = false, Color = Color.Hex("#E9DDC8") }
                .Stretched().With(Prices.Done(66).At(Side.Bottom, 0, 26)).Object,
            view.TextMission,
            view.Icon = Pieces.Icon(106).At(Side.Center, PictureX, PictureY),
            view.RewardMissionRoot = Pictures.Thing(Portraits.Of(Goods.StarBadge), 92).At(Side.Center, 66, PictureY)
                .With((view.TextCaptionRewardMission = Labels.Number("", 36)).Stretched(new Margins(0, 0, 6, 0))).RectOf());
    }
}
