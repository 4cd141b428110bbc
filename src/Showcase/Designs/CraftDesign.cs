/*
 * Draws a workshop window with a kitchen scene on the left and a scrolling list of recipe cards on
 * the right. Make builds the cards first through Recipe, which calls Need once for each ingredient
 * and takes its last part ready-made from Cook or Running. Amounts and times are fixed text, so
 * nothing is reckoned from them.
 */
using Content.Models;
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;

namespace Showcase.Designs;

/// <summary>Recipes of a workshop: what goes in, what comes out.</summary>
public sealed class CraftDesign : Design
{
    protected override SceneComponent Make()
    {
        // Whether an ingredient suffices and whether a dish can be cooked are both set by hand and
        // have to agree: Cake has 7 of 20 cherries, so that need is false and so is its Cook.
        var list = new Column { Spacing = 20, Stretches = true, Padding = new Margins(22, 8, 22, 24) }.With(
            Recipe("Stew", "4", Running("1:24", 0.53f), ("Fish", "32", "15", true), ("Wood", "86", "20", true)),
            Recipe("Bread", "4", Cook(true), ("Pear", "18", "12", true)),
            Recipe("Cake", "4", Cook(false), ("Cherry", "7", "20", false), ("Bread", "6", "4", true)),
            Recipe("Bread", "12", Cook(true), ("Pear", "18", "12", true)));
        // The stage is 500 wide and the list starts at 524, which leaves a gap of 24, so the two
        // numbers change together.
        return new Box().Stretched().With(
            Buttons.Background(),
            Windows.Large(Labels.Bright(In("Kitchen", "Küche"), 50), Buttons.Close(),
                Stage().Along(Side.Left, 500),
                Lists.Scrolling(new ScrollView().With(list))
                    .Stretched(new Margins(524, 0, 0, 0))));
    }

    private static Image Stage()
    {
        var kitchen = Pictures.Group(640, 700, 28, 20, Pictures.Put(Workshops.Kitchen[3]), Pictures.Put(Stages.Holm(3.9f)),
            Stand(Content.Units.Figures.Buyer).Put(0.75f, 0, 3.1f, 20), Pictures.Put(Trees.Blossom[0], 2.9f, 0, 1.2f, size: 0.8f));
        // The picture is 620 wide on a stage of 500, so the mask has to cut off what sticks out, 6
        // inside the frame.
        return Stages.Sky(new Box().Stretched(6).And(new Mask()).With(Labels.Icon(kitchen, 620).At(Side.Center, 0, 20)));
    }

    /// <summary>
    /// The dish and each ingredient are looked up by Good, so both must be names of currencies in
    /// the sample data. Bread is therefore able to be a dish on one card and an ingredient on
    /// another.
    /// </summary>
    private static Image Recipe(string dish, string count, UiPart action, params (string Good, string Has, string Needs, bool IsEnough)[] needs)
    {
        var inputs = new Row { Spacing = 14, Alignment = Side.Left };
        foreach (var (good, has, amount, isEnough) in needs)
            inputs.With(Need(Good(good), has, amount, isEnough));
        return new Image(Panels.CardBox).High(206).With(new Row { Spacing = 22, Padding = new Margins(22, 24, 10, 18), Alignment = Side.Left }.Stretched().With(
            Sketch.Good(Good(dish), count, 156), inputs.Growing(), new Box().Sized(250, 150).With(action)));
    }

    /// <summary>
    /// Only the amount in stock turns to the danger colour when there is too little; the needed
    /// amount stays faint either way.
    /// </summary>
    private static Image Need(Picture good, string has, string needs, bool isEnough) => new Image(Panels.SlotBox) { CatchesPointer = false }.Sized(172, 150).With(
        Pictures.Thing(good, 94).At(Side.Top, 0, -6),
        new Row { Alignment = Side.Center }.Along(Side.Bottom, 44, new Margins(0, 0, 0, 6)).With(
            Labels.Plain(has, 34, isEnough ? Tone.Writing : Tone.Danger.Color), Labels.Plain("/" + needs, 30, Tone.Faint)));

    private static Button Cook(bool canCook)
    {
        var button = Buttons.Of(Tone.Buy, Labels.Bright(In("Cook", "Kochen"), 40)).Sized(250, 96);
        button.Interactable = canCook;
        return button;
    }

    private static Column Running(string time, float share) => new Column { Spacing = 10, Alignment = Side.Center }.Sized(250, 150).With(
        Sketch.Running(time, share, 250), Sketch.Hurry(In("Faster", "Schneller"), 250));
}
