/*
 * Checks that stalls and workshops store, sell and produce when their sign views are left unset.
 * The constructor builds a CurrencyWorld with the real trade and production systems and
 * initializes them after loading. A test fills the data tables, puts buildings with trigger zones
 * on the stage and calls Play, which updates the systems frame by frame while the hero delivers
 * goods. Afterwards it compares stocks, balances and the saved game.
 */
using Game.Buildings;
using Game.Entities;
using Game.Goods;
using Game.Online;
using Game.Tables;
using Game.Tests.Goods;
using Game.Tests.Tables;
using Game.Trade;
using Game.Ui;
using Game.Workshops;
using Game.World;
using R3;

namespace Game.Tests.Buildings;

/// <summary>Buildings work even if there are no signs that show their contents.</summary>
public sealed class WithoutSignsTests : IDisposable
{
    private readonly CurrencyWorld _world;
    private readonly Subject<string> _capacityUpgraded = new();
    /// <summary>
    /// Added to every capacity that the faked upgrade service is asked for. A change has an effect
    /// only when the capacity is asked for again, for example after _capacityUpgraded.
    /// </summary>
    private int _capacityBonus;

    public WithoutSignsTests()
    {
        _world = new CurrencyWorld(container =>
        {
            container.Bind(new Contexts().Game).AsSelf();
            container.Bind(Fake.For<INavMeshController>());
            container.Bind(Fake.For<IPlayerService>());
            container.Bind(Fake.For<ILocalizationSetter>());
            container.Bind(Fake.For<IAdController>());
            // The stream of timers ends at once without a value, so no upgrade timer starts.
            container.Bind(Fake.For<IUpgradeTriggerZoneAddedReactiveSystem>(
                (nameof(IUpgradeTriggerZoneAddedReactiveSystem.OnStartTimer), Observable.Empty<TimerStartForBuilding>())));
            container.Bind(Fake.For<IUpgradeBuildingXCapacityPlusY>(
                (nameof(IUpgradeBuildingXCapacityPlusY.GetUpgradeValue), (string _, int value) => value + _capacityBonus),
                (nameof(IUpgradeBuildingXCapacityPlusY.OnValueAdd), _capacityUpgraded)));
            container.Bind<StockSaving>();
            container.Bind<CarrierDelivery>();
            container.Bind<ShopDisplay>();
            container.Bind<ShelfLayout>();
            container.Bind<WorkshopSpeed>();
            container.Bind<ProductionSigns>();
            container.Bind<TradeTentAddedReactiveSystem>();
            container.Bind<ProductionCurrencyAddedReactiveSystem>();
            container.Bind<ProductionCurrencyExecuteSystem>();
        });
        _world.Load();
        // The systems are initialized by hand, after loading, because Play below also drives them
        // by hand.
        foreach (var system in _world.Container.GetAll<IInitializeSystem>())
            system.Initialize();
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Shops_are_filled_and_sell_and_workshops_work()
    {
        // Two pieces of wood become one shell, and the mill holds at most four pieces of wood at a
        // time. The row has to exist before the mill with the same id and level is built.
        FillTable<ConvertersData>(static converters => converters.Data.Add(new ConvertersDataVo
        {
            Id = "Mill",
            Level = 1,
            ProdTime = 1,
            InCurrency = "Wood",
            InAmount = 2,
            InCapacity = 4,
            OutCurrency = "Shell",
            OutAmount = 1,
            OutCapacity = 9,
            OutVisCapacity = 2,
        }));
        var pile = new OcCollectionZone
        {
            UiBuildingFullWarningView = new(),
            StockZone = new StockZone { StockFormation = new() },
        };
        // The canvas is an empty object without any signs on it.
        var mill = new OcResourceConverter { Canvas = new SceneObject(), DropTriggerZone = AddZone() };
        _world.Loop.Stage.Add(new SceneObject("pile")
        {
            Components = { pile.StockZone, pile.StockZone.StockFormation },
            Children = { new SceneObject(), new SceneObject() },
        });

        var stall = BuildStall();
        Build("Mill", pile, mill, new OcProductionCurrency { CollectionZone = pile });

        // The zones notice the hero by his tag and his collider, so without these two nothing
        // would be delivered.
        _world.Hero.Object.Tag = TriggerZone.HeroTag;
        _world.Hero.Object.Add(new CapsuleCollider());
        _world.Currencies.AddCurrency(_world.Amount("Wood", 9));
        Play(12);

        // Five pieces are on the shelves of the stall. The mill has used the others except for one, which isn't enough.
        Assert.Equal(0, _world.GetBalance("Wood"));
        Assert.Equal(5, stall.Stock.Sum);
        Assert.Equal(1, mill.Stock.Sum);
        // Three shells used 6 pieces of wood. With 5 in the stall and 1 left in the mill that
        // makes 12, so the hero had 3 more than the 9 added above.
        Assert.Equal(3, pile.StockZone.StockFormation.GetSumCurrencyAmountsFromLootAnimations());

        // Takes 2 of the 5 pieces from the stall, so the record must show 3. This proves that
        // sales are saved as well as deliveries.
        _world.Container.Get<TradeTentAddedReactiveSystem>().TakeCurrencyAmount(stall.Entity, _world.Amount("Wood", 2));

        var record = _world.Record.LevelVo;
        Assert.Equal(3, record.CurrencyGroupCollectedZoneAccumulated["Stall"]["Wood"]);
        Assert.Equal(1, record.ProductionCurrencyResourceConverterZoneAccumulated["Mill"]["Wood"]);
    }

    [Fact]
    public void A_shop_has_more_space_as_soon_as_its_capacity_is_upgraded()
    {
        var stall = BuildStall();
        Play(1);

        // The bonus has to change before the event, because listeners ask for the new capacity
        // while OnNext runs.
        _capacityBonus = 3;
        _capacityUpgraded.OnNext("Stall");

        // The stall has 5 places and a bonus of 3, which makes 8 free ones. The hero has neither
        // tag nor collider in this test, so nothing has been put on the shelves.
        Assert.Equal(8, stall.Stock.SpaceLeft.Single().Amount);
    }

    /// <summary>Creates a stall with space for five pieces of wood.</summary>
    private OcTradeTent BuildStall()
    {
        var slot = new MarketSlot { Currency = "Wood", MaxCapacity = 5, PayCurrency = "Coin", PayCurrencyAmount = 1 };
        // The scheme is found by building id and level, so BuildLV must match the level 1 that
        // Build sets.
        FillTable<MarketsData>(markets => markets.MarketsTableData.Add(
            new MarketScheme { BuildingID = "Stall", BuildLV = 1, Slots = { [0] = slot } }));
        var stall = new OcTradeTent { CollectTriggerZone = AddZone() };
        Build("Stall", stall);
        return stall;
    }

    private TriggerZone AddZone()
    {
        var zone = new TriggerZone();
        // The collider has to be a trigger, so that the zone reports the hero instead of stopping
        // him. No position is set, so the zones lie on top of each other and he needn't walk.
        _world.Loop.Stage.Add(new SceneObject("zone") { Components = { new BoxCollider { IsTrigger = true }, zone } });
        return zone;
    }

    private void Build(string id, params ObjectComponent[] roles)
    {
        var levelView = new LevelView();
        var building = new BuildingView
        {
            BuildingData = new BuildingData { Name = id },
            LevelView = levelView,
            Level = 1,
        };
        var buildingObject = new SceneObject(id)
        {
            Components = { building, new MapGuid(id) },
            Children = { new SceneObject { Components = { levelView } } },
        };
        foreach (var role in roles)
            buildingObject.Add(role);

        // The object goes onto the stage complete with its roles, and only then is the building
        // injected.
        _world.Loop.Stage.Add(buildingObject);
        _world.Container.Inject(building);
    }

    private void Play(int seconds)
    {
        // Thirty steps make one second, so Play(12) runs 360 updates. In each step the systems act
        // first, then the world moves on by the same thirtieth of a second.
        for (var i = 0; i < seconds * 30; i++)
        {
            foreach (var system in _world.Container.GetAll<IUpdateSystem>())
                system.Update();
            _world.Play(1 / 30.0);
        }
    }

    private void FillTable<T>(Action<T> fill) where T : DataContainerBase, new()
    {
        // Rows are filled in before ApplyData, and the table becomes available as an asset only
        // after that.
        var table = new T { GameData = _world.Container.Get<GameData>() };
        fill(table);
        table.ApplyData();
        _world.Loop.Module<Assets>().With(table);
    }
}
