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
        var oak = Tree("oak");
        var pine = Tree("pine");
        var cover = _village.Place(new SceneObject("Thorns"));
        var hut = _village.Plot("Hut", roles: new OcUnlockBuildingByDestroyResources
        {
            Resources = [oak, pine],
            HiddenDuringConstructionRoot = cover,
        });
        _village.Plot("Castle", standsFromTheStart: true);
        _village.Container.Bind(Fake.For<ICollectedResourceController>());
        _village.Open();
        var system = _village.Container.Make<UnlockBuildingByDestroyResourcesSystem>();
        system.Initialize();

        Fell(oak);
        Assert.True(hut.IsLocked);

        Fell(pine);

        Assert.False(hut.IsLocked);

        _village.Play(1);
        Assert.False(cover.Exists());

        void Fell(InteractiveObject tree)
        {
            tree.ApplyDamage(tree.Health, null, isBaseTarget: true);
            system.LateUpdate();
        }
    }

    [Fact]
    public void A_building_pushes_away_what_stands_in_its_way_level_by_level()
    {
        var trees = new[] { Tree("first"), Tree("second"), Tree("third") };
        var hut = _village.Plot("Hut", standsFromTheStart: true, roles: new OcResourcesDestroyByLevelUp
        {
            ResourcesDestroyByLevel = new Dictionary<int, IReadOnlyList<CollectedResource>>
            {
                [1] = [trees[0]],
                [2] = [trees[1]],
                [3] = [trees[2]],
            },
        });
        var system = _village.Container.Make<ResourcesDestroyByLevelUpAddedReactiveSystem>();
        _village.Open();
        system.Update();
        Assert.Equal(["second", "third"], Standing());

        hut.LevelUp();
        Assert.Equal(["third"], Standing());

        IEnumerable<string> Standing() => trees.Where(static tree => tree.Exists()).Select(static tree => tree.Guid);
    }

    [Fact]
    public void What_was_found_once_is_not_found_again()
    {
        _village.Open();
        var memory = _village.Container.Make<SaveDestroyedMapGuidSystem>();
        _village.Container.Make<WorldObjectInitializeSystem>().SetSceneData(Level(Find("chest"), Find("coin")));
        var finds = _village.Container.Get<GameContext>().GetGroup(GameMatcher.SaveDestroyedMapGuid);
        finds.GetEntities().First(static find => find.Transform.Value.Object.Name == "chest").IsDestroyed = true;
        memory.Update();
        Assert.Equal(["chest"], _village.Record.LevelVo.DestroyedWoGuids);

        var next = Level(Find("chest"), Find("coin"));
        _village.Container.Make<ClearSaveDestroyedMapGuidSystem>().SetSceneData(next);
        Assert.Equal("coin", Assert.Single(next.EntityPresents).Object.Name);
    }

    private static SceneLoadedDto Level(params CollectableObject[] finds) => new() { EntityPresents = [.. finds] };

    private CollectableObject Find(string name)
    {
        var guid = new MapGuid(name);
        var find = new CollectableObject();
        find.SaveDestroyedMapGuid.Enabled = true;
        find.SaveDestroyedMapGuid.Values = new SaveDestroyedMapGuidValues { MapGuid = guid };
        _village.Place(new SceneObject(name) { Components = { guid, find } });
        return find;
    }

    private InteractiveObject Tree(string name)
    {
        var tree = Grove.Plant(name, new CurrencyAmount(new CurrencyData { Name = "Wood" }, 1), growsAgain: false);
        _village.Place(tree.Object);
        _village.Container.Inject(tree);
        return tree;
    }
}
