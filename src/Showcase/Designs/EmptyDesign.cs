/*
 * Draws the equipment window for a player who owns nothing yet. The hero stands on the left among
 * four empty slots, and a hint about chests takes the place of the bag. Widths and slot positions
 * repeat those in EquipmentDesign, so a change to one has to be made in the other if the two are
 * still to match.
 */
using Content.Models;
using Content.Theme;
using Content.Units;
using Engine.Scenes;
using Engine.Ui;

namespace Showcase.Designs;

/// <summary>The same window before anything was found.</summary>
public sealed class EmptyDesign : Design
{
    protected override SceneComponent Make()
    {
        // Stand gets neither meshes nor lift here, so the figure rests both arms and holds
        // nothing.
        var hero = Pictures.Group(640, 720, 14, 9, Stand(Figures.Warden), Pictures.Put(Stages.Holm(1.15f)));
        // The hero's side is 640 wide and the well starts at 672, which leaves 32 between them.
        // The slots use the Normal icons to show what belongs in each.
        return new Box().Stretched().With(
            Buttons.Background(),
            Purse,
            Sketch.Large(Labels.Bright(In("Equipment", "Ausrüstung"), 50),
                [
                    Icon("HeroKnight"),
                    GameData.GetIconItems("Sword_Rare")!,
                    GameData.GetIconItems("Axe_Normal")!,
                    Portraits.Of(Tools.Basket, new(90, 0, 0)),
                ], 1, [],
                Stages.Sky(
                    Labels.Icon(hero, 640).At(Side.Center, 0, 36),
                    Cells.Empty(GameData.GetIconItems("Sword_Normal")).At(Side.TopLeft, 26, -26),
                    Cells.Empty(GameData.GetIconItems("Boots_Normal")).At(Side.BottomLeft, 26, 128),
                    Cells.Empty(GameData.GetIconItems("Helmet_Normal")).At(Side.TopRight, -26, -26),
                    Cells.Empty(GameData.GetIconItems("Armor_Normal")).At(Side.BottomRight, -26, 128)).Along(Side.Left, 640),
                Lists.Well(Lists.Nothing(Icon("ChestWood"), Labels.Plain(
                    In("Chests hold swords, helmets and boots.", "In Truhen liegen Schwerter, Helme und Stiefel."), 34)))
                    .Stretched(new Margins(672, 0, 0, 0))));
    }
}
