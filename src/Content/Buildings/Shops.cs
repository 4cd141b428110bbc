using Content.Moments;
using Content.Places;
using Content.Screens;
using Content.Theme;
using Game.Goods;
using Game.Trade;
using Game.Ui;
using Game.Units;
using Game.World;
using Zindle.Animator;

namespace Content.Buildings;

/// <summary>Stalls, and the houses of those who buy there.</summary>
internal sealed class Shops(Assets assets)
{
    private const int Queues = 2;

    /// <summary>Who live in a house.</summary>
    private const int MostPeople = 6;

    /// <summary>So that each finds room beside the next on a counter.</summary>
    private const float GoodsSize = 0.6f;

    /// <summary>
    /// Of the right queue, seen from the middle of the shop: a body's width from one to the next. Who finds no room at the
    /// counter waits before its middle, in the gaps of the row before him: beside it the hero brings his goods.
    /// </summary>
    private static readonly Vector2[] Line =
        [new(0.75f, -2.9f), new(2.15f, -3), new(3.55f, -3.1f), new(1.45f, -4.5f), new(0.75f, -6), new(2.15f, -6.1f)];

    /// <summary>Looks out between the second and the third customer.</summary>
    private static readonly Vector3 Serving = new((Line[1].X + Line[2].X) / 2, 0, -1.8f);

    /// <summary>From where the hero brings his goods to where the money lies he stands before his customers.</summary>
    private static readonly Vector2 Front = new(15, 5.5f);

    /// <summary>From where the hero brings his goods to the boards about them.</summary>
    private static readonly Vector3 Beside = new(-2, WorldSigns.Standing, 0.1f);

    private static readonly Template<UiCurrencyView> Stock = new("Stock", static () => Tags.Cell().Object);

    private static readonly Template<UiCurrencyView> TooEarly = new("Too early", static () =>
    {
        var view = Tags.Cell();
        view.TextAmount.Hidden();
        return view.With(Labels.Sign(Signs.Lock, 56)).Object;
    });

    private readonly List<OcTradeTent> _stalls = [];
    private readonly List<OcCashier> _desks = [];

    public IReadOnlyList<OcTradeTent> Stalls => _stalls;

    /// <summary>
    /// Customers come from the south, the hero brings his goods to the side and finds the money at the other.
    /// </summary>
    /// <param name="goodsAt">How far to the side: from where the player looks nobody queues right behind him.</param>
    /// <param name="hasSellers">Otherwise the hero serves until somebody moves in who does.</param>
    public Site Stall(string id, float goodsAt = -4, bool hasSellers = true)
    {
        // Far enough from where he brings his goods: nobody pays for the next level by mistake.
        var site = new Site(id) { Door = new Vector3(-4.6f, 0, 0.7f) };
        var stocks = Stocks();
        var goods = GoodsZone(stocks);
        // Before the queue: so whoever sells sees all his customers above the doors at the bottom of the picture.
        goods.Transform.LocalPosition = new Vector3(goodsAt, 0, -5.1f);
        var nearby = Nearby(goods);
        var point = new SceneObject("Drop point") { Transform = { LocalPosition = new Vector3(0, 1, -0.7f) } };
        var counter = ZoneStone.Area("Served by the hero", new TriggerZone { StopToActivate = false }, Front);
        counter.Transform.LocalPosition = new Vector3(0, 0, -4);
        var sellers = ZoneStone.Area("Served by sellers",
            new TriggerZone { StopToActivate = false, ActivateTag = CcSeller.Tag }, new Vector2(3 * Serving.X, 1));
        sellers.Transform.LocalPosition = Serving with { X = 0 };
        var shelves = new[] { Shelf(-0.37f), Shelf(0.37f), Shelf(1.11f), Shelf(-1.11f) };
        var empty = AddCall(site, goods);
        site.Parts.AddRange([goods.Object, nearby.Object, counter.Object, sellers.Object, point, .. shelves.Select(static shelf => shelf.Object)]);
        var tent = new OcTradeTent
        {
            ZindleAnimatorIconStand = empty,
            PlayerActivateTriggerZone = nearby,
            CollectTriggerZone = goods,
            CollectDropPoint = point.Transform,
            TradeTriggerZonePlayerLeader = counter,
            TradeTriggerZonePlayer = sellers,
            // So far out that whoever has paid gets past it.
            CollectionZone = Piles.Add(site, new Vector3(5.9f, 0, -4.1f),
                assets.Get<Picture>(Icons.Folder + "RegularCoins"), isTill: true),
            LevelData = [.. Enumerable.Range(0, Queues).Select(number => Queue(site, number))],
            StockFormations = shelves,
            UiBuildingMarketCapacityView = stocks,
        };
        site.Roles.Add(tent);
        site.Roles.Add(new OcCashier { CollectionZone = tent.CollectionZone });
        if (hasSellers)
            AddSellers(site, new Vector3(0, 0, 2.4f), Queues, [tent], []);
        _stalls.Add(tent);
        return site;
    }

