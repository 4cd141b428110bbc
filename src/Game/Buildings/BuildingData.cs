using Game.Goods;
using Game.Tables;

namespace Game.Buildings;

/// <summary>
/// A kind of building and what its first level costs. The steps above are in <see cref="UpgradeBuildingData"/>.
/// </summary>
public sealed class BuildingData : PicturedDefinition
{
    /// <summary>The building whose level is the player's.</summary>
    public const string CastleId = "Castle";

    private readonly List<CurrencyAmount> _pricesBuild = [];
    private readonly List<CurrencyAmount> _addCurrencyOnBuild = [];
    private readonly List<RequiredBuildingData> _requiredBuildings = [];

    public string Id => Name;

    /// <summary>Shows how it looks on a level; null as long as that is being made.</summary>
    public Func<int, Picture?> PictureOfLevel { get; init; } = static _ => null;

    public int MaxLevel { get; private set; }

    /// <summary>Seconds; 0 builds at once.</summary>
    public int BuildTime { get; private set; }

    public IReadOnlyList<CurrencyAmount> PricesBuild => _pricesBuild;

    public IReadOnlyList<CurrencyAmount> AddCurrencyOnBuild => _addCurrencyOnBuild;

    public IReadOnlyList<RequiredBuildingData> RequiredBuildings => _requiredBuildings;

    public void SetMaxLevel(int value) => MaxLevel = value;

    public void SetBuildTime(int value) => BuildTime = value;

    public void SetPriceBuild(IEnumerable<CurrencyAmount> prices) => _pricesBuild.ReplaceBy(prices);

    public void SetAddCurrencyOnBuild(IEnumerable<CurrencyAmount> rewards) => _addCurrencyOnBuild.ReplaceBy(rewards);

    public void SetRequiredBuildings(IEnumerable<RequiredBuildingData> buildings, GameData gameData) =>
        _requiredBuildings.ReplaceBy(buildings, gameData);
}
