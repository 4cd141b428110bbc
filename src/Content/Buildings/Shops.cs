using Content.Moments;
using Content.Places;
using Content.Screens;
using Content.Units;
using Content.Theme;
using Game.Tables;
using Game.Trade;
using Game.Units;
using Game.World;

namespace Content.Buildings;

/// <summary>Creates the shops, and the houses of their customers and sellers.</summary>
internal sealed class Shops(Assets assets)
{
    private const int QueueCount = 2;

    /// <summary>Maximum number of people in a house.</summary>
    private const int MaxPeople = 6;

    /// <summary>
    /// Positions in the right queue, relative to the centre of the shop. The first three are at the counter. The other
    /// customers stand behind the gaps between them, as the hero needs the ground beside the queue for his goods.
    /// </summary>
    private static readonly Vector2[] QueuePositions =
        [new(0.75f, -2.9f), new(2.15f, -3), new(3.55f, -3.1f), new(1.45f, -4.5f), new(0.75f, -6), new(2.15f, -6.1f)];

    /// <summary>Position of the seller, who is visible between the second and the third customer.</summary>
    private static readonly Vector3 SellerPosition = new((QueuePositions[1].X + QueuePositions[2].X) / 2, 0, -1.8f);

    /// <summary>Size of the area in which the hero can serve customers. It extends from the goods zone to the money.</summary>
    private static readonly Vector2 ServingArea = new(15, 5.5f);

    private readonly List<OcTradeTent> _stalls = [];
    private readonly List<OcCashier> _desks = [];

    public IReadOnlyList<OcTradeTent> Stalls => _stalls;

    /// <summary>
    /// Creates a stall. Customers queue on its south side. The hero delivers goods on one side and takes the money on the
    /// other.
    /// </summary>
    /// <param name="goodsZoneX">
    /// Horizontal position of the goods zone. On the screen, no customer should be right behind the hero.
    /// </param>
    /// <param name="hasSellers">
    /// Whether sellers live here. Without them, the hero has to serve until a seller moves in elsewhere.
    /// </param>
    public BuildingPlan CreateStall(string id, float goodsZoneX = -4, bool hasSellers = true)
    {
        // Far enough from the goods zone that players don't pay for the next level by mistake.
        var plan = new BuildingPlan(id) { Door = new Vector3(-4.6f, 0, 0.7f) };
        var stockView = ShopGoods.CreateStockView();
        var goodsZone = CreateGoodsZone(stockView);

        // In front of the queue, so that a player who serves there sees all customers above the buttons at the bottom of the
        // screen.
        goodsZone.Transform.LocalPosition = new Vector3(goodsZoneX, 0, -5.1f);
        var nearbyZone = CreateNearbyZone(goodsZone);

        var dropPoint = new SceneObject("Drop point") { Transform = { LocalPosition = new Vector3(0, 1, -0.7f) } };
        var heroZone = ZoneStone.Area("Served by the hero", new TriggerZone { StopToActivate = false }, ServingArea);
        heroZone.Transform.LocalPosition = new Vector3(0, 0, -4);

        // Wide enough for the sellers of both queues.
        var sellerZone = ZoneStone.Area("Served by sellers",
            new TriggerZone { StopToActivate = false, ActivateTag = CcSeller.Tag }, new Vector2(3 * SellerPosition.X, 1));
        sellerZone.Transform.LocalPosition = SellerPosition with { X = 0 };

        var shelves = new[] { -0.37f, 0.37f, 1.11f, -1.11f }.Select(ShopGoods.CreateShelf).ToArray();
        var wantedAnimator = ShopGoods.AddWantedBoard(plan, goodsZone);
        plan.Parts.AddRange(
        [
            goodsZone.Object, nearbyZone.Object, heroZone.Object, sellerZone.Object, dropPoint,
            .. shelves.Select(static shelf => shelf.Object),
        ]);

        var tent = new OcTradeTent
        {
            ZindleAnimatorIconStand = wantedAnimator,
            PlayerActivateTriggerZone = nearbyZone,
            CollectTriggerZone = goodsZone,
            CollectDropPoint = dropPoint.Transform,
            TradeTriggerZonePlayerLeader = heroZone,
            TradeTriggerZonePlayer = sellerZone,
            // Far enough to the side that customers can leave past it.
            CollectionZone = Piles.Add(plan, new Vector3(5.9f, 0, -4.1f),
                assets.Get<Picture>(Icons.Folder + GameData.REGULAR_COINS), isTill: true),
            LevelData = [.. Enumerable.Range(0, QueueCount).Select(number => CreateQueue(plan, number))],
            StockFormations = shelves,
            UiBuildingMarketCapacityView = stockView,
        };

        plan.Roles.Add(tent);
        plan.Roles.Add(new OcCashier { CollectionZone = tent.CollectionZone });
        if (hasSellers)
            AddSellers(plan, new Vector3(0, 0, 2.4f), QueueCount, [tent], desks: []);
        _stalls.Add(tent);
        return plan;
    }

