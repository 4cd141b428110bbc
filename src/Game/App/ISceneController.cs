using R3;

namespace Game.App;

/// <summary>Loads scenes, and provides the current scene and the next island.</summary>
public interface ISceneController
{
    /// <summary>Raised when the index was set, even if it is the same as before.</summary>
    Observable<int> OnChangeCurrentLevelIndex { get; }

    /// <summary>Whether the remote configuration has been applied since the program start.</summary>
    bool IsApplyRemoteData { get; set; }

    /// <summary>True from the program start until the first level is ready.</summary>
    bool IsFirstGameInit { get; set; }

    /// <summary>Index in <see cref="GetSceneOrder"/> of the island that was visited last.</summary>
    int LastLevelIndex { get; }

    /// <summary>Index in <see cref="GetSceneOrder"/> of the island that comes next.</summary>
    int CurrentLevelIndex { get; }

    /// <summary>Number of the island that comes next, starting with 1.</summary>
    int CurrentLevelIndexForAnalytics { get; }

    /// <summary>Name of the current scene.</summary>
    string GetLastLevelName { get; }

    /// <summary>Whether the current scene is an island.</summary>
    bool IsTravelLevel { get; }

    void Restart();

    /// <param name="prevLevel">
    /// Index of the island in <see cref="GetSceneOrder"/>. After the last island, the first one follows again.
    /// </param>
    void LoadTravelLevel(int prevLevel);

    IReadOnlyList<string> GetAllGameScenesInBuild();

    void LoadLevel(string level);

    /// <summary>Loads the home level.</summary>
    void LoadGameLevel();

    void SetCurrentLevelIndex(int value);

    /// <summary>Returns the scene names of the islands, in the order in which they are fought.</summary>
    IReadOnlyList<string> GetSceneOrder();
}
