using Game.Tables;

namespace Game.Units;

/// <summary>Gives access to the units, their weapons and their upgrades.</summary>
public static class UnitDataExtensions
{
    extension(GameData gameData)
    {
        public IReadOnlyDictionary<string, WeaponData> WeaponsData => gameData.Weapons.ById;

        private DefinitionFolder<WeaponData> Weapons => gameData.GetDefinitions<WeaponData>("Game/Weapons");

        public WeaponData? GetWeaponData(string? id) => gameData.Weapons.Find(id);

        public WeaponData? GetDefaultWeaponData() => gameData.GetWeaponData("Default");

        public IReadOnlyList<UpgradeSequence> GetUpgradeSequences() =>
            gameData.GetDefinitions<UpgradeSequence>("Game/UpgradeSequence").All;

        public CharacterData? GetCharacterDataById(string? id) =>
            gameData.GetDefinitions<CharacterData>("Game/Characters").Find(id);

        /// <summary>
        /// Returns the template with this name, which is usually the id of the unit's definition. All heroes share one
        /// definition, whose id returns the default hero.
        /// </summary>
        public Template<CharacterView>? GetCharactersTemplateById(string id)
        {
            if (gameData.PlayerMainCharacterViewDefault is { } hero && id == hero.Sample.CharacterData?.Id)
                return hero;

            return gameData.FindUnit(id);
        }

        public Template<CharacterView>? GetCharacterMainTemplateByName(string name) =>
            gameData.FindUnit(name) is { Sample.IsMainPlayer: true } hero ? hero : null;

        private Template<CharacterView>? FindUnit(string name) =>
            gameData.FindTemplate<CharacterView>("Prefabs/Characters/" + name);
    }
}
