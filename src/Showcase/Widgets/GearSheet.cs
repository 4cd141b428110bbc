/*
 * Fills a grid with the icons of the equipment, which it finds by paths made of kind and rank.
 */
using Content.Theme;

namespace Showcase.Widgets;

/// <summary>Equipment as in the player's windows, with a column for each type and a row for each rank.</summary>
public sealed class GearSheet : UiExhibit
{
    private static readonly string[] Kinds =
        ["Sword", "Axe", "Pickaxe", "Scissors", "FishingRod", "Helmet", "Armor", "Boots"];

    /// <summary>
    /// Goes with Tone.Ranks by index: one gives the name in the path, the other the cell behind the
    /// icon. The order must agree, and each tone needs a name here.
    /// </summary>
    private static readonly string[] Ranks = ["Normal", "Rare", "Epic", "Legendary", "Royal"];

    protected override SceneComponent CreateContent()
    {
        var assets = GameLoop.Current.Module<Assets>();
        // The game's content is added only if no item pictures are there yet, so an earlier load
        // is reused.
        if (!assets.Paths<Picture>("Items").Any())
            Content.GameContent.AddTo(assets);
        var grid = new GridLayout
        {
            CellSize = new(190, 190),
            Spacing = new(16),
            Alignment = Side.Center,
            Constraint = GridConstraint.FixedColumns,
            ConstraintCount = Kinds.Length,
        }.Stretched(24);
        for (var rank = 0; rank < Tone.Ranks.Length; rank++)
        {
            foreach (var kind in Kinds)
            {
                // The first cell takes Items/Sword_Normal, and the next one in its row
                // Items/Axe_Normal.
                var icon = assets.Get<Picture>($"Items/{kind}_{Ranks[rank]}");
                grid.With(new Box().With(new Image(Tone.Ranks[rank].Cell).Stretched(),
                    Pictures.WithShadow(icon, 166).At(Side.Center, 0, 6)));
            }
        }

        return grid;
    }
}
