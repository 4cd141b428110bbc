using Content.Definitions;
using Content.Effects;
using Content.Moments;
using Content.Screens;
using Game.Behaviour;
using Game.Effects;
using Game.Goods;
using Game.Harvest;
using Game.Trade;
using Game.Ui;
using Game.Units;
using Game.Workshops;

namespace Content.Units;

/// <summary>Creates the templates of all units, with their body, equipment and behaviour.</summary>
internal sealed class UnitTemplates(Assets assets)
{
    public const string Folder = "Prefabs/Characters/";

    /// <summary>
    /// Radius of a body with everything that it carries, in world units. It isn't animated when this area is outside the
    /// view.
    /// </summary>
    private const float ViewRadius = 3;

    /// <summary>Maximum distance between the numbers that appear above a unit and its head, in world units.</summary>
    private const float NumberScatter = 0.25f;

    /// <summary>Radius of people who don't fight, including their hat, in world units.</summary>
    private const float CitizenRadius = 0.47f;

    /// <summary>Height of the signs above workers, in world units.</summary>
    private const float SignHeight = 2.6f;

    /// <summary>Radius of an average fighter in world units. It is large enough to tell units apart in a crowd.</summary>
    private const float FighterRadius = 0.62f;

    /// <summary>
    /// Radius of an average raider, in world units. It is larger than that of soldiers, since raiders crowd around the hero.
    /// Soldiers with this radius would take too long to reach an enemy.
    /// </summary>
    private const float RaiderRadius = 0.74f;

    /// <summary>Maximum angle by which the body of a worker turns away from a tree or rock, in degrees.</summary>
    private const float WorkerAngle = 78;

    private readonly BodyBehaviour _bodyBehaviour = new();

    public void AddToAssets()
    {
        foreach (var (name, figure) in Figures.Heroes)
            Add(name, () => CreateHero(figure));

        AddWorkers();
        AddFighters();
        AddTraders();
    }

    private void AddWorkers()
    {
        Add("BotPorter", () => CreateWorker(Figures.Porter, "BotPorter", WorkerGraphs.Porter(),
            static (missing, full) => new CcResourceTransporter { UiStockErrorView = missing, UiStorageErrorView = full }));
        Add("BotWoodcutter", () => CreateHarvester(Figures.Woodcutter, "BotWoodcutter"));
        Add("BotQuarrier", () => CreateHarvester(Figures.Quarrier, "BotQuarrier"));
        Add("BotShepherd", () => CreateHarvester(Figures.Shepherd, "BotShepherd"));

        // Shoals of fish can't be reached on foot.
        Add("BotFisher", () => CreateHarvester(Figures.Angler, "BotFisher", isReachable: false));
    }

    private void AddFighters()
    {
        foreach (var troop in Troop.All)
        {
            foreach (var kind in troop.Kinds)
                Add(kind, troop.Figure, UnitRole.Soldier, UnitGraphs.Soldier);
        }

        Add("EnemyRaider", Figures.Raider, UnitRole.Raider, UnitGraphs.Raider);
        Add("EnemyHunter", Figures.Hunter, UnitRole.Raider, UnitGraphs.Raider);
        Add("EnemyBrute", Figures.Brute, UnitRole.Raider, UnitGraphs.Raider);
        Add("EnemyDuellist", CreateDuellist);
        Add("EnemyCaptain", () => CreateChief(Figures.Captain, "EnemyCaptain"));
        Add("EnemyKing", () => CreateChief(Figures.King, "EnemyKing"));
        Add("EnemyTowerArcher", Figures.Hunter, UnitRole.TowerGuard, UnitGraphs.Sentry);
    }

