using Game.Dto;

namespace ProjectContext;

/// <summary>There is no server to keep a copy on: the game lives on this machine only.</summary>
public sealed class CloudDataController : ICloudDataController
{
    public void SaveCloudData(GameDataVo record)
    {
    }

    public Task<GameDataVo?> LoadCloudData() => Task.FromResult<GameDataVo?>(null);
}
