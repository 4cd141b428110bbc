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
    private static readonly Template<UiDailyMissionItem> TaskTemplate = new("Task", () => Task().Object);

    public static UiTabDailyMissionView Page()
    {
        var view = new UiTabDailyMissionView();
        var list = new Column { Spacing = 12, Stretches = true, Padding = new Margins(22, 8, 16, 16) };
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
            Lists.Scrolling(new ScrollView().With(list)).Stretched(new Margins(0, 0, 190, 0)),
            new Box().Along(Side.Top, 170, new Margins(0, 0, 8, 0)).With(
                view.SliderChestsProgress = Bars.Progress(Tone.Reward, 530, 48, chests).At(Side.Left, 122, 0),
                view.PointsFlyTarget = new Box().Sized(140, 140).At(Side.Left).With(
                    Pictures.Thing(Portraits.Of(Goods.StarBadge), 140),
                    view.TextPointsCounter = Labels.Number("", 52).Stretched(new Margins(8, 0))).RectOf(),
                timer));
    }

    private static UiDailyMissionItem Task()
    {
        var view = new UiDailyMissionItem
        {
            RegularFill = Tone.Neutral.Bar,
            ReadyFill = Tone.Reward.Bar,
            CompletedFill = Tone.Locked.Bar,
        };
        var bar = Bars.Progress(Tone.Neutral, 360, 38, view.TextProgress = Labels.Number("", 26).Stretched());
        (view.SliderProgress, view.ImageSliderProgressFill) = (bar, (Image)bar.Bar!);
        return view.High(121).With(
            new Image(Panels.CardBox) { CatchesPointer = false }.Stretched(),
            view.StateCompleted = new Image(Panels.CardBox) { CatchesPointer = false, Color = Color.Hex("#E9DDC8") }
                .Stretched().With(Prices.Done(76).At(Side.Right, -28, 4)).Object,
            new Row { Spacing = 24, Padding = new Margins(20, 22, 2, 10), Alignment = Side.Left }.Stretched().With(
                view.Icon = Pieces.Icon(92),
                new Column { Spacing = 8, Alignment = Side.Left, Stretches = true }.Growing().With(
                    (view.TextMission = Labels.Plain("", 34)).High(42), bar),
                view.RewardMissionRoot = new Row { Spacing = 8, Alignment = Side.Center }.Sized(130, 84).With(
                    Labels.Icon(Portraits.Of(Goods.StarBadge), 66), view.TextCaptionRewardMission = Labels.Plain("", 38)).RectOf(),
                new Box().Sized(210, 88).With(
                    view.StateReady = new Box().Stretched().With(
                        (view.ButtonClaim = Buttons.Of(Tone.Buy, Labels.Bright("", 38).Says(view, "general_take")))
                            .Stretched()).Object,
                    view.StateRegular = new Box().Stretched().With(
                        view.ButtonGo = Buttons.WithSign(Tone.Neutral, Signs.Search, 88).At(Side.Right)).Object)));
    }
}