    private void AddTraders()
    {
        AddInTurn("BotBuyer", Townsfolk.Buyers, (figure, number) =>
        {
            var unit = CreateUnit(figure, "BotBuyer", UnitRole.Citizen, UnitGraphs.Buyer());
            unit.GetInChildren<Posture>()!.Object.Components.Add(new LooksAbout(number));
            unit.Components.Add(new CcTrader());
            return unit;
        });

        Add("BotSeller", () =>
        {
            var unit = CreateUnit(Figures.Seller, "BotSeller", UnitRole.Citizen, UnitGraphs.Seller());
            unit.Tag = CcSeller.Tag;
            unit.Components.Add(new CcSeller());
            return unit;
        });

        AddInTurn("BotMarketBuyer", Townsfolk.Merchants, (figure, number) =>
        {
            var unit = CreateUnit(figure, "BotMarketBuyer", UnitRole.Citizen, UnitGraphs.MarketBuyer(), hasPannier: true);
            unit.GetInChildren<Posture>()!.Object.Components.Add(new LooksAbout(number));
            var board = WorldSigns.BoardOver(2.9f);
            var tradeView = WorldSigns.Purchase.Build(board.Object);
            tradeView.SetCanvas(board);
            unit.Components.Add(new CcCounterTrader { UiMarketTradeView = tradeView });
            unit.Children.Add(board.Object);
            return unit;
        });
    }

    private void Add(string name, Func<SceneObject> build) =>
        assets.Add(Folder + name, new Template<CharacterView>(name, build));

    /// <summary>Adds a template that uses the figures in turn.</summary>
    private void AddInTurn(string name, IReadOnlyList<Figure> figures, Func<Figure, int, SceneObject> build)
    {
        var count = 0;
        Add(name, () =>
        {
            var number = count;
            count++;
            return build(figures[number % figures.Count], number);
        });
    }

    private void Add(string name, Figure figure, UnitRole role, Func<BehaviourGraph> graph) =>
        Add(name, () => CreateUnit(figure, name, role, graph()));

    private SceneObject CreateChief(Figure figure, string kind)
    {
        var unit = CreateUnit(figure, kind, UnitRole.Raider, UnitGraphs.Raider());
        unit.Components.Add(new BlowWarning(unit.GetInChildren<StateAnimator>()!, UnitList.Crush.SplashRange));
        return unit;
    }

    /// <summary>
    /// A raider who challenges the hero. He is larger than others and stands on glowing ground, so that he can be recognised
    /// from afar.
    /// </summary>
    private SceneObject CreateDuellist()
    {
        var unit = CreateUnit(Figures.Brute, "EnemyDuellist", UnitRole.Raider, UnitGraphs.Raider());
        unit.Transform.LocalScale *= 1.18f;
        unit.Get<CharacterView>()!.Body!.Object.Add(new SceneObject("Challenge")
        {
            Transform = { LocalPosition = new Vector3(0, 0.12f, 0) },
            Components =
            {
                new Halo(1.5f, 1.5f, Color.Hex("#FF3A2A").WithAlpha(0.55f)) { LiesFlat = true, Flicker = 0.3f, Shine = 0.6f },
            },
        });
        return unit;
    }

    /// <param name="isReachable">Whether the worker can walk up to the resources.</param>
    private SceneObject CreateHarvester(Figure figure, string kind, bool isReachable = true)
    {
        var unit = CreateWorker(figure, kind, WorkerGraphs.Harvester(), (missing, full) => new CcResourceHarvest
        {
            UiStockErrorView = missing,
            UiStorageErrorView = full,
            DisableCheckNavmeshForResources = !isReachable,
            ShouldDropInConverter = true,
        });
        var body = unit.GetInChildren<StateAnimator>()!.Object;
        body.Components.Add(new FightPosture(WorkerAngle));
        body.Components.Add(new ToolHandSwitch());
        return unit;
    }

