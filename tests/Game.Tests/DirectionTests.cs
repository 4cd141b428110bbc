using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Game.Tests;

/// <summary>What all features stand on knows none of them: so it can be read, and changed, without them.</summary>
public sealed partial class DirectionTests
{
    private static readonly string[] Base = ["Effects", "Entities", "Saves", "Ui", "World"];

    /// <summary>Tables have to know all that there is, and so have migrations.</summary>
    private static readonly string[] Allowed = [.. Base, "Tables", "Components"];

    /// <summary>They know features as yet. Whoever frees one strikes it out; none may be added.</summary>
    private static readonly string[] Entangled =
    [
        "BuffState", "CameraInstaller", "CanvasMachine", "Contexts", "DataLoadController", "FakeShadowController",
        "FeatureNews", "FeatureUnlockController", "GameDataController", "GameDataLoadController", "GameDataVo",
        "LevelAnalytics", "LevelOpening", "LevelSceneConfig", "LevelVo", "LevelsData", "OffersState",
        "OverrideSpawnPointStruct", "PlayerInstaller", "PlayerService", "PoolController", "SceneController",
        "SceneLoadedDto", "SceneResourceController", "TargetCameraController", "UpgradeSequenceDto",
    ];

    [Fact]
    public void What_all_stand_on_knows_no_feature()
    {
        var found = Base.SelectMany(static folder => Directory.EnumerateFiles(Path.Combine(Sources(), folder), "*.cs",
                SearchOption.AllDirectories))
            .Where(static file => !file.EndsWith("Migration.cs") && KnowsFeature(file))
            .Select(static file => Path.GetFileNameWithoutExtension(file)).ToArray();
        Assert.Empty(found.Except(Entangled));
        Assert.Empty(Entangled.Except(found));
    }

    private static bool KnowsFeature(string file) => Using().Matches(File.ReadAllText(file))
        .Any(static match => !Allowed.Contains(match.Groups[1].Value));

    private static string Sources([CallerFilePath] string here = "") =>
        Path.Combine(Path.GetDirectoryName(here)!, "../../src/Game");

    [GeneratedRegex(@"^using (?:static )?Game\.(\w+)", RegexOptions.Multiline)]
    private static partial Regex Using();
}
