using Game.Dto;

namespace Game.Dao;

/// <summary>Keeps state in the saved game: takes the record, restores itself from it and changes it in place.</summary>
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