    /// <summary>Creates a worker with signs that show why he is idle.</summary>
    private SceneObject CreateWorker(Figure figure, string kind, BehaviourGraph graph,
        Func<UiStockErrorView, UiStorageErrorView, CcCarrierBase> createCarrier)
    {
        var unit = CreateUnit(figure, kind, UnitRole.Citizen, graph);
        unit.Components.Add(createCarrier(AddSign(WorldSigns.MissingGoods), AddSign(WorldSigns.StorageFull)));
        return unit;

        T AddSign<T>(Template<T> template) where T : UiViewCanvasParent
        {
            var board = WorldSigns.BoardOver(SignHeight);
            var sign = template.Build(board.Object);
            sign.SetCanvas(board);
            unit.Children.Add(board.Object);
            return sign;
        }
    }

    /// <summary>Creates a hero. All have the same unit data, and only differ in their clothes.</summary>
    private SceneObject CreateHero(Figure figure)
    {
        var unit = CreateUnit(figure, "Hero", UnitRole.Hero, UnitGraphs.Hero(), hasPannier: true);
        unit.Tag = CharactersHelper.MainPlayerTag;
        unit.Components.Add(new Wardrobe(figure, unit.GetInChildren<StateAnimator>()!.Object));

        var hand = Figure.PartOf(unit, Figure.Hand).Transform;
        unit.Components.Add(new CcWeaponSelector
        {
            WeaponSelectorData =
            [
                .. WeaponList.Owned.Select(owned => new WeaponSelectorData
                {
                    WeaponData = assets.Get<WeaponData>("Game/Weapons/" + owned.Name),
                    Root = hand,
                    IsDefaultWeapon = owned.Name == "Sword",
                }),
            ],
        });
        return unit;
    }

    private SceneObject CreateUnit(Figure figure, string kind, UnitRole role, BehaviourGraph graph, bool hasPannier = false)
    {
        var body = figure.Build();
        body.Get<StateAnimator>()!.ViewRadius = ViewRadius;
        _bodyBehaviour.AddTo(body, figure, role);
        var load = CarriedLoad.AddTo(body, hasPannier, isHero: role == UnitRole.Hero);

        // Numbers appear above the head. At the feet, they would overlap the unit and the number of a pile below it.
        var crown = new SceneObject("Crown") { Transform = { LocalPosition = new Vector3(0, 1.1f, 0) } };
        var head = Figure.PartOf(body, Figure.Head);
        head.Children.Add(crown);

        var shadow = SoftShadow.Of(1.1f, 1.1f);
        return new SceneObject
        {
            Layer = LayerOf(role),
            Components =
            {
                new CharacterView
                {
                    CharacterData = assets.Get<CharacterData>("Game/Characters/" + kind),
                    IsStationary = role == UnitRole.TowerGuard,
                    Body = body.Find(Figure.Lean)!.Transform,
                    Head = head.Transform,
                    Shadow = shadow,
                    StackRootObject = load.Transform,
                    IndicatorSpawnPoint = crown.Transform,
                    IndicatorRandomOffsetRadius = NumberScatter,
                    BulletSpawnPointObject = Figure.PartOf(body, Figure.OtherHand).Transform,
                    BuffRoot = body.Transform,
                    FeedbackAttack = CameraShakes.Attack,
                    FeedbackDamage = CameraShakes.Hurt,
                    FeedbackDeath = CameraShakes.Death,
                },
                new BehaviourRunner(graph),
                // Disabled until the unit stands on the navigation mesh.
                new NavigationAgent { Enabled = false, Radius = RadiusOf(role, figure) },
                new CapsuleCollider { Center = Vector3.UnitY },
                new UnitHits(body, figure),
                new VfxContainerView { Root = body.Transform },
            },
            Children = { body, shadow },
        };
    }

    private static float RadiusOf(UnitRole role, Figure figure) => role switch
    {
        UnitRole.Citizen => CitizenRadius,
        UnitRole.Raider => RaiderRadius * figure.Size,
        _ => FighterRadius * figure.Size,
    };

    private static Layer LayerOf(UnitRole role) => role switch
    {
        UnitRole.Hero or UnitRole.Soldier => CharactersHelper.PlayerLayer,
        UnitRole.Raider or UnitRole.TowerGuard => CharactersHelper.EnemyLayer,
        _ => Layer.Default,
    };
}
