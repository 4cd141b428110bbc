/*
 * Gives the model builders one shared set of colours, each parsed from a hex string once, when the
 * type is initialised. Builders use an entry as it stands or derive tones from it with Shade,
 * Color.Lerp or WithAlpha, so changing one entry also shifts the tones derived from it.
 */
namespace Content.Models;

/// <summary>The colours of the world.</summary>
public static class Palette
{
    public static readonly Color Grass = Color.Hex("#8CCB5E");
    public static readonly Color DarkGrass = Color.Hex("#6FB34B");
    public static readonly Color Path = Color.Hex("#DDBF86");
    public static readonly Color Sand = Color.Hex("#F0DDA2");
    /// <summary>
    /// Also colours the sides of an orchard bed, whose top is Grass wherever the normal's Y exceeds
    /// 0.9.
    /// </summary>
    public static readonly Color Soil = Color.Hex("#8A5F3E");

    public static readonly Color Rock = Color.Hex("#98A4B3");
    public static readonly Color Stone = Color.Hex("#EADFC9");
    /// <summary>
    /// OpenHouse mixes the average wall colour half and half with this before furnishing a room.
    /// </summary>
    public static readonly Color Plaster = Color.Hex("#F6EAD2");
    /// <summary>
    /// Stands in as the wall colour when OpenHouse finds no body to class as walls.
    /// </summary>
    public static readonly Color Wood = Color.Hex("#B9773E");
    public static readonly Color DarkWood = Color.Hex("#7E4C2B");
    public static readonly Color PaleWood = Color.Hex("#E2B277");
    public static readonly Color Straw = Color.Hex("#E9BE5A");
    /// <summary>
    /// The lowest Trim rank derives its blades (0.86) and its brighter armour (1.1) from this.
    /// </summary>
    public static readonly Color Iron = Color.Hex("#B9C4D6");
    public static readonly Color DarkIron = Color.Hex("#6A7389");
    /// <summary>Lit windows. With an alpha of 0, they shine while lamps are on.</summary>
    public static readonly Color Glass = Color.Hex("#FFE08A").WithAlpha(0);
    public static readonly Color Leather = Color.Hex("#8A5634");
    public static readonly Color Linen = Color.Hex("#F3E3C3");
    /// <summary>
    /// A colour only; ModelPieces.Cloth is the id of a detachable part.
    /// </summary>
    public static readonly Color Cloth = Color.Hex("#FFF6E4");

    public static readonly Color Leaves = Color.Hex("#4FA64A");
    public static readonly Color LightLeaves = Color.Hex("#8BD05A");
    public static readonly Color Pine = Color.Hex("#2F8A57");
    public static readonly Color Blossom = Color.Hex("#F39BB6");

    public static readonly Color Blue = Color.Hex("#3F7FE0");
    public static readonly Color DarkBlue = Color.Hex("#2B58B0");
    public static readonly Color Gold = Color.Hex("#F6C445");
    public static readonly Color Crimson = Color.Hex("#C9403F");
    public static readonly Color DarkCrimson = Color.Hex("#8E2B3B");
    public static readonly Color Violet = Color.Hex("#54465E");
    public static readonly Color DarkViolet = Color.Hex("#3B2F49");

    public static readonly Color Skin = Color.Hex("#FBCDA6");
    public static readonly Color TannedSkin = Color.Hex("#C98A5E");
    /// <summary>
    /// Serves for dark openings too, such as arrow slits and chimney tops.
    /// </summary>
    public static readonly Color Ink = Color.Hex("#2B2440");
}
