/*
 * Reads the source code of the game as text and looks for names that begin with "Game." to find
 * out which feature uses which. The position of a feature in the ordered list decides whether a
 * use points forward. Each forward use becomes a line such as "Tables/GameSettings.cs uses
 * Effects", and these lines must match those built from the list of exceptions in both directions.
 * A second test keeps the ordered list in step with the folders on disk, since a folder that isn't
 * listed would not be searched.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Game.Tests;

/// <summary>
/// Checks the dependencies between the folders of the game. Each feature only uses those before it in a fixed order, so that
/// it can be read and changed without the later ones.
/// </summary>
public sealed partial class DirectionTests
{
    /// <summary>All features. CONTRIBUTING.md lists them in the reverse order.</summary>
    private static readonly string[] Features =
    [
        "App", "Tables", "Effects", "Ui", "Entities", "Saves", "World", "Online",
        "Buffs", "Units", "Goods", "Equipment", "Buildings",
        "Rewards", "Battle", "Upgrades", "Shop", "Workshops", "Trade", "Harvest",
        "Behaviour", "Guide", "Missions", "Levels", "Daily", "Controls", "Balancing",
    ];

    /// <summary>
    /// These files still use features after their own. Remove a file or a feature from the list when that has changed, and
    /// never add one.
    /// </summary>
    private static readonly (string File, string[] Later, string Reason)[] Exceptions =
    [
        ("Tables/GameSettings.cs", ["Effects", "Units"], "contains the default effects and the template of the hero"),
        ("Effects/PoolController.cs", ["Goods"], "reuses goods on the ground like effects"),
        ("Effects/SoundController.cs", ["Ui"], "plays the sounds of all buttons and windows"),
        ("Entities/Global/Contexts.cs", ["Shop"], "finds offers by their category and id"),
        ("World/LevelSceneConfig.cs", ["Buildings", "Goods"], "knows where the hero starts and what he gets"),
        ("World/SceneLoadedDto.cs", ["Buildings", "Units"], "lists all objects of a level"),
        ("Buffs/ExecuteBuffSystem.cs", ["Units"], "shows the effects of buffs on the hero"),
        ("Units/CharacterView.Stack.cs", ["Goods", "Workshops"], "units carry goods between piles"),
        ("Units/CharacterView.Stats.cs", ["Equipment"], "equipment changes the stats of the hero"),
        ("Units/CharacterView.Upgrades.cs", ["Upgrades"], "upgrades change the stats of units"),
        ("Units/CharactersController.cs", ["Buildings", "Goods"], "ends battles, and pays for units"),
        ("Units/CharactersController.Spawning.cs", ["Battle"], "removes enemies near the castle of an easier island"),
        ("Units/Fighting/OcBuildingTarget.cs", ["Buildings"], "an attack can hit buildings"),
        ("Units/Fighting/UnitAttacks.cs", ["Equipment"], "chooses the weapon or tool for the target"),
        ("Units/Squads/MarchingFormation.cs", ["Battle"], "soldiers march from where the battle starts"),
        ("Units/Weapons/WeaponSelectorBase.cs", ["Equipment"], "the hero only has the weapons that he owns"),
        ("Goods/CurrencyController.cs", ["Buildings"], "some goods become obsolete with a building"),
        ("Buildings/OcOpenIsland.cs", ["Battle"], "an island has a castle"),
        ("Buildings/SavedProgressRestorer.cs", ["Workshops"], "restores the goods in workshops"),
        ("Buildings/Construction/PriceHelp.cs", ["Guide"], "shows where to find missing goods"),
        ("Battle/BattleController.cs", ["Levels"], "starts the opening of a level"),
        ("Battle/RwWeaponAddedReactiveSystem.cs", ["Upgrades"], "the bonus of a borrowed weapon depends on upgrades"),
        ("Battle/Ballista/BallistaVolley.cs", ["Guide"], "explains how to aim"),
        ("Guide/Tutorial/TutorialSceneController.cs", ["Missions"], "some lessons belong to a mission"),
    ];

    [Fact]
    public void Features_only_use_those_before_them()
    {
        // SelectMany also passes the index of each feature, which becomes the position in
        // FindLaterUses.
        var laterUses = Features.SelectMany(FindLaterUses).ToArray();
        // One line for each pair of file and feature, in exactly the format of FindLaterUses,
        // because the two sets are compared as strings.
        var exceptions = Exceptions
            .SelectMany(static entry => entry.Later, static (entry, later) => $"{entry.File} uses {later}")
            .ToArray();

        // Fails on a forward use that isn't listed.
        Assert.Empty(laterUses.Except(exceptions));
        // Fails on an entry that is no longer needed, so the list has to shrink along with the
        // code.
        Assert.Empty(exceptions.Except(laterUses));
    }

    [Fact]
    public void Every_feature_has_a_position_in_the_order()
    {
        // Both sides are sorted, so this finds missing, additional and repeated names, but says
        // nothing about the order itself.
        var folders = Directory.GetDirectories(SourceFolder()).Select(Path.GetFileName);
        Assert.Equal(Features.Order(), folders.Except(["Generated", "bin", "obj"]).Order());
    }

    /// <summary>
    /// IndexOf gives -1 for a name that isn't a feature, which is never greater than a position, so
    /// such names drop out. So do uses of the feature itself. For Tables at position 1, Effects at
    /// 2 is reported and App at 0 is not. Backslashes are replaced so that the lines are the same
    /// on Windows.
    /// </summary>
    private static IEnumerable<string> FindLaterUses(string feature, int position) =>
        from file in Directory.EnumerateFiles(Path.Combine(SourceFolder(), feature), "*.cs", SearchOption.AllDirectories)
        from usedFeature in FindUsedFeatures(File.ReadAllText(file))
        where Array.IndexOf(Features, usedFeature) > position
        select $"{Path.GetRelativePath(SourceFolder(), file).Replace('\\', '/')} uses {usedFeature}";

    /// <summary>
    /// Distinct leaves one line for each feature, however often a file names it.
    /// </summary>
    private static IEnumerable<string> FindUsedFeatures(string code) =>
        UsedFeature().Matches(code).Select(static match => match.Groups[1].Value).Distinct();

    /// <summary>
    /// The compiler fills in the path of this source file, so callers must leave the argument out.
    /// The sources have to be at that path when the tests run.
    /// </summary>
    private static string SourceFolder([CallerFilePath] string thisFile = "") =>
        Path.Combine(Path.GetDirectoryName(thisFile)!, "../../src/Game");

    /// <summary>
    /// Captures the word after "Game.", also in comments and strings. Code such as
    /// "Contexts.Game.IsPlayer" matches too, but its word isn't a feature.
    /// </summary>
    [GeneratedRegex(@"\bGame\.(\w+)")]
    private static partial Regex UsedFeature();
}