    /// <summary>
    /// Creates the market hall with two long counters. The hero delivers goods at the side. The customers live behind the
    /// hall, one more with each level, and pay at the cash desks.
    /// </summary>
    public BuildingPlan CreateHall(string id)
    {
        var plan = new BuildingPlan(id) { Door = new Vector3(0, 0, -5.2f) };
        var stockView = ShopGoods.CreateStockView();
        var goodsZone = CreateGoodsZone(stockView);
        goodsZone.Transform.LocalPosition = new Vector3(5.2f, 0, -3.8f);
        var nearbyZone = CreateNearbyZone(goodsZone);

        var dropPoint = new SceneObject("Drop point") { Transform = { LocalPosition = new Vector3(0, 1, -2.1f) } };
        var shelf = ShopGoods.CreateCounterTops();
        var wantedAnimator = ShopGoods.AddWantedBoard(plan, goodsZone);

        var customerPositions = CreateRow("Customer", 5, static i => new Vector3((i - 2) * 1.3f, 0, -3.5f));
        var homes = CreateRow("Home", 5, static i => new Vector3(-2.4f + i * 1.2f, 0, 5.5f));
        plan.Parts.AddRange([goodsZone.Object, nearbyZone.Object, dropPoint, shelf.Object, .. customerPositions, .. homes]);

        var counter = new OcCounter
        {
            ZindleAnimatorIconStand = wantedAnimator,
            PlayerActivateTriggerZone = nearbyZone,
            CollectTriggerZone = goodsZone,
            CollectDropPoint = dropPoint.Transform,
            StockFormations = [shelf],
            MaxResourcesShow = 10,
            UiBuildingMarketCapacityView = stockView,
            BotsPoints = [.. customerPositions.Select(static position => position.Transform)],
            Cashiers = _desks,
        };

        var notice = WorldSigns.FullDesk.Build().Hidden();
        var board = WorldSigns.Mark(0).With(notice).And(new FullTillNotice(counter, notice));
        board.Transform.LocalPosition = goodsZone.Transform.LocalPosition + ShopGoods.WantedBoardOffset;
        plan.Parts.Add(board.Object);

        var buyer = assets.Get<Template<CharacterView>>(UnitTemplates.Folder + "BotMarketBuyer");
        plan.Roles.AddRange(
        [
            counter,
            new OcProductionCounterTraderBot
            {
                CharacterSpawnLevelData =
                [
                    .. Enumerable.Range(2, 4).Select(count => new CharacterSpawnLevelData(
                        [.. homes.Take(count).Select(home => new CharacterSpawnData(buyer, home.Transform))])),
                ],
                Counters = [counter],
                Cashiers = _desks,
            },
        ]);
        return plan;
    }

    /// <summary>Creates a cash desk, at which the customers of the market hall pay.</summary>
    public BuildingPlan CreateDesk(string id)
    {
        var plan = new BuildingPlan(id) { Door = new Vector3(-3.6f, 0, -3.2f), HasUpgradeWindow = true };
        var desk = new OcCashier
        {
            CollectionZone = Piles.Add(plan, new Vector3(5.9f, 0, -3.2f),
                assets.Get<Picture>(Icons.Folder + GameData.REGULAR_COINS), isTill: true,
                money: assets.Get<CurrencyData>("Game/Currency/" + GameData.REGULAR_COINS), capacity: [2, 4, 6, 8]),
            VisualLevelData = [.. Enumerable.Range(0, QueueCount).Select(number => CreateQueue(plan, number))],
        };
        plan.Roles.Add(desk);
        AddSellers(plan, new Vector3(0, 0, 2.4f), QueueCount, stalls: [], [desk]);
        _desks.Add(desk);
        return plan;
    }

