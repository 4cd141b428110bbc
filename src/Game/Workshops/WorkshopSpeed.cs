using Game.App;
using Game.Online;
using Game.Saves;

namespace Game.Workshops;

/// <summary>Manages buildings that are sped up for a limited time, which also passes while the game is closed.</summary>
public sealed class WorkshopSpeed(IGameDataController gameDataController, IAdController adController,
    ITimeProvider timeProvider)
{
    private Dictionary<string, DateTime> Starts => gameDataController.CurrentGameData.LevelVo.MegaSpeedDateStart;

    public void Begin(string buildingGuid) => Starts.TryAdd(buildingGuid, timeProvider.UtcNow);

    public bool HasStart(string buildingGuid) => Starts.ContainsKey(buildingGuid);

    /// <summary>Gets the current speed of a building. If the time has passed, the building can be sped up again.</summary>
    /// <returns>Whether the building is sped up.</returns>
    public bool TryGetMultiplier(string buildingGuid, out int remainingSeconds, out float multiplier)
    {
        remainingSeconds = 0;
        multiplier = 1;
        if (!timeProvider.TryGetStart(Starts, buildingGuid, out var start))
            return false;

        var remainingTime = start.AddSeconds(adController.AdsData.RwMegaSpeedDuration) - timeProvider.UtcNow;
        if (remainingTime <= TimeSpan.Zero)
        {
            Starts.Remove(buildingGuid);
            return false;
        }

        remainingSeconds = (int)remainingTime.TotalSeconds;
        multiplier = adController.AdsData.RwMegaSpeedMultiplier;
        return true;
    }
}
