/*
 * Tells how to read the level values of each kind of technology, looked up by the kind's id. The
 * array follows the order of the placeholders: the first entry describes X, the second Y.
 */
using Game.Settings.Reading;

namespace Game.Models.Technologies;

/// <summary>What a technology can do, and what the two values of its levels are.</summary>
public static class TechnologyKinds
{
    /// <summary>
    /// For example, "Levelup_X_by_Y" reads X as a building and Y as a number, while
    /// "Building_X_Unlock" has one entry and so no Y. Keys are case-sensitive.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, To[]> Values = new Dictionary<string, To[]>
    {
        ["Sellprice_X_plus_Y"] = [To.Currency, To.Number],
        ["Levelup_X_by_Y"] = [To.Building, To.Number],
        ["Characterspeed_plus_X"] = [To.CommaNumber],
        ["Workers_X_speed_plus_Y"] = [To.Character, To.CommaNumber],
        ["Workers_X_stack_plus_Y"] = [To.Character, To.Number],
        ["Workers_X_attack_plus_Y"] = [To.Character, To.CommaNumber],
        ["Citizen_X_ordersize_by_Y"] = [To.Character, To.Number],
        ["Building_X_capacity_plus_Y"] = [To.Building, To.Number],
        ["RW_coins_mult_plus_X"] = [To.CommaNumber],
        ["Building_X_Unlock"] = [To.Building],
        ["BallistaCD_decrease_by_X"] = [To.Number],
        ["BallistaAttack_increase_by_X"] = [To.Number],
        ["RW_x3boost_duration_plus_X"] = [To.Number],
        ["DecreaseCD_X_by_Y"] = [To.Building, To.Number],
    };
}
