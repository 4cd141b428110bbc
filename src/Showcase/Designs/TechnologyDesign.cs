/*
 * Builds the picture of the castle's lessons: the castle on a stage at the left and a scrolling
 * list of upgrades, grouped under headings by castle level, at the right. Make creates the list
 * first and then the tabbed window around it. Effect writes the line with the present value and
 * the gain, and Stage composes the castle scene. Upgrades under the locked heading are drawn with
 * LockedUpgrade and carry no price.
 */
using Content.Models;
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Libs.OpenUI;

namespace Showcase.Designs;

/// <summary>What can be learned at the castle, by the level of the castle.</summary>
public sealed class TechnologyDesign : Design
{
    protected override SceneComponent Make()
    {
        // What can be paid is set by hand and has to fit the purse below: 12 crowns are asked and
        // 8 are there, so canPay is false, while 1.2K and 850 coins are covered by 12.3K.
        var list = new Column { Spacing = 16, Stretches = true, Padding = new Margins(22, 8, 14, 24) }.With(
            Lists.Heading(Labels.Plain(In("Castle level 4", "Burg Stufe 4"), 36)),
            Upgrades.Pair(
                Sketch.Upgrade(Icon("Boots_Rare"), Color.Hex("#5AA9E6"), In("Light feet 2", "Leichte Füße 2"), null, Sketch.Running("2:45", 0.64f), Sketch.Hurry(In("Faster", "Schneller"))),
                Sketch.Upgrade(Icon("BuildingLumberHut"), Color.Hex("#7BC47F"), In("Sharp saws 3", "Scharfe Sägen 3"), null, Effect(In("Strength of woodcutters:", "Stärke der Holzfäller:"), "15", "+3"), Sketch.Pay(Coin, "1.2K")), 250),
            Upgrades.Pair(
                Sketch.Upgrade(Icon("BuildingHouse2"), Color.Hex("#F2C14E"), In("Bigger baskets", "Größere Körbe"), null, Effect(In("Orders of customers:", "Bestellungen der Kunden:"), "6", "+2"), Sketch.Pay(Coin, "850")),
                Sketch.Upgrade(Icon("ChestWood"), Color.Hex("#F0A45C"), In("A nose for treasure", "Eine Nase für Schätze"), null, Effect(In("Coins in found chests:", "Münzen in gefundenen Truhen:"), "40", "+20"), Sketch.Pay(Good("Crown"), "12", canPay: false)), 250),
            Lists.Heading(Labels.Plain(In("Castle level 5", "Burg Stufe 5"), 36), isLocked: true),
            Upgrades.Pair(Sketch.LockedUpgrade(Icon("BuildingKitchen"), In("Art of cooking", "Kochkunst")), Sketch.LockedUpgrade(Icon("BuildingPorters"), In("Strong backs", "Starke Rücken")), 250));
        // The second tab is open and the green badge sits on the first. The keep at index 4
        // appears on that second tab and in Stage, next to a heading for level 4, so the three
        // change together.
        return new Box().Stretched().With(
            Buttons.Background(),
            Sketch.Purse((Good("Crown"), "8"), (Coin, "12.3K"), (Gem, "85")),
            Sketch.Large(Labels.Bright(In("Lessons", "Lehren"), 50),
                [Icon("Wood"), Portraits.Of(Castle.Keep[4])], 1, [EAttentionState.UpgradeGreen],
                Stage().Along(Side.Left, 420),
                Lists.Scrolling(new ScrollView().With(list))
                    .Stretched(new Margins(444, 0, 0, 0))));
    }

    /// <summary>
    /// Both numbers sit inside nobr, so a line break can fall in the text but not between the value
    /// and its gain. The text goes into the markup as it is, and angle brackets in it could be read
    /// as tags.
    /// </summary>
    private static Image Effect(string text, string now, string more) =>
        Upgrades.Effect(Labels.Plain($"{text} <nobr><color=#FFD38A>{now}</color> <color=#8DE66B>{more}</color></nobr>", 25));

    private static Image Stage()
    {
        // The keep stands at the origin, with a pine to its left and an oak to its right, all on
        // one holm.
        var castle = Pictures.Group(560, 700, 24, 14, Pictures.Put(Castle.Keep[4], 0, 0, 0), Pictures.Put(Stages.Holm(6.2f)),
            Pictures.Put(Trees.Pine[0], -4.6f, 0, 2.2f, size: 1.1f), Pictures.Put(Trees.Oak[0], 4.7f, 0, 1.6f, 40));
        return Stages.Sky(new Box().Stretched(6).And(new Mask()).With(Labels.Icon(castle, 500).At(Side.Center, 0, 20)));
    }
}
