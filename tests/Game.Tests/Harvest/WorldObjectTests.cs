/*
 * Checks the systems that link world objects with buildings and with the save record: plots that
 * open once trees are felled, trees that give way to a growing building, and collectables that
 * stay gone. Each test fills a Village, starts the level and makes the system under test from the
 * village's container. The systems are not run by the village here, so the tests call their update
 * methods by hand after a change.
 */
using Game.Entities;
using Game.Harvest;
using Game.Tables;
using Game.Tests.Buildings;
using Game.Units;
using Game.World;

namespace Game.Tests.Harvest;

public sealed class WorldObjectTests : IDisposable
{
    private readonly Village _village = new();

    public void Dispose() => _village.Dispose();

    [Fact]
    public void A_plot_opens_when_the_last_tree_on_it_is_felled()
    {
        var oak = AddTree("oak");
        var pine = AddTree("pine");
        var cover = _village.Add(new SceneObject("Thorns"));
        // The hut is locked by two trees, and its cover is an object of its own that must vanish
        // after the unlocking.
        var hut = _village.AddPlot("Hut", roles: new OcUnlockBuildingByDestroyResources
        {
            Resources = [oak, pine],
            HiddenDuringConstructionRoot = cover,
        });
        _village.AddPlot("Castle", standsFromTheStart: true);
        _village.Container.Bind(Fake.For<ICollectedResourceController>());
        _village.StartLevel();
        var system = _village.Container.Make<UnlockBuildingByDestroyResourcesSystem>();
        system.Initialize();

        Fell(oak);
        Assert.True(hut.IsLocked);

        Fell(pine);
        Assert.False(hut.IsLocked);

        // The cover needs some time to disappear, so it is checked after a second of play and not
        // together with the lock.
        _village.Play(1);
        Assert.False(cover.Exists());

        void Fell(InteractiveObject tree)
        {
            // Damage equal to the full health fells the tree with one hit, and no character is
            // needed for it. The system notices this in LateUpdate, so both belong together.
            tree.ApplyDamage(tree.Health, character: null, isBaseTarget: true);
            system.LateUpdate();
        }
    }

    [Fact]
    public void A_building_pushes_away_what_stands_in_its_way_level_by_level()
    {
        var trees = new[] { AddTree("first"), AddTree("second"), AddTree("third") };
        // The keys are building levels. A hut that stands from the start has level 1, so the first
        // tree is in its way at once.
        var hut = _village.AddPlot("Hut", standsFromTheStart: true, roles: new OcResourcesDestroyByLevelUp
        {
            ResourcesDestroyByLevel = new Dictionary<int, IReadOnlyList<CollectedResource>>
            {
                [1] = [trees[0]],
                [2] = [trees[1]],
                [3] = [trees[2]],
            },
        });
        var system = _village.Container.Make<ResourcesDestroyByLevelUpAddedReactiveSystem>();
        _village.StartLevel();

        system.Update();
        Assert.Equal(["second", "third"], GetRemainingTrees());

        // There is no Update between this and the check: after the first one, the system reacts to
        // the level-up itself.
        hut.LevelUp();
        Assert.Equal(["third"], GetRemainingTrees());

        // The query is lazy and runs anew inside each assertion, so it shows the trees as they are
        // at that moment.
        IEnumerable<string> GetRemainingTrees() => trees.Where(static tree => tree.Exists()).Select(static tree => tree.Guid);
    }

    [Fact]
    public void What_was_found_once_is_not_found_again()
    {
        _village.StartLevel();
        var saveSystem = _village.Container.Make<SaveDestroyedMapGuidSystem>();
        var firstStart = CreateScene(AddCollectable("chest"), AddCollectable("coin"));
        // Turns the listed collectables into entities, which the group below can then find.
        _village.Container.Make<WorldObjectInitializeSystem>().SetSceneData(firstStart);

        var collectables = _village.Container.Get<GameContext>().GetGroup(GameMatcher.SaveDestroyedMapGuid).GetEntities();
        // Marking the entity is not enough; its guid reaches the record when saveSystem updates.
        collectables.First(static entity => entity.Transform.Value.Object.Name == "chest").IsDestroyed = true;
        saveSystem.Update();
        Assert.Equal(["chest"], _village.Record.LevelVo.DestroyedWoGuids);

        // New objects with the same guids imitate a second start of the level. The record still
        // holds "chest", so that one is removed from the scene data and the coin is left.
        var nextStart = CreateScene(AddCollectable("chest"), AddCollectable("coin"));
        _village.Container.Make<ClearSaveDestroyedMapGuidSystem>().SetSceneData(nextStart);
        Assert.Equal("coin", Assert.Single(nextStart.EntityPresents).Object.Name);
    }

    private static SceneLoadedDto CreateScene(params CollectableObject[] collectables) =>
        new() { EntityPresents = [.. collectables] };

    private CollectableObject AddCollectable(string name)
    {
        var guid = new MapGuid(name);
        var collectable = new CollectableObject();
        collectable.SaveDestroyedMapGuid.Enabled = true;
        // The same MapGuid serves as component and as saved value, so the guid written to the
        // record is the one by which the object is recognised later.
        collectable.SaveDestroyedMapGuid.Values = new SaveDestroyedMapGuidValues { MapGuid = guid };
        _village.Add(new SceneObject(name) { Components = { guid, collectable } });
        return collectable;
    }

    private InteractiveObject AddTree(string name)
    {
        // These trees do not grow again, so one that is felled is gone for good.
        var tree = Grove.CreateTree(name, new CurrencyAmount(new CurrencyData { Name = "Wood" }, 1), growsAgain: false);
        _village.Add(tree.Object);
        _village.Container.Inject(tree);
        return tree;
    }
}
