namespace ProjectContext;

/// <summary>Knows which scene the player is in, and which island is next.</summary>
public interface ISceneController
{
    /// <summary>The place, in the order of islands, of the one that the player fights next.</summary>
    int CurrentLevelIndex { get; }

    /// <summary>The player is on an island.</summary>
    bool IsTravelLevel { get; }

    void SetCurrentLevelIndex(int value);

    /// <summary>The scenes of the islands, the first to be fought first.</summary>
    IReadOnlyList<string> GetSceneOrder();
}
