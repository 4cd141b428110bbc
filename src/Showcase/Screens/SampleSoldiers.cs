/*
 * Builds sample barracks in which each kind of soldier is a template that creates its character on
 * demand, with values that grow with its place in the list.
 */
using Game.Battle;
using Game.Tables;
using Game.Units;

namespace Showcase.Screens;

internal static class SampleSoldiers
{
    /// <summary>Creates barracks that train these types of soldiers, from the weakest to the strongest.</summary>
    public static OcProductionCharacter CreateBarracks(GameData gameData, params string[] kinds) => new()
    {
        ProduceZone = new OcProduce { SquadFormationRoot = new SceneObject("Squads") },
        Characters = [.. kinds.Select((id, level) => new Template<CharacterView>(id, () => CreateSoldier(gameData, id, level)))],
    };

    /// <summary>
    /// The level is the zero-based place in the list. The first kind has 120 health, 14 damage and
    /// an upgrade price of 800; the third has 200, 26 and 2000. If the game data has no such
    /// character, the icon is null.
    /// </summary>
    private static SceneObject CreateSoldier(GameData gameData, string id, int level)
    {
        var gameCharacter = gameData.GetCharacterDataById(id);
        var coins = gameData.GetCurrencyData(GameData.REGULAR_COINS);
        var character = new CharacterData
        {
            Name = id,
            MakeIcon = () => gameCharacter?.Icon,
            MaxHealth = 120 + 40 * level,
            DamageCharacters = 14 + 6 * level,
            Price = new CurrencyAmount(coins, 120),
            PriceUpgrade = new CurrencyAmount(coins, 800 + 600 * level),
        };
        return new SceneObject(id) { Components = { new CharacterView { CharacterData = character } } };
    }
}
