/*
 * Puts a saved game in place of the current one, either from a ready object or from the bytes of a
 * file, which are unpacked, migrated and converted first. Bytes that can't be unpacked or
 * converted end the call without a message, and the current game stays.
 */
using Dao;
using Engine.Net;
using Game.App;
using Game.Saves;
using Game.Ui;

namespace Game.UiViews.Console;

/// <summary>Replaces the current game with another saved one.</summary>
public sealed class SaveLoader(
    IGameDataLoadController gameDataLoadController,
    ISceneController sceneController,
    GameDataMigration gameDataMigration,
    IGameDataByteDataConverter byteConverter,
    IModalWindowController modalWindowController)
{
    public void ApplySave(GameDataVo savedGame)
    {
        gameDataLoadController.SetCloudSave(savedGame);
        sceneController.LoadGameLevel();
    }

    /// <param name="file">Content of a save file, which can have an older version.</param>
    public void ApplySave(byte[] file)
    {
        if (VersionedBytes.ConvertFromBytes(file) is not { } saved)
            return;

        var bytes = saved.Data;
        // Migration has to precede the conversion and may replace the array, hence the ref.
        gameDataMigration.Migrate(saved.Version, ref bytes);
        if (byteConverter.FromBytes(bytes) is { } savedGame)
            ApplySave(savedGame);
    }

    public void ShowError(HttpAnswer answer) => modalWindowController.UiNotificationOk(
        $"<color=#ff0000ff>Ups</color>\nSomething went wrong\nStatusCode:\n{answer.Status}");
}
