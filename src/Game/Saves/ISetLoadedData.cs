namespace Game.Saves;

/// <summary>
/// Takes up where the saved game left off. Nobody needs to keep the record:
/// <see cref="IGameDataController.CurrentGameData"/> is the same at any time.
/// </summary>
public interface ISetLoadedData
{
    /// <param name="useDefaultData">The player begins anew.</param>
    void SetLoadedData(GameDataVo record, bool useDefaultData);
}

/// <summary>Forgets its state when the player begins anew.</summary>
public interface IReset
{
    void Reset();
}
