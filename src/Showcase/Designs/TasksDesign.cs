/*
 * Builds the picture of the daily tasks: a track with three chests along the top and a scrolling
 * list of task cards below it. Make fills the list through Task and places it with Track in a
 * tabbed window. Stop draws one chest on the track and Task draws one card, each picking its look
 * from a state argument. Progress texts and bar shares are passed separately, so they agree only
 * if the caller keeps them in step.
 */
using Content.Models;
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Libs.OpenUI;

namespace Showcase.Designs;

/// <summary>What is worth doing today.</summary>
public sealed class TasksDesign : Design
{
    /// <summary>
    /// Decides the right end of a card: a button to take the reward, a search sign, or the mark for
    /// done. The chests on the track use a plain number instead.
    /// </summary>
    private enum State { Ready, Open, Done }

    protected override SceneComponent Make()
    {
        var list = new Column { Spacing = 12, Stretches = true, Padding = new Margins(22, 8, 16, 16) }.With(
            Task(Icon("Wood"), In("Collect wood", "Sammle Holz"), "100/100", 1, "15", State.Ready),
            Task(Icon("Castle"), In("Visit your holm", "Besuche deinen Holm"), "1/1", 1, "10", State.Ready),
            Task(Icon("RegularCoins"), In("Earn coins", "Verdiene Münzen"), "140/200", 0.7f, "15", State.Open),
            Task(Icon("EnemyRaider"), In("Drive raiders away", "Vertreibe Räuber"), "4/20", 0.2f, "20", State.Open),
            Task(Icon("ChestWood"), In("Open chests", "Öffne Truhen"), "2/2", 1, "10", State.Done));
        // Tab 1 is opened, so the pages need at least two entries, while the single badge goes to
        // tab 0. The list starts 190 units from the top to clear the track, which takes 170 and
        // has a margin of 8.
        return new Box().Stretched().With(
            Buttons.Background(),
            Sketch.Large(Labels.Bright(In("Tasks of the day", "Aufgaben des Tages"), 50), GiftsDesign.Pages, 1,
                [EAttentionState.Simple],
                Track().Along(Side.Top, 170, new Margins(0, 0, 8, 0)),
                Lists.Scrolling(new ScrollView().With(list))
                    .Stretched(new Margins(0, 0, 190, 0))));
    }

    /// <summary>
    /// The bar starts at 122 and is 900 long, so a stop belongs at 122 plus its share: 30 points
    /// give 270 and 60 give 540. The last stop is at 880 rather than 900, a little before the end.
    /// The fill of 0.45 matches the 45 points on the badge.
    /// </summary>
    private static Box Track() => new Box().With(
        new Box().Sized(140, 140).At(Side.Left, 0, 0).With(
            Pictures.Thing(Portraits.Of(Goods.StarBadge), 140), Labels.Number("45", 52).Stretched(new Margins(8, 0))),
        Bars.Progress(Tone.Reward, 900, 48).Filled(0.45f).At(Side.Left, 122, 0),
        Stop("ChestWood", "30", 122 + 270, 0), Stop("ChestSilver", "60", 122 + 540, 1), Stop("ChestGold", "100", 122 + 880, 1),
        Sketch.Until(In("New tasks in 5:12:40", "Neue Aufgaben in 5:12:40"), 420).At(Side.Right, 0, 0));

    /// <summary>
    /// State 0 means the chest can be taken and adds light, a notice and the reward plate. Other
    /// values give the neutral look.
    /// </summary>
    private static Box Stop(string chest, string points, float x, int state)
    {
        var stop = new Box().Sized(140, 140).At(Side.Left, Side.Center, x, 8);
        if (state == 0)
            stop.With(Shines.Light(330).At(Side.Center));
        // The conditional has to yield a child in both cases, so a chest without a notice gets an
        // empty box of one unit.
        return stop.With(
            Pictures.Thing(Icon(chest), 132).At(Side.Center, 0, 8),
            state == 0 ? Badges.Notice().At(Side.TopRight, -6, 0) : new Box().Sized(1, 1),
            new Image(state == 0 ? Tone.Reward.Plate : Tone.Neutral.Plate) { CatchesPointer = false }.Sized(92, 48).At(Side.Bottom, 0, -12)
                .With(Labels.Number(points, 34).Stretched()));
    }

    /// <summary>
    /// Done is tested before the share, so a finished task gets the locked tone although its share
    /// is 1. A share of 1 that is not done gets the reward tone, and 0.7 the neutral one.
    /// </summary>
    private static Image Task(Picture picture, string text, string progress, float share, string points, State state)
    {
        var isDone = state == State.Done;
        var card = new Image(Panels.CardBox) { Color = isDone ? Color.Hex("#E9DDC8") : Color.White }.High(121);
        // The points and the right end keep their widths of 130 and 250 in each state, even when
        // empty, so that the bars and signs line up from card to card.
        return card.With(new Row { Spacing = 24, Padding = new Margins(20, 22, 2, 10), Alignment = Side.Left }.Stretched().With(
            Pictures.Thing(picture, 92),
            new Column { Spacing = 8, Alignment = Side.Left, Stretches = true }.Growing().With(
                Labels.Plain(text, 34, isDone ? Tone.Faint : null).High(42),
                Bars.Progress(isDone ? Tone.Locked : share >= 1 ? Tone.Reward : Tone.Neutral, 600, 38, Labels.Number(progress, 26).Stretched()).Filled(share)),
            isDone ? new Box().Sized(130, 84) : new Row { Spacing = 8, Alignment = Side.Center }.Sized(130, 84).With(
                Labels.Icon(Portraits.Of(Goods.StarBadge), 66), Labels.Plain(points, 38)),
            state switch
            {
                State.Ready => Sketch.Word(In("Take it", "Nehmen"), 250),
                State.Open => new Box().Sized(250, 88).With(Buttons.WithSign(Tone.Neutral, Signs.Search, 88).At(Side.Right)),
                _ => new Box().Sized(250, 88).With(Prices.Done(76).At(Side.Right, -6, 0)),
            }));
    }
}
