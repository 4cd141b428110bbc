using Content.Sounds;
using Engine.Storage;
using Game.Models.Sounds;
using Game.Settings.Tables;

namespace Content.Definitions;

/// <summary>
/// An effect for every sound. "Chop2" is no effect of its own but takes turns with "Chop".
/// </summary>
internal sealed class SoundList(Assets assets) : DefinitionList<SoundFxData>(assets, "SoundsData/SoundFx")
{
    public const string Folder = "SoundsData/SoundFx/";

    /// <summary>Percent, for those that are heard all the time.</summary>
    private static readonly Dictionary<string, int> Volumes = new()
    {
        ["ButtonClick"] = 70,
        ["PickupWood"] = 60,
        ["PickupStone"] = 60,
        ["PickupCoin"] = 55,
        ["PickupSoft"] = 60,
        ["DropGoods"] = 60,
        ["SwordSwing"] = 60,
        ["ArrowHit"] = 70,
    };

    /// <summary>The moments that belong to no single thing.</summary>
    public static SoundData MakeTable(Assets assets)
    {
        SoundFxData Get(string name) => assets.Get<SoundFxData>(Folder + name);
        return new SoundData
        {
            SoundButtonClick = Get("ButtonClick"),
            SoundWindowOpen = Get("WindowOpen"),
            SoundUpgrade = Get("Upgrade"),
            SoundNewTask = Get("NewTask"),
            SoundTaskDone = Get("TaskDone"),
            SoundUnlockFeature = Get("UnlockFeature"),
            SoundLevelTransitionStart = Get("LevelTransitionStart"),
            SoundLevelTransitionEnd = Get("LevelTransitionEnd"),
            SoundTownHallFireWork = Get("TownHallFireWork"),
            SoundStarShow = Get("StarShow"),
            SoundStarApply = Get("StarApply"),
            SoundLevelComplete = Get("LevelComplete"),
            SoundLevelUp = Get("LevelUp"),
            SoundBallistaAttack = Get("BallistaAttack"),
            SoundBallistaActivation = Get("BallistaActivation"),
            SoundCharacterDeath = Get("CharacterDeath"),
            SoundBuildingHighlight = Get("BuildingHighlight"),
            SoundBuildingBuild = Get("BuildingBuild"),
            SoundBuildingUpgrade = Get("BuildingUpgrade"),
            SoundBuildingDamage = Get("BuildingDamage"),
            SoundBuildingFall = Get("BuildingFall"),
            SoundTargetHighlight = Get("TargetHighlight"),
        };
    }

    protected override IEnumerable<SoundFxData> Make() =>
        from clip in SoundEffects.All
        group clip by clip.Name.TrimEnd('2', '3', '4') into takes
        select new SoundFxData
        {
            Name = takes.Key,
            Clip = takes.First(),
            AdditionalClips = [.. takes.Skip(1)],
            // A rain of coins shall sound like one, not like a wall.
            DelayPlayDouble = takes.Key.StartsWith("Pickup", StringComparison.Ordinal) ? 0.05f : 0.02f,
            VolumePercent = Volumes.GetValueOrDefault(takes.Key, 100),
        };
}
