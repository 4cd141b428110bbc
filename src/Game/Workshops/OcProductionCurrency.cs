using Game.Entities;
using Game.Tables;
using Game.World;

namespace Game.Workshops;

/// <summary>Produces goods and puts them on a pile.</summary>
public class OcProductionCurrency : ObjectComponent
{
    private readonly Dictionary<int, ProductionCurrencyLevelData> _cachedProductionCurrencyLevelData = [];
    private GameData _gameData = null!;
    private IRecipesService _recipesService = null!;
    private UiBuildingCapacityView? _uiBuildingCapacityView;

    /// <summary>An arrow leads to this zone if the building has none to collect goods in.</summary>
    public TriggerZone? ActivateUiTriggerZone { get; init; }

    public required OcCollectionZone CollectionZone { get; init; }

    /// <summary>The point from which products fly to the pile.</summary>
    public Transform? SpawnPointProduct { get; init; }

    /// <summary>Parent of <see cref="UIBuildingCapacityView"/>.</summary>
    public SceneObject? Canvas { get; init; }

    public Template<UiBuildingCapacityView>? UiBuildingCapacityViewTemplate { get; init; }

    /// <summary>Whether a product is being made.</summary>
    public bool HasProduceProcess { get; set; }

    /// <summary>The workshop that uses material. Null if the building needs none.</summary>
    public OcResourceConverter? ResourceConverter { get; private set; }

    /// <summary>Created at the first access.</summary>
    public UiBuildingCapacityView? UIBuildingCapacityView
    {
        get
        {
            if (_uiBuildingCapacityView is null && Canvas is not null)
                _uiBuildingCapacityView = UiBuildingCapacityViewTemplate?.Build(Canvas);
            return _uiBuildingCapacityView;
        }
    }

    private string BuildingId => Entity.Building.BuildingData.Id;

    private ConvertersData Table => _gameData.GetDataBase<ConvertersData>();

    public void Construct(GameData gameData, IRecipesService recipesService)
    {
        _gameData = gameData;
        _recipesService = recipesService;
        ResourceConverter = Get<OcResourceConverter>();
    }

    public override void Init() => Entity.AddProductionCurrency(this, newAccumulatedTime: 0, newCollider: null);

    public ProductionCurrencyLevelData? GetDataByBuildingLevel(int level)
    {
        if (_cachedProductionCurrencyLevelData.TryGetValue(level, out var cachedData))
            return cachedData;

        if (Table.GetConvertersDataVo(BuildingId, level) is not { } row)
        {
            Log.Error($"GetDataByBuildingLevel data not found for id {BuildingId}; "
                + $"gameObject = {Object.Name}; level = {level}", this);
            return null;
        }

        if (_gameData.DeserializeCurrencyAmount(row.OutCurrency, row.OutAmount) is not { } product)
        {
            Log.Error("GetDataByBuildingLevel error DeserializeCurrencyAmount "
                + $"inCurrency = {row.InCurrency}; level = {level}; id = {BuildingId}: {Object.Name}", this);
            return null;
        }

        var data = new ProductionCurrencyLevelData(row.ProdTime, product);
        _cachedProductionCurrencyLevelData.Add(level, data);
        return data;
    }

    public float ProduceInterval(int level) => GetDataByBuildingLevel(level)?.ProduceInterval ?? 0;

    /// <summary>Returns the product. For a kitchen, this is what is being cooked.</summary>
    public CurrencyAmount? ProduceValue(int level)
    {
        if (!Entity.HasResourceRecipes)
            return GetDataByBuildingLevel(level)?.ProduceValue;

        return _recipesService.GetActiveCraft(Entity) is { } craft
            ? _recipesService.GetRecipeResourceDataById(craft.RecipeId)?.OutResources
            : null;
    }

    /// <summary>Returns the data of the first level that makes these goods, to compare other levels with.</summary>
    public ProductionCurrencyLevelData? GetBase(CurrencyAmount currencyAmount)
    {
        var row = Table.GetConvertersDataVoByOutCurrency(BuildingId, currencyAmount.Id);
        return row is null ? null : GetDataByBuildingLevel(row.Level);
    }

    public int MaxResourceAmount(int level) => CollectionZone.MaxResourceAmount(level);

    public int MaxVisualAmount(int level) => CollectionZone.MaxVisualAmount(level);

    public bool HasCurrencyInDataByCurrentLevel(string currencyId)
    {
        var level = Entity.Building.Level;
        return level > 0 && GetDataByBuildingLevel(level)?.ProduceValue.Id == currencyId;
    }
}
