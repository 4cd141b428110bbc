using Game.Entities;
using Game.Goods;
using Game.Tables;
using Game.World;

namespace Game.Workshops;

/// <summary>Makes goods and piles them up.</summary>
public class OcProductionCurrency : ObjectComponent
{
    private readonly Dictionary<int, ProductionCurrencyLevelData> _cachedProductionCurrencyLevelData = [];
    private GameData _gameData = null!;
    private IRecipesService _recipesService = null!;
    private UiBuildingCapacityView? _uiBuildingCapacityView;

    /// <summary>Standing here shows how things are going.</summary>
    public TriggerZone? ActivateUiTriggerZone { get; init; }

    public required OcCollectionZone CollectionZone { get; init; }

    /// <summary>Where a piece sets out for the pile.</summary>
    public Transform? SpawnPointProduct { get; init; }

    /// <summary>Parent of the view.</summary>
    public SceneObject? Canvas { get; init; }

    public Template<UiBuildingCapacityView>? UiBuildingCapacityViewTemplate { get; init; }

    /// <summary>Something is being made.</summary>
    public bool HasProduceProcess { get; set; }

    /// <summary>Without one the goods are made out of nothing.</summary>
    public OcResourceConverter? ResourceConverter { get; private set; }

    /// <summary>Made when it is first asked for.</summary>
    public UiBuildingCapacityView? UIBuildingCapacityView =>
        _uiBuildingCapacityView ??= Canvas is null ? null : UiBuildingCapacityViewTemplate?.Build(Canvas);

    private string BuildingId => Entity.BuildingView.BuildingView.BuildingData.Id;

    private ConvertersData Table => _gameData.GetDataBase<ConvertersData>();

    public void Construct(GameData gameData, IRecipesService recipesService)
    {
        (_gameData, _recipesService) = (gameData, recipesService);
        ResourceConverter = Get<OcResourceConverter>();
    }

    public override void Init() => Entity.AddProductionCurrency(this, newAccumulatedTime: 0, newCollider: null);

    public ProductionCurrencyLevelData? GetDataByBuildingLevel(int level)
    {
        if (_cachedProductionCurrencyLevelData.TryGetValue(level, out var known))
            return known;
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

        var made = new ProductionCurrencyLevelData(row.ProdTime, product);
        _cachedProductionCurrencyLevelData.Add(level, made);
        return made;
    }

    public float ProduceInterval(int level) => GetDataByBuildingLevel(level)?.ProduceInterval ?? 0;

    /// <summary>A kitchen makes whatever is being cooked.</summary>
    public CurrencyAmount? ProduceValue(int level)
    {
        if (!Entity.HasResourceRecipes)
            return GetDataByBuildingLevel(level)?.ProduceValue;
        return _recipesService.GetActiveCraft(Entity) is { } craft
            ? _recipesService.GetRecipeResourceDataById(craft.RecipeId)?.OutResources
            : null;
    }

    /// <summary>How the building made this good at first, to compare levels with.</summary>
    public ProductionCurrencyLevelData? GetBase(CurrencyAmount currencyAmount) =>
        Table.GetConvertersDataVoByOutCurrency(BuildingId, currencyAmount.Id) is { } row ? GetDataByBuildingLevel(row.Level) : null;

    public int MaxResourceAmount(int level) => CollectionZone.MaxResourceAmount(level);

    public int MaxVisualAmount(int level) => CollectionZone.MaxVisualAmount(level);

    public bool HasCurrencyInDataByCurrentLevel(string currencyId) =>
        Entity.BuildingView.BuildingView.Level is > 0 and var level
        && GetDataByBuildingLevel(level)?.ProduceValue.Id == currencyId;
}
