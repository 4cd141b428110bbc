using Nakama;

namespace Game.Saves;

/// <summary>
/// The copy of the saved game on the game server, which survives if this device is lost. Without a configured server there
/// is none.
/// </summary>
public interface ICloudDataController
{
    ISession? Session { get; }

    IClient? Client { get; }

    /// <summary>
    /// Starts writing the copy and returns immediately. Does nothing while an earlier request is running, as the next save
    /// will write newer data.
    /// </summary>
    void SaveCloudData(GameDataVo record);

    /// <summary>Returns null if there is no readable copy or the server can't be reached.</summary>
    Task<GameDataVo?> LoadCloudData();

    /// <summary>Whether the state of the copy on the server is known. It isn't overwritten before that.</summary>
    bool IsCopyKnown { get; }

    /// <summary>
    /// Whether another device has written the copy since this one last did. It isn't overwritten until the player has
    /// chosen.
    /// </summary>
    bool IsCopyFromOtherDevice { get; }

    /// <summary>Whether the copy comes from a newer version of the game. It is then neither loaded nor overwritten.</summary>
    bool IsCopyNewer { get; }

    /// <summary>
    /// Called when the player has chosen between the local game and the copy that was loaded last. The next save may then
    /// overwrite the copy.
    /// </summary>
    void AllowOverwritingCopy();

    void ClearCloudSave();

    /// <summary>Sets the name by which the player's account is found on the server. Does nothing without a valid login.</summary>
    void UpdateAccountUserName(string userName);

    /// <summary>Whether a copy was written since the program was started.</summary>
    bool HasCompleteSaveCloudData { get; }

    /// <summary>The saved game of the last write, even if that failed.</summary>
    GameDataVo? GetLastSaveCloudData { get; }

    /// <summary>The id of this installation for support requests.</summary>
    string GetDeviceId();
}
