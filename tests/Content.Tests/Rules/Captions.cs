/*
 * Builds the text keys for currencies, buildings, characters, items, islands and features from the
 * game tables, and reports those that the known names lack. A new row in one of these tables
 * therefore needs its texts before the rule passes.
 */
using Content.Islands;
using Game.Balancing;
using Game.Equipment;
using Game.Tables;
using Game.Ui;
using Game.Units;

namespace Content.Tests.Rules;

/// <summary>Everything that the player sees has a name in every language.</summary>
public sealed class Captions : ContentRule
{
    public override void Check(GameData gameData, KnownNames names, TableErrors errors)
    {
        // The error carries row 0 and the key itself, as a missing text has no row to point to.
        foreach (var key in Keys(gameData).Where(key => !names.Has(ReferenceKind.Text, key)))
            errors.Add("Texts", 0, key, "must exist in every language");
    }

    /// <summary>
    /// The prefixes and suffixes must stay the same as the keys in the text table. The feature
    /// DailyMissions gives feature_dailymissions, and also feature_dailymissions_invitation if its
    /// rule shows the tutorial. Empty stats and item names are left out, since they would ask for
    /// keys without a name. Stats and names shared by several items are reduced to one key, so that
    /// a missing text is reported once.
    /// </summary>
    private static IEnumerable<string> Keys(GameData gameData) =>
    [
        .. gameData.CurrencyData.Values.Select(static currency => currency.GetCaptionForLocalize()),
        .. gameData.CurrencyData.Values
            .Where(static currency => currency is { HasXp: false, IsBattleEnergy: false, ShouldHideInUI: false })
            .Select(static currency => $"currency_use_{currency.Id}"),
        .. gameData.GetBuildingData().SelectMany(static building =>
            new[] { $"building_caption_{building.Id}", $"building_description_{building.Id}" }),
        .. gameData.GetDataBase<CharactersData>().TableData.Select(static row => $"character_caption_{row.CharacterID}"),
        .. gameData.GetUpgradeSequences().Select(static line => line.GetCaptionTemplateLocalize()),
        .. gameData.GetDataBase<ItemsData>().TableData
            .SelectMany(static row => new[] { row.Stats, row.BonusStat }).Where(static stat => stat.Length > 0)
            .Select(static stat => $"upgrade_caption_{stat}").Distinct(),
        .. gameData.GetDataBase<ItemsData>().TableData.Where(static row => row.Name.Length > 0)
            .Select(static row => $"{row.Name}_description").Distinct(),
        .. gameData.RarityData.Select(static rarity => $"rarity_{rarity.Rarity.ToLowerInvariant()}"),
        .. Island.All().Select(static island => $"story_{island.Scene}"),
        .. gameData.FeatureUnlockData.Where(static rule => rule.Value.ShowTutorialUI)
            .Select(static rule => $"feature_{rule.Key.ToLowerInvariant()}_invitation"),
        .. Enum.GetNames<EFeatureUnlockType>().Select(static feature => $"feature_{feature.ToLowerInvariant()}"),
    ];
}
