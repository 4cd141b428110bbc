/*
 * Builds the picture of the wardrobe: the hero on a stage at the left, a scrolling grid of skins
 * at the right and two buttons below the grid. Make prepares the hero picture and the grid, then
 * puts both into a tabbed window from Sketch.Large. Skin draws one tile in one of several states,
 * chosen by its arguments, and Unknown draws the tile with a question sign.
 */
using Content.Models;
using Content.Theme;
using Content.Units;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Libs.OpenUI;

namespace Showcase.Designs;

/// <summary>The hero's clothes.</summary>
public sealed class SkinsDesign : Design
{
    protected override SceneComponent Make()
    {
        // The figure on the stage, the chosen tile and the price on the buy button describe the
        // same skin, the ranger for 120 gems, but nothing links them in code. Change them
        // together.
        var hero = Pictures.Group(640, 720, 14, 9, Stand(Figures.Ranger, Tools.Sword, lift: 30), Pictures.Put(Stages.Holm(1.15f)));
        var grid = new GridLayout { CellSize = new(246, 276), Spacing = new(18, 18), Padding = new Margins(24, 0, 22, 22) }.With(
            Skin("HeroWarden", Prices.Done(64)),
            Skin("HeroFisher", null),
            Skin("HeroRanger", Labels.Icon(Gem, 54), "120", isChosen: true),
            Skin("HeroKnight", Labels.Sign(Signs.Play, 46), "2/5"),
            Skin("HeroJester", Labels.Icon(Gem, 54), "200"),
            Unknown());
        // Four pages but three badges: the third tab gets the green one and the fourth is not
        // touched. The grid side starts at 672, which leaves 32 units beside the stage of 640.
        return new Box().Stretched().With(
            Buttons.Background(),
            Purse,
            Sketch.Large(Labels.Bright(In("Clothes", "Kleidung"), 50),
                [
                    Icon("HeroKnight"),
                    GameData.GetIconItems("Sword_Rare")!,
                    GameData.GetIconItems("Axe_Normal")!,
                    Portraits.Of(Tools.Basket, new(90, 0, 0)),
                ], 0, [EAttentionState.None, EAttentionState.None, EAttentionState.UpgradeGreen],
                Stages.Sky(
                    Labels.Icon(hero, 680).At(Side.Center, 0, 40),
                    Panels.Shade().Along(Side.Bottom, 96, new Margins(40, 40, 0, 26)).With(
                        Labels.Bright(In("Knows every tree by name.", "Kennt jeden Baum beim Namen."), 30).Stretched(new Margins(24, 8)))).Along(Side.Left, 640),
                new Box().Stretched(new Margins(672, 0, 0, 0)).With(
                    Lists.Scrolling(new ScrollView().With(grid)).Stretched(new Margins(0, 0, 0, 124)),
                    new Row { Spacing = 20, Alignment = Side.Center }.Along(Side.Bottom, 104).With(
                        Buttons.Of(Tone.Buy, Labels.Icon(Gem, 66), Labels.Number("120", 46)).Sized(360, 104),
                        Buttons.Of(Tone.Reward, Labels.Sign(Signs.Play, 56), Labels.Number("3/6", 42)).Sized(260, 104)))));
    }

    /// <summary>
    /// Mark and price together decide the layout. With a price, the mark stands before it in a row
    /// at the bottom; with a mark alone, it sits in the lower right corner; with neither, only the
    /// picture is shown.
    /// </summary>
    private static Button Skin(string icon, UiPart? mark, string? price = null, bool isChosen = false)
    {
        var body = new Image(isChosen ? Tone.Ranks[1].Tile : Panels.TileBox);
        // A price needs room at the bottom, so the picture then sits at 26 instead of 12.
        var face = new Box().Stretched().With(Pictures.Thing(Icon(icon), 196).At(Side.Center, 0, price is null ? 12 : 26));
        // A price requires a mark: mark is a nullable value, and reading Value throws when it is
        // empty.
        if (price is not null)
            face.With(new Row { Spacing = 8, Alignment = Side.Center }.Along(Side.Bottom, 58, new Margins(10, 10, 0, 18)).With(mark!.Value, Labels.Number(price, 38)));
        else if (mark is { } sign)
            face.With(new Box().Sized(64, 64).At(Side.BottomRight, -14, 24).With(sign));
        return new Button { Body = body, Face = face.RectOf() }.And(body).With(face);
    }

    private static Image Unknown() => new Image(Panels.CardBox) { Color = Color.Hex("#D9CDC6") }.With(Labels.Sign(Signs.Help, 130, Color.Hex("#A99C98")).At(Side.Center, 0, 6));
}
