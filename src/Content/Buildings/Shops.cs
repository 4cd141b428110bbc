using System.Numerics;
using Content.Moments;
using Content.Places;
using Content.Screens;
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Storage;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Models.Character;
using Game.Models.Formation;
using Game.ObjectComponents.Buildings;
using Game.UiViews;
using Libs.OpenUI;

namespace Content.Buildings;

/// <summary>Stalls, and the houses of those who buy there.</summary>
internal sealed class Shops(Assets assets)
{
    private const int Queues = 2;
    private const int LongestQueue = 6;

    private static readonly Template<UiCurrencyView> Stock = new("Stock", () => Pieces.Amount(90).Object);

    private readonly List<OcTradeTent> _stalls = [];

    public IReadOnlyList<OcTradeTent> Stalls => _stalls;

    /// <summary>Customers come from the south, the hero brings his goods to the side and finds the money at the other.</summary>
    public Site Stall(string id)
    {
        var site = new Site(id) { Door = new Vector3(-3.6f, 0, -3.2f) };
        var goods = ZoneKinds.Of(Signs.Bag, Tone.Neutral, "Goods zone");
        goods.Transform.LocalPosition = new Vector3(-3.6f, 0, 0.2f);
        var nearby = ZoneKinds.Range(11, 10, "Stall range");
        var point = new SceneObject("Drop point") { Transform = { LocalPosition = new Vector3(0, 1, -0.7f) } };
        var shelves = new[] { Shelf(-0.6f), Shelf(0.6f), Shelf(0) };
        var stocks = Stocks();
        var board = WorldSigns.Board(4.2f).With(stocks.Hidden());
        site.Parts.AddRange([goods.Object, nearby.Object, point, board.Object, .. shelves.Select(static shelf => shelf.Object)]);
        // Over an empty counter, higher than the stocks.
        var empty = Motions.Beckoning();
        var call = WorldSigns.Board(5.4f).With(new Image(Panels.ShadeBox) { CatchesPointer = false }.Sized(170, 170)
            .At(Side.Bottom).With(Labels.Sign(Signs.Bag, 110, Tone.Reward.Color)).And(empty));
        site.Parts.Add(call.Object);
        var tent = new OcTradeTent
        {
            ZindleAnimatorIconStand = empty,
            PlayerActivateTriggerZone = nearby,
            CollectTriggerZone = goods,
            CollectDropPoint = point.Transform,
            CollectionZone = Piles.Add(site, new Vector3(3.6f, 0, -3.2f), assets.Get<Picture>(Icons.Folder + "RegularCoins")),
            LevelData = [.. Enumerable.Range(0, Queues).Select(number => Queue(site, number))],
            StockFormations = shelves,
            UiBuildingMarketCapacityView = stocks,
        };
        site.Roles.Add(tent);
        _stalls.Add(tent);
        return site;
    }

    /// <summary>One more customer with each level.</summary>
    public Site House(string id, bool isGiven = false)
    {
        var buyer = assets.Get<Template<CharacterView>>("Prefabs/Characters/BotBuyer");
        var step = new SceneObject("Doorstep") { Transform = { LocalPosition = new Vector3(1.6f, 0, -2.6f) } };
        return new Site(id)
        {
            IsGiven = isGiven,
            Gain = static level => GainSign.Make(Signs.People, level == 1 ? "+2" : "+1"),
            Roles =
            {
                new OcProductionTraderBot
                {
                    ProductionTraderBotLevelData =
                    [
                        .. Enumerable.Range(2, 5).Select(count => new CharacterSpawnLevelData(
                            [.. Enumerable.Repeat(new CharacterSpawnData(buyer, step.Transform), count)])),
                    ],
                    TradeTents = _stalls,
                },
                new OcSetBotPurchaseMultFromBuildingLevel(),
            },
            Parts = { step },
        };
    }

    private static OcTradeTentLevelData Queue(Site site, int number)
    {
        var x = number == 0 ? -0.8f : 0.8f;
        var queue = new CharacterFormation();
        var line = new SceneObject("Queue") { Components = { queue } };
        for (var i = 0; i < LongestQueue; i++)
            line.Children.Add(new SceneObject("Place") { Transform = { LocalPosition = new Vector3(x, 0, -2.4f - i * 1.05f) } });
        var bubble = WorldSigns.Counter.Build();
        bubble.HideStates();
        var board = WorldSigns.Board(0).With(bubble);
        board.Transform.LocalPosition = new Vector3(x, 2.5f, -2.4f);
        site.Parts.AddRange([line, board.Object]);
        return new OcTradeTentLevelData { CharacterFormation = queue, UiMarketTradeView = bubble };
    }

    /// <summary>On the counter.</summary>
    private static StockFormation Shelf(float x)
    {
        var shelf = new StockFormation { Scale = new Vector3(0.7f) };
        var board = new SceneObject("Shelf") { Components = { shelf } };
        for (var i = 0; i < 7; i++)
        {
            board.Children.Add(new SceneObject("Place")
            {
                Transform = { LocalPosition = new Vector3(x + (i % 3 - 1) * 0.3f, 1 + i / 3 * 0.22f, -0.65f) },
            });
        }

        return shelf;
    }

    private static UiBuildingMarketCapacityView Stocks()
    {
        var view = new UiBuildingMarketCapacityView
        {
            CollectionCurrencyView = new UiCollection<UiCurrencyView> { CollectionTemplate = Stock },
            CollectionNeedUpgradeCurrencyView = new UiCollection<UiCurrencyView> { CollectionTemplate = Stock },
        };
        return view.Sized(860, 240).With(
            new Image(Panels.ShadeBox) { CatchesPointer = false }.Sized(820, 150).At(Side.Bottom),
            new Row { Spacing = 30, Alignment = Side.Center }.Sized(800, 150).At(Side.Bottom).And(view.CollectionCurrencyView),
            new Row { Spacing = 20, Alignment = Side.Center }.Sized(800, 90).At(Side.Top).And(view.CollectionNeedUpgradeCurrencyView));
    }
}
