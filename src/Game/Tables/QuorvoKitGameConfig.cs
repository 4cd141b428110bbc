/*
 * Keeps numeric settings and the texts of tables in properties that can be set only during
 * initialization. GetTable finds a table by the name of its property at run time, so these names
 * serve as keys: renaming a property breaks lookups by the old name without a compiler error. As
 * this is a record, two configurations are equal if all their values are, including the texts of
 * the tables.
 */
namespace Game.Tables;

/// <summary>The remote configuration: a few settings, and tables that replace those of the game.</summary>
public sealed record QuorvoKitGameConfig
{
    /// <summary>
    /// Like the other properties, it keeps this initial value unless the initializer sets it.
    /// </summary>
    public int camera_preset { get; init; } = 2;

    public int rateus_enabled { get; init; } = 1;

    public int ballista_promo_button_enable { get; init; } = 1;

    public int gameMapEnable { get; init; } = 1;

    public int ui_hint_arrow_enable { get; init; } = 1;

    /// <summary>This and the following are tables as text, in the order in which they are applied.</summary>
    public string buildings_full_data { get; init; } = "";

    public string buildings_data { get; init; } = "";

    public string buildings_upgrade_data { get; init; } = "";

    public string missions_data { get; init; } = "";

    public string markets_data { get; init; } = "";

    public string rw_chest_data { get; init; } = "";

    public string ads_data { get; init; } = "";

    public string iap_data { get; init; } = "";

    public string game_data { get; init; } = "";

    public string rw_ui_offer_data { get; init; } = "";

    public string ballista_data { get; init; } = "";

    public string levels_data { get; init; } = "";

    public string islands_data { get; init; } = "";

    public string daily_missions_data { get; init; } = "";

    public string map_data { get; init; } = "";

    public string characters_data { get; init; } = "";

    public string char_upgrade_data { get; init; } = "";

    public string houses_data { get; init; } = "";

    public string res_dispose_data { get; init; } = "";

    public string items_data { get; init; } = "";

    public string items_upgrade_data { get; init; } = "";

    public string loot_collections_data { get; init; } = "";

    public string skins_data { get; init; } = "";

    public string upgradesequence_data { get; init; } = "";

    public string offers_data { get; init; } = "";

    public string daily_rewards_data { get; init; } = "";

    public string buffs_data { get; init; } = "";

    public string interactive_objects_data { get; init; } = "";

    public string recipes_data { get; init; } = "";

    public string currencies_data { get; init; } = "";

    public string technologies_data { get; init; } = "";

    public string converters_data { get; init; } = "";

    /// <summary>
    /// The key must match the name of a public property exactly, including its case. The result is
    /// null for an unknown key, and also for a setting such as "camera_preset", because its value
    /// is an int and not a string.
    /// </summary>
    public string? GetTable(string key) => GetType().GetProperty(key)?.GetValue(this) as string;
}
