namespace Game.Saves;

/// <summary>
/// Restores its state from the saved game. There is no need to store the record: <see
/// cref="IGameDataController.CurrentGameData"/> always returns the same one.
/// </summary>
public interface ISetLoadedData
{
    /// <param name="useDefaultData">Whether this is a new game.</param>
    void SetLoadedData(GameDataVo record, bool useDefaultData);
}

/// <summary>Resets its state when the player starts a new game.</summary>
public interface IReset
{
    void Reset();
}
