/*
 * Holds the fixed strings by which separate services refer to the same scene or preference; it
 * reads and stores nothing itself.
 */
namespace Game.App;

/// <summary>Names of scenes and of preferences that several services share.</summary>
public static class PrefsKeys
{
    public const string GameLogicSceneName = "game";
    public const string SplashSceneName = "splashscene";
    public const string IslandLogicScenePrefix = "island";
    public const string MainLevelScene = "game_level_expand";
    /// <summary>
    /// From here on the texts name preferences: after changing one, a value stored under the old
    /// text is no longer found.
    /// </summary>
    public const string GameData = "GameData";
    public const string HapticOn = "HapticOn";
    public const string MusicOn = "MusicOn";
    public const string SoundOn = "SoundOn";
    public const string MusicVolume = "MusicVolume";
    public const string SoundVolume = "SoundVolume";
    public const string FullScreen = "FullScreen";
    public const string FrameRate = "FrameRate";
    public const string AnalyticsRefused = "AnalyticsRefused";
}
