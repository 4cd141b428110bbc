/*
 * Registers named properties with the remote logger in `Initialize` and removes the same names in
 * `Dispose`. Each value is passed as a function: build and store are read once and captured, while
 * the others are worked out whenever the function is called. A property that is added in
 * `Initialize` also has to be listed in `Dispose`, or it stays registered after the level.
 */
using System.Globalization;
using Core;
using Game.Missions;
using Game.Online;
using Game.Tables;
using Game.World;
using Logger;

namespace Game.Levels;

/// <summary>Adds information about the game to all messages that the remote logger sends during a level.</summary>
public sealed class RemoteLoggerCustomProperties(
    GameData gameData,
    IRemoteLogger remoteLogger,
    IPlayerService playerService,
    IMissionsController missionsController,
    IQuorvoKit quorvoKit,
    Assets assets,
    Scene scene)
    : IInitialize, IDisposable
{
    private const string BUILD_ID = "buildId";
    private const string QK_CONFIG = "qkConfig";
    private const string QK_IDFA = "qkIdfa";
    private const string PLAYER_LEVEL = "playerLevel";
    private const string MISSION_LEVEL = "missionLevel";
    private const string SCENE = "scene";
    private const string STORE = "store";

    private const string NotInitialized = "not initialized";

    public void Initialize()
    {
        // Without the asset, the build is an empty text, and the property is registered all the
        // same.
        var build = assets.Find<BundleVersionHolder>(nameof(BundleVersionHolder))?.BundleVersion ?? "";
        var store = gameData.storeType.ToString();
        remoteLogger.AddCustomProperty(BUILD_ID, () => build);
        remoteLogger.AddCustomProperty(STORE, () => store);
        // Checked at each call, so the text changes to the build version once the kit is
        // initialized.
        remoteLogger.AddCustomProperty(QK_CONFIG,
            () => quorvoKit.IsInitialized ? quorvoKit.BuildVersion : NotInitialized);

        // Desktops have no advertising id.
        remoteLogger.AddCustomProperty(QK_IDFA, static () => NotInitialized);
        remoteLogger.AddCustomProperty(PLAYER_LEVEL, () => ToText(playerService.Player.Level.CurrentValue));
        // Without a current mission, the text is "-1".
        remoteLogger.AddCustomProperty(MISSION_LEVEL,
            () => ToText(missionsController.CurrentMission?.MissionData.Number ?? -1));
        remoteLogger.AddCustomProperty(SCENE, () => scene.Stage.Active.Name);
    }

    public void Dispose()
    {
        foreach (var name in (ReadOnlySpan<string>)
                 [BUILD_ID, STORE, QK_CONFIG, QK_IDFA, PLAYER_LEVEL, MISSION_LEVEL, SCENE])
        {
            remoteLogger.RemoveCustomProperty(name);
        }
    }

    /// <summary>
    /// The invariant culture keeps the text the same on all systems, as some cultures write the
    /// minus sign of -1 with another character.
    /// </summary>
    private static string ToText(int number) => number.ToString(CultureInfo.InvariantCulture);
}
