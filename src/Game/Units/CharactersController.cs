/*
 * Holds the level's units in lists by side, exposes their life events as observables and answers
 * queries about targets, resources and buildings. Death signals subscribed in Initialize go to a
 * handler chosen by side. Queries read the same lists or ask the injected providers, and
 * CharactersHelper picks the nearest candidate. PlayerMain can be missing or destroyed, so code
 * that needs the hero tests it with Exists first.
 */
using Game.App;
using Game.Buffs;
using Game.Buildings;
using Game.Goods;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Units;

/// <inheritdoc/>
public sealed partial class CharactersController(
    GameContext gameContext,
    SignalBus signalBus,
    GameData gameData,
    ISceneController sceneController,
    UnitMaker unitMaker,
    IBuffService buffService,
    ICurrencyController currencyController,
    CurrencyFlights currencyFlights,
    ICollectedResourceController collectedResources,
    ITargetBuildingProvider targetBuildingProvider,
    IBuildingsProvider buildingsProvider,
    GameLoop loop)
    : ICharactersController, ISceneDataLoad, IInitialize, IDisposable
{
    /// <summary>Maximum distance to the hero at which sounds and animations are played, in world units.</summary>
    private const float MAX_PLAYER_MAIN_ACTIVITY_DISTANCE = 15;

    private readonly List<CharacterView> _enemies = [];
    private readonly List<CharacterView> _players = [];
    private readonly List<CharacterView> _bots = [];
    private readonly Subject<CharacterView> _onCreateCharacter = new();
    private readonly Subject<CharacterView> _onDeathCharacter = new();
    private readonly Subject<CharacterView> _onReturnCharacter = new();
    private readonly Subject<CharacterView> _onRespawnMainCharacter = new();
    private readonly Subject<CurrencyAmount> _onStack = new();
    private readonly BotQueue _botQueue = new(loop);
    private readonly Group<GameEntity> _groupCharacterView = gameContext.GetGroup(
        GameMatcher.AllOf(GameMatcher.CharacterView).NoneOf(GameMatcher.Destroyed));

    /// <summary>
    /// Starts as an empty instance, so it isn't null before SetSceneData replaces it.
    /// </summary>
    private SceneLoadedDto _sceneData = new();

    public Observable<CharacterView> OnRespawnMainCharacter => _onRespawnMainCharacter;

    public Observable<CharacterView> OnCreateCharacter => _onCreateCharacter;

    public Observable<CharacterView> OnDeathCharacter => _onDeathCharacter;

    public Observable<CharacterView> OnReturnCharacter => _onReturnCharacter;

    public Observable<CurrencyAmount> OnStack => _onStack;

    public ISceneController SceneController => sceneController;

    public IReadOnlyList<CharacterView> Enemies => _enemies;

    public IReadOnlyList<CharacterView> Players => _players;

    public IReadOnlyList<CharacterView> Bots => _bots;

    public CharacterView? PlayerMain { get; private set; }

    public LeaderSquadFormation? LeaderSquadFormation { get; private set; }

    public void SetSceneData(SceneLoadedDto sceneData) => _sceneData = sceneData;

    public void Initialize()
    {
        signalBus.Subscribe<SignalCharacterDeath>(signal =>
        {
            if (signal.CharacterView.IsEnemy)
                OnEnemyDied(signal.CharacterView);
            else
                OnPlayerDied(signal.CharacterView, signal.IsDeathSelf);
        });
        signalBus.Subscribe<SignalBuildingDestroyComplete>(CheckBattleComplete);
    }

    public void Dispose()
    {
        _botQueue.Dispose();
        // The helper's list is static and outlives this controller, so its references to units
        // have to be dropped here.
        CharactersHelper.ClearCache();
    }

    public ListLease<GameEntity> GetCharactersView(out List<GameEntity> entities) =>
        _groupCharacterView.GetEntities(out entities);

    /// <summary>
    /// The flag is the side of the one who asks: an enemy gets the players. The result is the live
    /// list and no copy, so removing a unit while looping over it with foreach throws.
    /// </summary>
    public IReadOnlyList<CharacterView> GetTargets(bool isEnemy) => isEnemy ? _players : _enemies;

    public long GetStackAmount(CurrencyData currencyData)
    {
        if (!PlayerMain.Exists())
            return 0;

        // Stack items may carry no currency. The filter drops them, which is what makes the
        // null-forgiving sum valid: wood 3, an empty item and wood 2 give 5 for wood.
        return PlayerMain.Stack.Where(item => item.CurrencyAmount?.Id == currencyData.Id)
            .Sum(static item => item.CurrencyAmount!.Amount);
    }

    public long GetLoadAmount(string currencyId)
    {
        if (!PlayerMain.Exists())
            return 0;

        return PlayerMain.Load.Where(amount => amount.Id == currencyId).Sum(static amount => amount.Amount);
    }

    public CollectedResource? GetNearestMiningResource(Vector3 position, Func<CollectedResource, bool>? filter = null) =>
        collectedResources.GetNearestMiningResource(position, filter);

    public CollectedResource? GetNearestMiningResourceByAngleRange(Vector3 position, Vector3 forward, float range,
        float angleRange)
    {
        // The provider narrows the candidates by range and angle, then the helper compares direct
        // distances, not paths. An empty list gives null.
        var resources = collectedResources.GetNearestMiningResourcesByAngleRange(position, forward, range, angleRange);
        return CharactersHelper.GetNearestTarget(position, resources);
    }

    public List<OcBuildingTarget> GetNearestBuildings(Vector3 position, bool isEnemy) =>
        targetBuildingProvider.GetEnemyTarget(isEnemy);

    /// <summary>
    /// Compares squad path lengths, and a building that can't be approached gets 1000 added: a path
    /// of 30 behind a wall counts as 1030 and loses to an open one of 200. The filter runs before
    /// the path search, so a strict filter also saves time.
    /// </summary>
    public OcBuildingTarget? GetNearestBuilding(Vector3 position, bool isEnemy, Predicate<OcBuildingTarget>? filter = null) =>
        CharactersHelper.GetNearestTarget(position, GetNearestBuildings(position, isEnemy), filter,
            needUsePathRemainingDistance: true);

    /// <summary>
    /// Chooses only among the provider's priority buildings. If none passes the filter the result
    /// is null, with no fallback to ordinary ones.
    /// </summary>
    public OcBuildingTarget? GetNearestPriorityBuilding(Vector3 position, bool isEnemy,
        Predicate<OcBuildingTarget>? filter = null)
    {
        var buildings = targetBuildingProvider.GetNearestPriorityBuildings(isEnemy);
        return CharactersHelper.GetNearestTarget(position, buildings, filter, needUsePathRemainingDistance: true);
    }

    public List<CharacterView> GetCharactersEnemyInSquad(Squad squad) => _enemies.FindAll(unit => unit.Squad == squad);

    /// <summary>
    /// Without a hero each position counts as near, so callers aren't held back. The limit itself
    /// is included.
    /// </summary>
    public bool CheckPlayerMainDistancePosition(Vector3 position) => !PlayerMain.Exists()
        || Vector3.Distance(position, PlayerMain.Transform.Position) <= MAX_PLAYER_MAIN_ACTIVITY_DISTANCE;

    public void ShowPlayerMain(bool isVisible)
    {
        if (PlayerMain.Exists())
            PlayerMain.Object.Active = isVisible;
    }

    /// <summary>
    /// Searches only the list that matches the current IsEnemy, so the flag must not change between
    /// adding and removing. A missing unit is no error, and no event is raised here.
    /// </summary>
    public void RemoveCharacterFromLogic(CharacterView character) =>
        SideOf(character).RemoveAll(unit => unit == character);

    private List<CharacterView> SideOf(CharacterView character) => character.IsEnemy ? _enemies : _players;
}
