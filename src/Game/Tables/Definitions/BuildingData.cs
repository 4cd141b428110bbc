namespace Game.Tables;

/// <summary>
/// Definition of a kind of building, with the costs of level 1. Those of the higher levels are in
/// <see cref="UpgradeBuildingData"/>.
/// </summary>
public sealed class BuildingData : DefinitionWithIcon
{
    /// <summary>Id of the building whose level equals the player's level.</summary>
    public const string CastleId = "Castle";

    public string Id => Name;

    /// <summary>Returns an image of the building at a level, or null while it is still being rendered.</summary>
    public Func<int, Picture?> PictureOfLevel { get; init; } = static _ => null;

    public int MaxLevel { get; private set; }

    /// <summary>Construction time in seconds. With 0 the building is finished at once.</summary>
    public int BuildTime { get; private set; }

    public IReadOnlyList<CurrencyAmount> PricesBuild { get; private set; } = [];

    public IReadOnlyList<CurrencyAmount> AddCurrencyOnBuild { get; private set; } = [];

    public IReadOnlyList<RequiredBuildingData> RequiredBuildings { get; private set; } = [];

    public void SetMaxLevel(int value) => MaxLevel = value;

    public void SetBuildTime(int value) => BuildTime = value;

    public void SetPriceBuild(IEnumerable<CurrencyAmount> prices) => PricesBuild = [.. prices];

    public void SetAddCurrencyOnBuild(IEnumerable<CurrencyAmount> rewards) => AddCurrencyOnBuild = [.. rewards];

    public void SetRequiredBuildings(IEnumerable<RequiredBuildingData> buildings, GameData gameData) =>
        RequiredBuildings = [.. buildings.Select(required => required.WithDefinition(gameData))];
}
