using Game.Saves;
using Game.Tables;
using Game.Ui;
using Utils;

namespace Game.Buildings;

/// <summary>
/// Remembers which plots and features the player has been shown. If he leaves the home level before he has seen what he
/// has unlocked, it is shown when he is back.
/// </summary>
public sealed class Introductions(IGameDataController gameDataController, IBuildingsProvider buildingsProvider,
    GameData gameData, SignalBus signalBus)
{
    private List<string>? IntroducedIds => gameDataController.CurrentGameData.LevelVo.Introduced;

    /// <summary>
    /// Creates the list if the saved game has none. In a new game, and in one that an older version without this list has
    /// saved, everything that is unlocked counts as introduced. To be called when all buildings have their saved levels.
    /// </summary>
    public void Restore(IEnumerable<BuildingView> unlockedBuildings)
    {
        var record = gameDataController.CurrentGameData.LevelVo;
        if (record.Introduced is not null)
            return;

        var plotIds = unlockedBuildings.Select(static building => building.Guid);
        var featureIds = gameData.FeatureUnlockData.Where(feature => IsUnlocked(feature.Value))
            .Select(static feature => feature.Key);
        record.Introduced = [.. plotIds, .. featureIds];
    }

    public bool Contains(BuildingView plot) => IntroducedIds?.Contains(plot.Guid) == true;

    public bool Contains(EFeatureUnlockType feature) => IntroducedIds?.Contains($"{feature}") == true;

    public void Add(BuildingView plot) => Add(plot.Guid);

    public void Add(EFeatureUnlockType feature) => Add($"{feature}");

    private bool IsUnlocked(FeatureUnlockData feature) =>
        buildingsProvider.GetBuildingViewById(feature.ReqBuilding)?.Level >= feature.ReqBuildingLv;

    private void Add(string id)
    {
        if (IntroducedIds?.AddIfNotPresent(id) == true)
            signalBus.Fire<SignalSaveGame>();
    }
}