    /// <summary>Creates a house. Two customers live there at first, and one more with each further level.</summary>
    public BuildingPlan CreateHouse(string id, bool isGiven = false)
    {
        var buyer = assets.Get<Template<CharacterView>>(UnitTemplates.Folder + "BotBuyer");

        // Beside the price. Each customer needs a position of their own, or they would overlap when they come home.
        var homes = CreateRow("Home", MaxPeople, static i =>
        {
            var column = i % 2;
            var row = i / 2;
            return new Vector3(1.8f + column * 1.5f + row * 0.3f, 0, -2.6f - row * 1.5f);
        });
        var plan = new BuildingPlan(id)
        {
            IsGiven = isGiven,
            CreateGainSign = static level => UpgradeSign.Make(UiIcons.People, level == 1 ? "+2" : "+1"),
            Roles =
            {
                new OcProductionTraderBot
                {
                    ProductionTraderBotLevelData =
                    [
                        .. Enumerable.Range(2, MaxPeople - 1).Select(count => new CharacterSpawnLevelData(
                            [.. homes.Take(count).Select(home => new CharacterSpawnData(buyer, home.Transform))])),
                    ],
                    TradeTents = _stalls,
                },
                new OcSetBotPurchaseMultFromBuildingLevel(),
            },
        };
        plan.Parts.AddRange(homes);
        return plan;
    }

    /// <summary>Adds a seller to a building. He serves at any stall that has no seller yet.</summary>
    public BuildingPlan WithSeller(BuildingPlan home)
    {
        AddSellers(home, new Vector3(0, 0, -2.6f), count: 1, _stalls, desks: []);
        return home;
    }

    /// <summary>Adds sellers, each of whom serves one queue.</summary>
    private void AddSellers(BuildingPlan plan, Vector3 doorPosition, int count,
        IReadOnlyList<OcTradeTent> stalls, IReadOnlyList<OcCashier> desks)
    {
        var door = new SceneObject("Home") { Transform = { LocalPosition = doorPosition } };
        plan.Parts.Add(door);
        var template = assets.Get<Template<CharacterView>>(UnitTemplates.Folder + "BotSeller");
        var seller = new CharacterSpawnData(template, door.Transform);
        plan.Roles.Add(new OcProductionSellerBot
        {
            LevelData = [.. Enumerable.Repeat(seller, count)],
            TradeTents = stalls,
            Cashiers = desks,
        });
    }

    /// <summary>
    /// Creates one of the two queues of a shop. Both start at the centre of the counter and grow to the sides, so that the
    /// goods are visible above the customers.
    /// </summary>
    private static OcTradeTentLevelData CreateQueue(BuildingPlan plan, int number)
    {
        // The first queue is on the side of the money, since the zones where the hero delivers or pays are on the other one.
        var side = number == 0 ? 1 : -1;
        var queue = new CharacterFormation();
        var line = new SceneObject("Queue") { Components = { queue } };
        foreach (var position in QueuePositions)
            line.Children.Add(new SceneObject("Place") { Transform = { LocalPosition = new(position.X * side, 0, position.Y) } });

        var tradeView = WorldSigns.Purchase.Build();
        tradeView.HideStates();
        var board = WorldSigns.BoardOver(0).With(tradeView);
        board.Transform.LocalPosition = new Vector3(QueuePositions[0].X * side, 2.3f, QueuePositions[0].Y);

        // The hero doesn't trigger anything by stopping there.
        var sellerZone = new TriggerZone { StopToActivate = false };
        var seller = new SceneObject("Seller")
        {
            Transform = { LocalPosition = SellerPosition with { X = SellerPosition.X * side } },
            Components = { sellerZone },
        };
        plan.Parts.AddRange([line, board.Object, seller]);
        return new OcTradeTentLevelData
        {
            CharacterFormation = queue,
            UiMarketTradeView = tradeView,
            TradeTriggerZonePlayer = sellerZone,
        };
    }

    private static TriggerZone CreateGoodsZone(UiBuildingMarketCapacityView stockView) =>
        ZoneKinds.Deliver("Goods zone", new Box().With(stockView.Hidden()), isSale: true);

    /// <summary>Creates the area in which the hero sees the stock of the shop.</summary>
    private static TriggerZone CreateNearbyZone(TriggerZone goodsZone)
    {
        var nearbyZone = ZoneKinds.Range(5, 5, "Stall range");
        nearbyZone.Transform.LocalPosition = goodsZone.Transform.LocalPosition;
        return nearbyZone;
    }

    private static SceneObject[] CreateRow(string name, int count, Func<int, Vector3> position) =>
    [
        .. Enumerable.Range(0, count).Select(i => new SceneObject(name) { Transform = { LocalPosition = position(i) } }),
    ];
}
