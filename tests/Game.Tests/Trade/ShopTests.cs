/*
 * Checks the buildings that sell and make goods: stalls with their queues, counters, and workshops
 * with their makers. Most tests set up a Village in the same order: goods and table rows first,
 * then a plot with the roles under test, and StartLevel last. After that they ask the roles
 * directly for the data of a level. The counter test needs no level and calls ShopDisplay on
 * objects it builds itself.
 */
using Game.Goods;
using Game.Tables;
using Game.Tests.Buildings;
using Game.Trade;
using Game.Ui;
using Game.Units;
using Game.Workshops;

namespace Game.Tests.Trade;

public sealed class ShopTests : IDisposable
{
    private readonly Village _village = new();

    public void Dispose() => _village.Dispose();

    [Fact]
    public void A_stall_offers_every_kind_of_goods_once_with_the_newest_shelves()
    {
        _village.AddGoods("Wood", "Stone", "Coin");
        // Wood is on the shelves at both levels. At level 2 it must appear once, with the newer
        // capacity of 15 and not 10.
        _village.FillTable<MarketsData>(markets => markets.MarketsTableData.AddRange(
        [
            CreateRow(1, ("Wood", 10)),
            CreateRow(2, ("Stone", 20), ("Wood", 15)),
        ]));
        var stall = new OcTradeTent();
        _village.AddPlot("Stall", roles: stall);
        _village.StartLevel();

        Assert.Equal(["Wood 10"], GetOffer(1));
        Assert.Equal(["Stone 20", "Wood 15"], GetOffer(2));
        // There is no offer below level 1. The null-conditional access in the next line makes a
        // missing result fail the comparison instead of throwing.
        Assert.Null(stall.GetCurrencyGroupLevelData(0));
        Assert.Equal(1, stall.GetDataByNextBuildingLevel(1)?.BuildingLevel);

        IEnumerable<string> GetOffer(int level) =>
            stall.GetCurrencyGroupLevelData(level)!.Select(static group => $"{group.Currency.Id} {group.MaxCapacity}");

        static MarketScheme CreateRow(int level, params (string Currency, int Capacity)[] goods)
        {
            var row = new MarketScheme { BuildingID = "Stall", BuildLV = level };
            for (var i = 0; i < goods.Length; i++)
            {
                // The price is the same for all goods, since only the kinds of goods and their
                // capacities are compared.
                row.Slots[i] = new MarketSlot
                {
                    Currency = goods[i].Currency,
                    MaxCapacity = goods[i].Capacity,
                    PayCurrency = "Coin",
                    PayCurrencyAmount = 1,
                };
            }

            return row;
        }
    }

