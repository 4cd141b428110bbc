/*
 * Registers the sound effects from SoundFx.All as assets, and builds the table that assigns some
 * of them to game events. AddToAssets has to run before MakeTable, which finds the sounds by their
 * names in those assets.
 */
using Content.Sounds;
using Game.Effects;
using Game.Tables;

namespace Content.Definitions;

/// <summary>A sound effect definition for each sound.</summary>
internal sealed class SoundList(Assets assets) : DefinitionList<SoundFxData>(assets, "SoundsData/SoundFx")
{
    /// <summary>
    /// Must stay the folder given to the base class plus a slash, since AddToAssets stores each
    /// sound under that path and other lists look it up through this constant.
    /// </summary>
    public const string Folder = "SoundsData/SoundFx/";

    /// <summary>Returns the sounds of events that don't belong to a single object.</summary>
    public static SoundData MakeTable(Assets assets)
    {
        // Names mostly follow the properties, but the start of a battle plays "Horn".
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
            SoundDenied = Get("Denied"),
            SoundBattleStart = Get("Horn"),
            SoundLevelComplete = Get("LevelComplete"),
            SoundDefeat = Get("Defeat"),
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

        SoundFxData Get(string name) => assets.Get<SoundFxData>(Folder + name);
    }

    /// <summary>
    /// Creates nothing here: a sound renamed in SoundFx must also be renamed wherever it is looked
    /// up.
    /// </summary>
    protected override IEnumerable<SoundFxData> Make() => SoundFx.All;
}
