/*
 * Builds the picture of the training window: the hero on a stage with a reward button at the left,
 * and three pairs of upgrades in a scrolling list at the right. Make does all of it in order: the
 * list, the hero picture, then the window that takes both. The window comes straight from
 * Windows.Large, without pages or tabs.
 */
using Content.Models;
using Content.Theme;
using Content.Units;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;

namespace Showcase.Designs;

/// <summary>What the hero can learn to do better.</summary>
public sealed class TrainingDesign : Design
{
    protected override SceneComponent Make()
    {
        // The six upgrades cover different states: most have a price, one is running with a button
        // to hurry it, one can be taken at once, one is too expensive and the last is locked
        // behind a level. The item ids must exist in the game data, as the ! only silences the
        // compiler and checks nothing at run time.
        var list = new Column { Spacing = 16, Stretches = true, Padding = new Margins(22, 8, 14, 14) }.With(
            Upgrades.Pair(
                Sketch.Upgrade(GameData.GetIconItems("Sword_Normal")!, Color.Hex("#EE8577"), In("Strength", "Stärke"), "6", Sketch.Gain("36", "40"), Sketch.Pay(Coin, "450")),
                Sketch.Upgrade(GameData.GetIconItems("Axe_Normal")!, Color.Hex("#7BC47F"), In("Felling", "Fällen"), "4", Sketch.Gain("12", "14"), Sketch.Pay(Coin, "320"))),
            Upgrades.Pair(
                Sketch.Upgrade(GameData.GetIconItems("Armor_Normal")!, Color.Hex("#B79BE8"), In("Health", "Gesundheit"), "5", Sketch.Running("1:12", 0.4f), Sketch.Hurry(In("Faster", "Schneller"))),
                Sketch.Upgrade(Portraits.Of(Tools.Basket, new(90, 0, 0)), Color.Hex("#F2C14E"), In("Carrying", "Tragen"), "3", Sketch.Gain("15", "18"), Sketch.Pay(Coin, "18K", canPay: false))),
            Upgrades.Pair(
                Sketch.Upgrade(GameData.GetIconItems("Boots_Normal")!, Color.Hex("#5AA9E6"), In("Speed", "Tempo"), "2", Sketch.Gain("4.3", "4.5"), Sketch.Word(In("Take it", "Nehmen"))),
                Sketch.LockedUpgrade(GameData.GetIconItems("Pickaxe_Normal")!, In("Quarrying", "Steinbruch"), In("Level 9", "Stufe 9"))));
        var hero = Pictures.Group(560, 700, 16, 10, Stand(Figures.Warden, Tools.Axe, lift: 30), Pictures.Put(Stages.Holm(1.15f)));
        // The list starts at 444 because the stage takes the first 420 units, which leaves a gap
        // of 24.
        return new Box().Stretched().With(
            Buttons.Background(),
            Purse,
            Windows.Large(Labels.Bright(In("Training", "Training"), 50), Buttons.Close(),
                Stages.Sky(
                    new Box().Stretched(6).And(new Mask()).With(Labels.Icon(hero, 560).At(Side.Center, 26, 60)),
                    Buttons.Of(Tone.Reward, Labels.Sign(Signs.Play, 52), Labels.Icon(Coin, 60), Labels.Number("+600", 42)).Sized(340, 100)
                        .At(Side.Bottom, 0, 30)).Along(Side.Left, 420),
                Lists.Scrolling(new ScrollView().With(list))
                    .Stretched(new Margins(444, 0, 0, 0))));
    }
}