    [Fact]
    public void Customers_take_the_shortest_of_the_open_queues()
    {
        CharacterFormation[] queues = [new(), new(), new()];
        // Each entry of LevelData brings one queue, so the level of the building decides how many
        // are open.
        var stall = new OcTradeTent
        {
            LevelData = [.. queues.Select(static queue => new OcTradeTentLevelData { CharacterFormation = queue })],
        };
        var building = _village.AddPlot("Stall", roles: stall);
        foreach (var queue in queues)
        {
            // Each queue has space for two customers.
            building.Object.Add(new SceneObject
            {
                Components = { queue },
                Children = { new SceneObject(), new SceneObject() },
            });
        }

        _village.StartLevel();
        // No queue is open before the building gets its level, and the answer is then null.
        Assert.Null(stall.GetCharacterFormationByMinOrder());

        // The second level opens two of the three queues. The first one is full, and the second has space left.
        building.SetLevel(2);
        foreach (var place in queues[0].Items)
            queues[0].Add(new CharacterView(), place);
        // The third queue stays empty and would be the shortest, but it belongs to level 3. It
        // must not be chosen, so the second one wins with one customer against two.
        queues[1].Add(new CharacterView(), queues[1].GetFreeItem(out _)!);

        Assert.Equal(queues[..2], stall.GetAvailableCharacterFormations());
        Assert.Same(queues[1], stall.GetCharacterFormationByMinOrder());
        Assert.Null(queues[0].GetFreeItem(out _));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_counter_can_show_its_goods_on_the_shelves_only(bool isListed)
    {
        // The view needs both collections, for goods on sale and for those that need an upgrade.
        // Its object starts inactive, so it can only be active at the end if the call below
        // switched it on.
        var capacityView = new UiBuildingMarketCapacityView
        {
            CollectionCurrencyView = CreateCollection(),
            CollectionNeedUpgradeCurrencyView = CreateCollection(),
        };
        var capacityObject = new SceneObject { Components = { capacityView }, Active = false };
        var counter = new OcCounter
        {
            UiBuildingMarketCapacityView = capacityView,
            ShouldShowUiBuildingMarketCapacityView = isListed,
            EntityTriggerUiActive = true,
        };

        // The two cases differ only in ShouldShowUiBuildingMarketCapacityView, so that flag alone
        // decides whether the list appears.
        ShopDisplay.ShowWantedNext(counter, [new CurrencyData { Name = "Wood" }]);

        Assert.Equal(isListed, capacityObject.Active);

        static UiCollection<UiCurrencyView> CreateCollection()
        {
            // The template makes a new object for every entry, so entries don't share an icon or a
            // text.
            var collection = new UiCollection<UiCurrencyView>
            {
                CollectionTemplate = new("Goods", static () => new SceneObject
                {
                    Components = { new UiCurrencyView { Icon = new Image(), TextAmount = new Text() } },
                }),
            };
            new SceneObject().Add(collection);
            return collection;
        }
    }

    [Fact]
    public void Makers_know_what_they_make_at_each_level_and_workshops_what_they_need()
    {
        _village.AddGoods("Wood", "Plank");
        // Both rows differ in time, output and capacities, so a value taken from the wrong level
        // shows up.
        _village.FillTable<ConvertersData>(converters => converters.Data.AddRange(
        [
            new()
            {
                Id = "Sawmill",
                Level = 1,
                ProdTime = 8,
                InCurrency = "Wood",
                InAmount = 2,
                InCapacity = 10,
                OutCurrency = "Plank",
                OutAmount = 1,
                OutCapacity = 5,
            },
            new()
            {
                Id = "Sawmill",
                Level = 2,
                ProdTime = 6,
                InCurrency = "Wood",
                InAmount = 2,
                InCapacity = 20,
                OutCurrency = "Plank",
                OutAmount = 2,
                OutCapacity = 9,
            },
        ]));
        var pile = new OcCollectionZone { UiBuildingFullWarningView = new() };
        var maker = new OcProductionCurrency { CollectionZone = pile };
        var workshop = new OcResourceConverter { Canvas = new SceneObject() };
        // The three roles stand on one plot. The maker is never given the workshop here, and must
        // have found it by the time the level has started.
        _village.AddPlot("Sawmill", roles: [workshop, maker, pile]);
        _village.StartLevel();

        Assert.Equal(8, maker.ProduceInterval(1));
        Assert.Equal(1, maker.ProduceValue(1)!.Amount);
        Assert.Equal(5, maker.MaxResourceAmount(1));

        // Level 3 has no row, so it works like level 2.
        Assert.Equal(6, maker.ProduceInterval(3));
        Assert.Equal(2, maker.ProduceValue(3)!.Amount);
        Assert.Equal(9, maker.MaxResourceAmount(3));

        // The capacity asked for is that of the ingredients. Plank is what the workshop makes, so
        // the answer is 0 and not its output capacity of 9.
        Assert.Equal(20, workshop.GetCapacityByLevelAndCurrency(2, "Wood"));
        Assert.Equal(0, workshop.GetCapacityByLevelAndCurrency(2, "Plank"));
        Assert.Same(workshop, maker.ResourceConverter);
        // SetLevel isn't called here, so this asks about the plot as StartLevel leaves it. Plank
        // isn't found there, although the rows of levels 1 and 2 make it.
        Assert.False(maker.HasCurrencyInDataByCurrentLevel("Plank"));
    }
}
