using Game.Saves;
using Nakama;

namespace Game.Online;

/// <summary>The copy of the saved game that outlives this machine. Without a server there is none.</summary>
public interface ICloudDataController
{
    ISession? Session { get; }

    IClient? Client { get; }

    /// <summary>
    /// Returns at once. While an earlier copy is on its way nothing is written; the next save brings a newer one.
    /// </summary>
    void SaveCloudData(GameDataVo record);

    /// <summary>Null if there is none, or none can be reached.</summary>
    Task<GameDataVo?> LoadCloudData();

    /// <summary>The server has told what it has. Before that nothing is written over it.</summary>
    bool IsCopyKnown { get; }

    /// <summary>Another machine wrote it since this one last did. It stays until the player has chosen.</summary>
    bool IsCopyForeign { get; }

    /// <summary>It comes from a newer version of the game, which alone can read all of it. It stays as it is.</summary>
    bool IsCopyNewer { get; }

    /// <summary>
    /// The player has chosen between his game and the copy that was loaded last: his game takes its place.
    /// </summary>
    void ReplaceCopy();

    void ClearCloudSave();

    /// <summary>A copy was written in this run.</summary>
    bool HasCompleteSaveCloudData { get; }

    /// <summary>The record that was last handed to a write.</summary>
    GameDataVo? GetLastSaveCloudData { get; }

    /// <summary>How the support knows this machine.</summary>
    string GetDeviceId();
}
