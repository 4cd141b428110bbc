using Game.Dto;

namespace ProjectContext;

/// <summary>The copy of the saved game that follows the player to other machines.</summary>
public interface ICloudDataController
{
    void SaveCloudData(GameDataVo record);

    /// <summary>Null if there is none, or none can be reached.</summary>
    Task<GameDataVo?> LoadCloudData();
}
