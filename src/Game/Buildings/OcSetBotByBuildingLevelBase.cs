using Game.Entities;
using Game.Tables;
using Game.Units;
using R3;

namespace Game.Buildings;

/// <summary>Gives the bots of a building something that grows with its level.</summary>
public abstract class OcSetBotByBuildingLevelBase<TRow> : ObjectComponent
{
    private SignalBus _signalBus = null!;
    private IBotCreator[] _homes = [];
    private BuildingView? _targetBuildingView;

    /// <summary>The building whose level counts, if it isn't this one.</summary>
    public BuildingView? TargetBuildingView
    {
        get => _targetBuildingView ?? Get<BuildingView>();
        init => _targetBuildingView = value;
    }

    protected GameData GameData { get; private set; } = null!;

    /// <summary>The building's rows, the first for level 1.</summary>
    protected IReadOnlyList<TRow> Rows { get; private set; } = [];

    public void Construct(SignalBus signalBus, GameData gameData) => (_signalBus, GameData) = (signalBus, gameData);

    public sealed override void Init()
    {
        _homes = [.. Object.Components.OfType<IBotCreator>()];
        if (_homes.Length == 0 || TargetBuildingView is not { } building)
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
        foreach (var home in _homes)
            home.OnAddBot.Subscribe(bot => Apply(bot, building.Level)).AddTo(Disposable);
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
        foreach (var bot in _homes.SelectMany(static home => home.GetBots()))
            Apply(bot, level);
    }

    /// <summary>Level 0 is served like level 1.</summary>
    protected TRow GetRow(int level) => Rows.OfLevel(Math.Max(1, level))!;
}
