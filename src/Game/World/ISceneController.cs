using R3;

namespace Game.World;

/// <summary>Takes the player from scene to scene, and knows which one he is in and which island is next.</summary>
public interface ISceneController
{
    /// <summary>Also tells of an index that is set again.</summary>
    Observable<int> OnChangeCurrentLevelIndex { get; }

    /// <summary>The remote configuration has been applied in this run.</summary>
    bool IsApplyRemoteData { get; set; }

    /// <summary>From the start of the program until the first level stands.</summary>
    bool IsFirstGameInit { get; set; }

    /// <summary>The place, in the order of islands, of the one that was travelled to last.</summary>
    int LastLevelIndex { get; }

    /// <summary>The place, in the order of islands, of the one that the player fights next.</summary>
    int CurrentLevelIndex { get; }

    /// <summary>Counts from 1.</summary>
    int CurrentLevelIndexForAnalytics { get; }

    string GetLastLevelName { get; }

    /// <summary>The player is on an island.</summary>
    bool IsTravelLevel { get; }

    void Restart();

    /// <param name="prevLevel">The island's place in the order; beyond the last one it begins anew.</param>
    void LoadTravelLevel(int prevLevel);

    IReadOnlyList<string> GetAllGameScenesInBuild();

    void LoadLevel(string level);

    /// <summary>Home.</summary>
    void LoadGameLevel();

    void SetCurrentLevelIndex(int value);

    /// <summary>The scenes of the islands, the first to be fought first.</summary>
    IReadOnlyList<string> GetSceneOrder();
}
