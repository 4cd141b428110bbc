using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Game.Tests;

/// <summary>
/// The code that all features are based on refers to none of them, so that it can be read and changed by itself.
/// </summary>
public sealed partial class DirectionTests
{
    private static readonly string[] BaseFolders = ["Effects", "Entities", "Saves", "Ui", "World"];

    /// <summary>Tables and migrations have to refer to all features.</summary>
    private static readonly string[] Allowed = [.. BaseFolders, "Tables", "Components"];

    /// <summary>
    /// These classes still refer to features. Remove a class from the list when it no longer does, and never add one.
    /// </summary>
    private static readonly string[] KnownExceptions =
    [
        "BuffState", "CameraInstaller", "CanvasMachine", "Contexts", "DataLoadController", "FakeShadowController",
        "FeatureUnlockEvents", "FeatureUnlockController", "GameDataController", "GameDataLoadController", "GameDataVo",
        "LevelAnalytics", "LevelOpening", "LevelSceneConfig", "LevelVo", "LevelsData", "OffersState",
        "OverrideSpawnPointStruct", "PlayerInstaller", "PlayerService", "PoolController", "SceneController",
        "SceneLoadedDto", "SceneResourceController", "TargetCameraController", "UpgradeSequenceDto",
    ];

    [Fact]
    public void Code_that_all_features_are_based_on_refers_to_none_of_them()
    {
        var found = BaseFolders.SelectMany(static folder => Directory.EnumerateFiles(Path.Combine(Sources(), folder), "*.cs",
                SearchOption.AllDirectories))
            .Where(static file => !file.EndsWith("Migration.cs") && KnowsFeature(file))
            .Select(static file => Path.GetFileNameWithoutExtension(file)).ToArray();
        Assert.Empty(found.Except(KnownExceptions));
        Assert.Empty(KnownExceptions.Except(found));
    }

    private static bool KnowsFeature(string file) => Using().Matches(File.ReadAllText(file))
        .Any(static match => !Allowed.Contains(match.Groups[1].Value));

    private static string Sources([CallerFilePath] string here = "") =>
        Path.Combine(Path.GetDirectoryName(here)!, "../../src/Game");

    [GeneratedRegex(@"^using (?:static )?Game\.(\w+)", RegexOptions.Multiline)]
    private static partial Regex Using();
}
