/*
 * Builds a small world for unit tests from a game loop on virtual time, the real game data and
 * character classes, and fakes for input, scene, buildings and inventory. The constructor binds
 * these, bakes the ground and starts the container; from then on, the other methods pass their
 * work to the CharactersController taken from it. A test first puts units down with HeroAt, Place
 * or Squad, then gives orders with March, StartBattle or Steer. Frames are run by HeroAt, Play and
 * Steer, so after the other orders a test has to call Play to see their effect.
 */
using Content.Levels;
using Game.App;
using Game.Effects;
using Game.Equipment;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Content.Tests.Units;

/// <summary>The ground of the home island with real units, and a movement stick that the test controls.</summary>
public sealed class UnitWorld : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    private readonly CharactersController _characters;
    /// <summary>
    /// The faked input reads this through functions, so a value that Steer sets later still reaches
    /// the game.
    /// </summary>
    private Vector3 _stick;

    /// <param name="isIsland">Whether the level is an enemy island.</param>
    public UnitWorld(bool isIsland = false)
    {
        var assets = _loop.Module<Assets>();
        GameContent.AddTo(assets);
        var gameData = assets.Get<GameData>(GameData.AssetPath);
        // A type without a binding is answered by Fake.For, so only what matters to units has to
        // be bound below.
        Container = new Container(_loop.Stage.Active) { Fallback = Fake.For };
        Container.Bind(gameData);
        var contexts = new Contexts();
        Container.Bind(contexts.Game).AsSelf();
        Container.Bind(contexts.Attribute).AsSelf();
        Container.Bind(Fake.For<IInputProvider>((nameof(IInputProvider.InputVector), () => _stick),
            (nameof(IInputProvider.InputCameraVector), () => _stick)));
        Container.Bind(Fake.For<ISceneController>((nameof(ISceneController.IsTravelLevel), isIsland)));
        Container.Bind(Fake.For<ITargetBuildingProvider>(
            (nameof(ITargetBuildingProvider.GetEnemyTarget), (bool _) => new List<OcBuildingTarget>()),
            (nameof(ITargetBuildingProvider.GetNearestPriorityBuildings), (bool _) => new List<OcBuildingTarget>())));
        // The bag is empty and its equipment never changes, yet a sword is reported as equipped,
        // so that units have a weapon to ask for.
        Container.Bind(Fake.For<IInventoryItemsProvider>(
            (nameof(IInventoryItemsProvider.OnEquipChange), Observable.Never<string>()),
            (nameof(IInventoryItemsProvider.GetEquippedItems), new List<InventoryItemDto>()),
            (nameof(IInventoryItemsProvider.GetEquippedWeaponId), "Sword"),
            (nameof(IInventoryItemsProvider.GetActualWeaponId), (string tool) => tool),
            (nameof(IInventoryItemsProvider.GetInventoryItemsStatModifier), 1f)));
        Container.Bind(Fake.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), new GameDataVo())));
        Container.Bind<GoodsInTransit>();
        Container.Bind<CurrencyFlights>();
        Container.Bind<LootAnimationFactory>();
        Container.Bind<PoolController>();
        Container.Bind<CharacterFactory>();
        Container.Bind<UnitMaker>();
        Container.Bind<CharactersController>();
        // The landscape has to be on the stage before the ground is baked, and both have to be
        // done before the container starts the services that move units.
        _loop.Stage.Active.Add(HomeIsland.Landscape.Build());
        _loop.Module<WalkableGround>().Bake();
        Container.Start();
        _characters = Container.Get<CharactersController>();
    }

    public Container Container { get; }

    /// <summary>
    /// Only valid once HeroAt has created the hero. The null check is suppressed, so an earlier
    /// use, also through Steer, fails.
    /// </summary>
    public CharacterView Hero => _characters.PlayerMain!;

    /// <summary>
    /// Each call makes a new list, so one that a test has kept doesn't show soldiers who join or
    /// leave later.
    /// </summary>
    public IReadOnlyList<CharacterView> Soldiers => [.. _characters.Players.Where(static unit => !unit.IsMainPlayer)];

    public IReadOnlyList<CharacterView> Enemies => _characters.Enemies;

    public void Dispose() => _loop.Dispose();

    /// <summary>Creates the hero at a position.</summary>
    public CharacterView HeroAt(float x, float z)
    {
        // The tag marks this bare view as the hero's in the scene data from which the controller
        // then creates its characters.
        var start = new SceneObject("Start") { Tag = CharactersHelper.MainPlayerTag, Components = { new CharacterView() } };
        start.Transform.LocalPosition = new Vector3(x, 0, z);
        _loop.Stage.Add(start);
        _characters.SetSceneData(new SceneLoadedDto { Characters = { start.Get<CharacterView>()! } });
        _characters.CreateCharactersFromSceneData();
        Play(0.1);
        return Hero;
    }

    /// <summary>
    /// The unit's name completes the path of its template. The position goes to the controller and
    /// isn't set on the object here.
    /// </summary>
    public CharacterView Place(string unit, float x, float z)
    {
        var character = _loop.Module<Assets>().Get<Template<CharacterView>>("Prefabs/Characters/" + unit).Build();
        _loop.Stage.Add(character.Object);
        _characters.AddCharacterInLogic(character, new Vector3(x, 0, z), spendResources: false);
        return character;
    }

    /// <summary>Creates a squad in rows of two.</summary>
    public SquadFormation Squad(string unit, int count, float x, float z)
    {
        var formation = new SquadFormation();
        var ground = new SceneObject("Squad")
        {
            Transform = { LocalPosition = new Vector3(x, 0, z) },
            Components = { formation },
        };
        // The row comes from a whole-number division, done before the multiplication: place 3 is
        // at (1.2, 0, 1.2) and place 4 at (0, 0, 2.4), relative to the squad.
        for (var i = 0; i < count; i++)
            ground.Add(new SceneObject("Place") { Transform = { LocalPosition = new Vector3(i % 2 * 1.2f, 0, i / 2 * 1.2f) } });
        _loop.Stage.Add(ground);
        Container.Inject(formation);
        // The soldiers are all spawned at one spot, 4 units further along z. No frame runs here,
        // so they need a Play before they can reach their places.
        for (var i = 0; i < count; i++)
            _characters.SpawnCharacterInSquadFormation(unit, new Vector3(x, 0, z + 4), spendResources: false, formation);
        return formation;
    }

    public void March(SquadFormation squad) =>
        _characters.ActivatePlayersBattleInSquadFormation(squad, squadRadius: 1.5f);

    public void StartBattle()
    {
        _characters.ActivatePlayersBattleNonSquadFormation();
        _characters.ActivateAllEnemies();
    }

    public void Play(double seconds) => _loop.RunVirtual(seconds);

    /// <summary>Holds the stick, and returns the hero's position in each frame.</summary>
    public List<Vector3> Steer(float x, float z, double seconds, int framesPerSecond = 30)
    {
        // The list begins with the position before the first frame, so it has one entry more than
        // there are frames: 0.5 seconds at 4 frames per second give 2 frames and 3 positions.
        var path = new List<Vector3> { Hero.Transform.Position };
        _stick = new Vector3(x, 0, z);
        for (var left = seconds; left > 0; left -= 1.0 / framesPerSecond)
        {
            _loop.RunFrame(1.0 / framesPerSecond);
            path.Add(Hero.Transform.Position);
        }

        // Without this, the hero would walk on during a later Play.
        _stick = Vector3.Zero;
        return path;
    }
}
