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
        var list = new Column { Spacing = 16, Stretches = true, Padding = new Margins(22, 8, 14, 14) }.With(
            Upgrades.Pair(
                Upgrades.Card(GameData.GetIconItems("Sword_Normal")!, Color.Hex("#EE8577"), In("Strength", "Stärke"), "6", Upgrades.Gain("36", "40"), Prices.Pay(Coin, "450")),
                Upgrades.Card(GameData.GetIconItems("Axe_Normal")!, Color.Hex("#7BC47F"), In("Felling", "Fällen"), "4", Upgrades.Gain("12", "14"), Prices.Pay(Coin, "320"))),
            Upgrades.Pair(
                Upgrades.Card(GameData.GetIconItems("Armor_Normal")!, Color.Hex("#B79BE8"), In("Health", "Gesundheit"), "5", Prices.Running("1:12", 0.4f), Prices.Hurry(In("Faster", "Schneller"))),
                Upgrades.Card(Portraits.Of(Tools.Basket, new(90, 0, 0)), Color.Hex("#F2C14E"), In("Carrying", "Tragen"), "3", Upgrades.Gain("15", "18"), Prices.Pay(Coin, "18K", canPay: false))),
            Upgrades.Pair(
                Upgrades.Card(GameData.GetIconItems("Boots_Normal")!, Color.Hex("#5AA9E6"), In("Speed", "Tempo"), "2", Upgrades.Gain("4.3", "4.5"), Prices.Word(In("Take it", "Nehmen"))),
                Upgrades.Locked(GameData.GetIconItems("Pickaxe_Normal")!, In("Quarrying", "Steinbruch"), In("Level 9", "Stufe 9"))));
        var hero = Pictures.Group(560, 700, 16, 10, Stand(Figures.Warden, Tools.Axe, lift: 30), Pictures.Put(Stages.Holm(1.15f)));
        return new Box().Stretched().With(
            Buttons.Background(),
            Purse,
            Frames.Large(Labels.Bright(In("Training", "Training"), 50), [],
                Stages.Sky(
                    new Box().Stretched(6).And(new Mask()).With(Labels.Icon(hero, 560).At(Side.Center, 26, 60)),
                    Buttons.Of(Tone.Reward, Labels.Sign(Signs.Play, 52), Labels.Icon(Coin, 60), Labels.Number("+600", 42)).Sized(340, 100)
                        .At(Side.Bottom, 0, 30)).Along(Side.Left, 420),
                Frames.Well(new Box().Stretched(new Margins(0, 12, 6, 6)).With(Fields.List(new ScrollView().With(list))))
                    .Stretched(new Margins(444, 0, 0, 0))));
    }
}
