/*
 * Lists the grades so that a grade's number is its position here, counted from 0.
 */
using Content.Theme;
using Game.Tables;

namespace Content.Definitions;

/// <summary>The grades of equipment, from common to precious.</summary>
internal static class Grades
{
    /// <summary>
    /// WeaponList indexes its name endings and sword weights by the same positions, so keep them
    /// aligned: grade 2 gives "SwordGold" the icon "Sword_Epic".
    /// </summary>
    public static readonly IReadOnlyList<RarityItemData> All =
    [
        new() { Rarity = "Normal", Color = Color.Hex("#8CC96A"), Skin = Tone.Ranks[0].Cell },
        new() { Rarity = "Rare", Color = Color.Hex("#4C9BE8"), Skin = Tone.Ranks[1].Cell },
        new() { Rarity = "Epic", Color = Color.Hex("#B06BE3"), Skin = Tone.Ranks[2].Cell },
        new() { Rarity = "Legendary", Color = Color.Hex("#F5B83D"), Skin = Tone.Ranks[3].Cell },
        new() { Rarity = "Royal", Color = Color.Hex("#E2574C"), Skin = Tone.Ranks[4].Cell },
    ];
}
