using Game.Tables;

namespace Content.Sounds;

/// <summary>
/// The sounds with their playback settings. "Chop2" isn't a sound of its own, but a variant of "Chop".
/// </summary>
public static class SoundFx
{
    /// <summary>
    /// Volume of frequent sounds in percent. The others have 100. At the same volume, all sounds are equally loud.
    /// </summary>
    private static readonly Dictionary<string, int> Volumes = new()
    {
        ["ButtonClick"] = 40,
        ["WindowOpen"] = 45,
        ["Denied"] = 60,
        ["PickupWood"] = 35,
        ["PickupStone"] = 35,
        ["PickupCoin"] = 35,
        ["PickupGem"] = 45,
        ["PickupSoft"] = 35,
        ["DropGoods"] = 35,
        ["Chop"] = 70,
        ["Mine"] = 55,
        ["Shear"] = 40,
        ["Sheep"] = 40,
        ["Splash"] = 50,
        ["Step"] = 12,
        ["BuildingDamage"] = 42,
        ["GroundStruck"] = 50,
        ["ScaffoldShakes"] = 60,
        ["TownHallFireWork"] = 70,
        ["SwordSwing"] = 25,
        ["SwordHit"] = 38,
        ["BowShot"] = 35,
        ["ArrowHit"] = 30,
        ["Pop"] = 40,
        ["CharacterDeath"] = 45,
        ["HeroHurt"] = 55,
    };

    private static readonly HashSet<string> Fanfares =
        ["BuildingBuild", "BuildingUpgrade", "UnlockFeature", "LevelUp", "LevelComplete", "Defeat"];

    /// <summary>
    /// Minimum seconds between two plays of the same sound. Many coins at once should still be heard as single sounds.
    /// </summary>
    private const float MinInterval = 0.09f;

    private static readonly Dictionary<string, SoundFxData> ByName = CreateAll().ToDictionary(static sound => sound.Name);

    public static IReadOnlyCollection<SoundFxData> All => ByName.Values;

    public static SoundFxData Get(string name) => ByName.TryGetValue(name, out var sound)
        ? sound
        : throw new ArgumentException($"[SoundFx] there is no sound '{name}'");

    private static IEnumerable<SoundFxData> CreateAll() =>
        from clip in SoundClips.All
        group clip by clip.Name.TrimEnd('2', '3', '4') into variants
        select new SoundFxData
        {
            Name = variants.Key,
            Clip = variants.First(),
            AdditionalClips = [.. variants.Skip(1)],
            // The interval is measured in game time. Windows may pause the game, so their sounds have none.
            DelayPlayDouble = variants.Key is "ButtonClick" or "WindowOpen" ? 0 : MinInterval,
            VolumePercent = Volumes.GetValueOrDefault(variants.Key, 100),
            IsFanfare = Fanfares.Contains(variants.Key),
        };
}