    /// <summary>
    /// Two long counters. The hero brings his goods to the side; the customers live behind the hall, one more with each
    /// level, stand before the counters and pay at the desks.
    /// </summary>
    public Site Hall(string id)
    {
        var site = new Site(id) { Door = new Vector3(0, 0, -5.2f) };
        var stocks = Stocks();
        var goods = GoodsZone(stocks);
        goods.Transform.LocalPosition = new Vector3(-5.1f, 0, -3.3f);
        var nearby = Nearby(goods);
        var point = new SceneObject("Drop point") { Transform = { LocalPosition = new Vector3(0, 1, -2.1f) } };
        var shelf = Tops();
        var empty = AddCall(site, goods);
        var places = Row("Customer", 5, static i => new Vector3((i - 2) * 1.3f, 0, -3.5f));
        var homes = Row("Home", 5, static i => new Vector3(-2.4f + i * 1.2f, 0, 5.5f));
        site.Parts.AddRange([goods.Object, nearby.Object, point, shelf.Object, .. places, .. homes]);
        var counter = new OcCounter
        {
            ZindleAnimatorIconStand = empty,
            PlayerActivateTriggerZone = nearby,
            CollectTriggerZone = goods,
            CollectDropPoint = point.Transform,
            StockFormations = [shelf],
            UiBuildingMarketCapacityView = stocks,
            BotsPoints = [.. places.Select(static place => place.Transform)],
        };
        var buyer = assets.Get<Template<CharacterView>>("Prefabs/Characters/BotMarketBuyer");
        site.Roles.AddRange(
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
        return site;
    }

    /// <summary>Here the customers of the hall queue to pay.</summary>
    public Site Desk(string id)
    {
        var site = new Site(id) { Door = new Vector3(-3.6f, 0, -3.2f), HasUpgradeWindow = true };
        var desk = new OcCashier
        {
            CollectionZone = Piles.Add(site, new Vector3(5.9f, 0, -3.2f), assets.Get<Picture>(Icons.Folder + "RegularCoins"),
                isTill: true),
            VisualLevelData = [.. Enumerable.Range(0, Queues).Select(number => Queue(site, number))],
        };
        site.Roles.Add(desk);
        AddSellers(site, new Vector3(0, 0, 2.4f), Queues, [], [desk]);
        _desks.Add(desk);
        return site;
    }

    /// <summary>One more customer with each level.</summary>
    public Site House(string id, bool isGiven = false)
    {
        var buyer = assets.Get<Template<CharacterView>>("Prefabs/Characters/BotBuyer");
        // Beside the price. At one and the same place they would stand in each other when they come home.
        var homes = Row("Home", MostPeople, static i => new Vector3(1.8f + i % 2 * 1.5f + i / 2 * 0.3f, 0, -2.6f - i / 2 * 1.5f));
        var site = new Site(id)
        {
            IsGiven = isGiven,
            Gain = static level => GainSign.Make(Signs.People, level == 1 ? "+2" : "+1"),
            Roles =
            {
                new OcProductionTraderBot
                {
                    ProductionTraderBotLevelData =
                    [
                        .. Enumerable.Range(2, MostPeople - 1).Select(count => new CharacterSpawnLevelData(
                            [.. homes.Take(count).Select(home => new CharacterSpawnData(buyer, home.Transform))])),
                    ],
                    TradeTents = _stalls,
                },
                new OcSetBotPurchaseMultFromBuildingLevel(),
            },
        };
        site.Parts.AddRange(homes);
        return site;
    }

    /// <summary>Here lives somebody who serves at a stall that has nobody yet.</summary>
    public Site WithSeller(Site home)
    {
        AddSellers(home, new Vector3(0, 0, -2.6f), 1, _stalls, []);
        return home;
    }

    /// <summary>They hand the goods over, each at a queue of his own.</summary>
    private void AddSellers(Site site, Vector3 home, int count, IReadOnlyList<OcTradeTent> stalls, IReadOnlyList<OcCashier> desks)
    {
        var door = new SceneObject("Home") { Transform = { LocalPosition = home } };
        site.Parts.Add(door);
        var seller = new CharacterSpawnData(assets.Get<Template<CharacterView>>("Prefabs/Characters/BotSeller"), door.Transform);
        site.Roles.Add(new OcProductionSellerBot
        {
            LevelData = [.. Enumerable.Repeat(seller, count)],
            TradeTents = stalls,
            Cashiers = desks,
        });
    }

    /// <summary>
    /// The two queues of a shop are one line along its counter, which begins in the middle and grows to the sides: the goods
    /// are seen over all of them.
    /// </summary>
    private static OcTradeTentLevelData Queue(Site site, int number)
    {
        // The first stands beside the money: at the other side are the marks where the hero gives something.
        var side = number == 0 ? 1 : -1;
        var queue = new CharacterFormation();
        var line = new SceneObject("Queue") { Components = { queue } };
        foreach (var place in Line)
        {
            line.Children.Add(new SceneObject("Place") { Transform = { LocalPosition = new(place.X * side, 0, place.Y) } });
        }

        var bubble = WorldSigns.Counter.Build();
        bubble.HideStates();
        var board = WorldSigns.BoardOver(0).With(bubble);
        board.Transform.LocalPosition = new Vector3(Line[0].X * side, 2.3f, Line[0].Y);
        // Nothing happens when the hero stops there.
        var beside = new TriggerZone { StopToActivate = false };
        site.Parts.AddRange([line, board.Object, new SceneObject("Seller")
        {
            Transform = { LocalPosition = Serving with { X = Serving.X * side } },
            Components = { beside },
        }]);
        return new OcTradeTentLevelData { CharacterFormation = queue, UiMarketTradeView = bubble, TradeTriggerZonePlayer = beside };
    }

    private static TriggerZone GoodsZone(UiBuildingMarketCapacityView stocks) =>
        ZoneKinds.Deliver("Goods zone", new Box().With(stocks.Hidden()), isSale: true);

    /// <summary>Here he sees what there is.</summary>
    private static TriggerZone Nearby(TriggerZone goods)
    {
        var nearby = ZoneKinds.Range(5, 5, "Stall range");
        nearby.Transform.LocalPosition = goods.Transform.LocalPosition;
        return nearby;
    }

    /// <summary>Beside the place for goods: what is wanted, while the counter is empty.</summary>
    private static ZindleAnimator AddCall(Site site, TriggerZone goods)
    {
        var empty = Motions.Beckoning();
        var board = WorldSigns.Board(0).With(new Image(Tags.GoodsBox) { CatchesPointer = false }
            .Sized(Tags.Width, Tags.Height + 20).At(Side.Bottom)
            .And(new Row { Spacing = 2, Alignment = Side.Center }, empty, new WantedGoods()));
        board.Transform.LocalPosition = goods.Transform.LocalPosition + Beside;
        site.Parts.Add(board.Object);
        return empty;
    }

    private static SceneObject[] Row(string name, int count, Func<int, Vector3> place) =>
    [
        .. Enumerable.Range(0, count).Select(i => new SceneObject(name) { Transform = { LocalPosition = place(i) } }),
    ];

    /// <summary>
    /// Of the two counters of the hall. Many kinds share them, so nothing lies on top of something else.
    /// </summary>
    private static StockFormation Tops()
    {
        var shelf = new StockFormation { Scale = new Vector3(GoodsSize) };
        var board = new SceneObject("Counters") { Components = { shelf } };
        for (var i = 0; i < 20; i++)
        {
            var x = 0.36f + i / 2 % 5 * 0.39f;
            board.Children.Add(Place(i < 10 ? x - 2.28f : x, 0.97f, -2.3f + i % 2 * 0.42f));
        }

        return shelf;
    }

    /// <summary>On the counter: four places, and some on top of them.</summary>
    private static StockFormation Shelf(float x)
    {
        var shelf = new StockFormation { Scale = new Vector3(GoodsSize) };
        var board = new SceneObject("Shelf") { Components = { shelf } };
        for (var i = 0; i < 7; i++)
            board.Children.Add(Place(x + (i % 2 - 0.5f) * 0.37f, 0.97f + i / 4 * 0.22f, -0.8f + i / 2 % 2 * 0.4f));
        return shelf;
    }

    private static SceneObject Place(float x, float y, float z) =>
        new("Place") { Transform = { LocalPosition = new Vector3(x, y, z) } };

    /// <summary>What lies there, and above it what the hero brings too early.</summary>
    private static UiBuildingMarketCapacityView Stocks()
    {
        var view = new UiBuildingMarketCapacityView
        {
            CollectionCurrencyView = new UiCollection<UiCurrencyView> { CollectionTemplate = Stock },
            CollectionNeedUpgradeCurrencyView = new UiCollection<UiCurrencyView> { CollectionTemplate = TooEarly },
        };
        return view.Sized(Tags.Width, 400).At(Side.Bottom).With(
            new Column { Spacing = 10, Alignment = Side.Center }.Fitting().At(Side.Bottom).With(
                Tags.Strip().And(view.CollectionNeedUpgradeCurrencyView),
                Tags.Strip().And(view.CollectionCurrencyView)));
    }
}
