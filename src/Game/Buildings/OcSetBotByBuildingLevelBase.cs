using Game.Entities;
using Game.Tables;
using Game.Units;
using R3;

namespace Game.Buildings;

/// <summary>Base class for properties of bots that depend on the level of their building.</summary>
public abstract class OcSetBotByBuildingLevelBase<TRow> : ObjectComponent
{
    private SignalBus _signalBus = null!;
    private IBotCreator[] _botCreators = [];
    private BuildingView? _targetBuildingView;

    /// <summary>The building whose level is used. The default is the building on the same object.</summary>
    public BuildingView? TargetBuildingView
    {
        get => _targetBuildingView ?? Get<BuildingView>();
        init => _targetBuildingView = value;
    }

    protected GameData GameData { get; private set; } = null!;

    /// <summary>The table rows of the building. The first one is for level 1.</summary>
    protected IReadOnlyList<TRow> Rows { get; private set; } = [];

    public void Construct(SignalBus signalBus, GameData gameData)
    {
        _signalBus = signalBus;
        GameData = gameData;
    }

    public sealed override void Init()
    {
        _botCreators = [.. Object.Components.OfType<IBotCreator>()];
        if (_botCreators.Length == 0 || TargetBuildingView is not { } building)
        {
            Log.Error($"{GetType().Name} {Object.Name} error: there are no bots or no building", this);
            return;
        }

        if (FindRows()?.GetValueOrDefault(building.BuildingData.Id) is not { Count: > 0 } rows)
        {
            Log.Error($"{GetType().Name} {Object.Name} error: not found data for this building", this);
            return;
        }

        Rows = rows;
        AddComponent();

        foreach (var botCreator in _botCreators)
            botCreator.OnAddBot.Subscribe(bot => Apply(bot, building.Level)).AddTo(Disposable);

        _signalBus.Subscribe<SignalBuildingLevelUp>(signal =>
        {
            if (signal.Building == building && building.Level > 0)
                ApplyToAll(building.Level);
        }).AddTo(Disposable);
    }

    protected abstract IReadOnlyDictionary<string, List<TRow>>? FindRows();

    protected abstract void AddComponent();

    protected abstract void Apply(CharacterView bot, int level);

    protected virtual void ApplyToAll(int level)
    {
        foreach (var bot in _botCreators.SelectMany(static botCreator => botCreator.GetBots()))
            Apply(bot, level);
    }

    /// <summary>Returns the row for a level. Level 0 gets the same row as level 1.</summary>
    protected TRow GetRow(int level) => Rows.OfLevel(Math.Max(1, level))!;
}
