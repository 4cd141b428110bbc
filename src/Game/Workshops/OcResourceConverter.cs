/*
 * Holds the input side of a workshop: its stock of material, the places for delivery and the view
 * beside it. Construct has to run before level data is requested, because it supplies the tables;
 * it also builds the view on the canvas. Init then registers the component with its entity. What
 * one product needs at a level is read from the converters table at the first request and kept in
 * a dictionary, and the capacity lookup goes through the same method.
 */
using Game.Entities;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.World;

namespace Game.Workshops;

/// <summary>A workshop, which makes products from material that is brought to it.</summary>
public class OcResourceConverter : ObjectComponent
{
    /// <summary>
    /// Keyed by building level. Only successful lookups are stored.
    /// </summary>
    private readonly Dictionary<int, ProductionCurrencyConvertLevelData> _cachedLevels = [];
    private GameData _gameData = null!;

    /// <summary>The material that hasn't been used yet.</summary>
    public Stock Stock { get; } = new();

    /// <summary>The zone in which the hero delivers material.</summary>
    public TriggerZone? DropTriggerZone { get; init; }

    /// <summary>Shows how much material there is.</summary>
    public StockZone? StockZoneDrop { get; init; }

    public Transform? DropPoint { get; init; }

    /// <summary>Parent of <see cref="UiCurrencyConverterView"/>.</summary>
    public SceneObject? Canvas { get; init; }

    public Template<UiCurrencyConverterView>? UiCurrencyConverterViewTemplate { get; init; }

    public UiCurrencyConverterView? UiCurrencyConverterView { get; set; }

    private string BuildingId => Entity.Building.BuildingData.Id;

    public void Construct(GameData gameData, ILocalizationSetter localizationSetter, Container container)
    {
        // Assigned before the canvas is checked, so level data can also be read for a workshop
        // that has no canvas and therefore no view.
        _gameData = gameData;
        if (Canvas is null)
        {
            Log.Error("error Canvas is not set " + Object.Name, this);
            return;
        }

        UiCurrencyConverterView = UiCurrencyConverterViewTemplate?.Build(Canvas);
        if (UiCurrencyConverterView is null)
            return;

        container.Inject(UiCurrencyConverterView.Object);
        localizationSetter.InitLocalizable(UiCurrencyConverterView);
    }

    public override void Init()
    {
        Entity.AddResourceConverter(this);
        StockZoneDrop?.StockFormation?.Init();
    }

    /// <summary>
    /// Returns null and logs an error if the level has no table row or its input can't be
    /// deserialized. Since a failure isn't cached, the next call searches and logs again.
    /// </summary>
    public ProductionCurrencyConvertLevelData? GetDataByBuildingLevel(int level)
    {
        if (_cachedLevels.TryGetValue(level, out var cachedData))
            return cachedData;

        if (_gameData.GetDataBase<ConvertersData>().GetConvertersDataVo(BuildingId, level) is not { } row)
        {
            Log.Error($"GetDataByBuildingLevel data not found for id {BuildingId}; "
                + $"gameObject = {Object.Name}; level = {level}", this);
            return null;
        }

        if (_gameData.DeserializeCurrencyAmount(row.InCurrency, row.InAmount) is not { } input)
        {
            Log.Error("GetDataByBuildingLevel error DeserializeCurrencyAmount "
                + $"inCurrency = {row.InCurrency}; level = {level}; id = {BuildingId}: {Object.Name}", this);
            return null;
        }

        // A table row describes a single material, so the list gets exactly one entry: the
        // capacity of the stock, and the amount that one product uses.
        var data = new ProductionCurrencyConvertLevelData([new ProductionCurrencyConvertData(row.InCapacity, input)]);
        _cachedLevels.Add(level, data);
        return data;
    }

    /// <summary>
    /// Returns 0 both when the level has no data and when the workshop doesn't use this currency at
    /// that level, so callers can't tell the two apart.
    /// </summary>
    public int GetCapacityByLevelAndCurrency(int level, string currencyId)
    {
        var materials = GetDataByBuildingLevel(level)?.RequiredCurrency;
        return materials?.FirstOrDefault(material => material.RequiredCurrency.Id == currencyId)?.Capacity ?? 0;
    }
}
