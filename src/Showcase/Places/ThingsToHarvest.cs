/*
 * Shows one object for each name in Harvestables and lets the steps act on all of them together.
 * Build prepares the services, then creates, places, injects and initialises each object and
 * stores it in _harvestables, which the steps go through. Strike works through damage and
 * SetFishingProgress through a process that only some objects have. The game's services are mostly
 * fakes, as there is no player here.
 */
using Content.Places;
using Game.Effects;
using Game.Goods;
using Game.Harvest;
using Game.Units;
using Game.World;
using R3;
using Showcase.Screens;
using Support;

namespace Showcase.Places;

/// <summary>
/// Everything that can be harvested: trees, rocks, sheep and fish. They are harvested in stages and grow again.
/// </summary>
public sealed class ThingsToHarvest : Exhibit
{
    private readonly List<InteractiveObject> _harvestables = [];

    public override string Group => "Places";

    public override void Build(Scene scene)
    {
        var container = CreateServices(scene);
        var kinds = new Harvestables(scene.Stage.Loop.Module<Engine.Storage.Assets>());
        var names = Harvestables.Names.ToArray();
        for (var i = 0; i < names.Length; i++)
        {
            var harvestable = kinds.Make(names[i]);
            // Rows of six, centred on x = 0: i = 7 falls into column 1 of row 1, at x = -4.2 and z
            // = -2.5.
            var column = i % 6;
            var row = i / 6;
            // Matches the 4 of the step "Grow again", which does nothing but give the objects time
            // to recover.
            harvestable.RepairTime = 4;
            harvestable.Transform.LocalPosition = new Vector3(column * 2.8f - 7, 0, row * -4 + 1.5f);
            scene.Add(harvestable.Object);
            // Comes before InitLevelView, so that the services are in place when the view is set
            // up.
            container.Inject(harvestable);
            harvestable.InitLevelView();
            _harvestables.Add(harvestable);
        }

        Showroom.Furnish(scene, 11, 0.8f, pitch: 35);
    }

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Strike", () => Strike(0.3f), 0.6f),
        new("Strike again", () => Strike(0.3f), 0.6f),
        new("The rest", () => Strike(1)),
        new("Grow again", static () => { }, 4),
        new("Wait for a fish", () => SetFishingProgress(0.7f)),
        new("Pull it out", () => SetFishingProgress(1)),
        new("Point out", () => _harvestables.ForEach(static harvestable => harvestable.ShowBacklight(true))),
        new("Enough", () => _harvestables.ForEach(static harvestable => harvestable.ShowBacklight(false))),
    ];

    /// <summary>
    /// The fraction refers to the health that is left, not to the full health. From 100, two
    /// strikes of 0.3 deal 30 and then 21, and a strike of 1 deals all that remains.
    /// </summary>
    private void Strike(float fraction)
    {
        foreach (var harvestable in _harvestables)
            harvestable.ApplyDamage(harvestable.Health * fraction, character: null, isBaseTarget: true);
    }

    private void SetFishingProgress(float fraction)
    {
        // OfType drops nulls as well as other types, so objects without such a process are passed
        // over.
        foreach (var process in _harvestables.Select(static harvestable => harvestable.InteractiveObjectExtendProcess)
            .OfType<InteractiveObjectExtendProcess>())
        {
            process.StartProcess();
            process.SetProgress(fraction);
        }
    }

    private static Container CreateServices(Scene scene)
    {
        // The fallback makes a fake for any service that isn't bound. The bindings below cover
        // those that need real behaviour or a particular answer.
        var container = new Container(scene) { Fallback = Fake.For };
        container.Bind(Samples.GameData);
        // The distance check answers true, as no hero stands near the objects.
        container.Bind(Fake.For<ICharactersController>(
            (nameof(ICharactersController.CheckPlayerMainDistancePosition), true)));
        container.Bind(Fake.For<IPlayerService>((nameof(IPlayerService.Player),
            Fake.For<IPlayer>((nameof(IPlayer.Level), new ReactiveProperty<int>(1))))));
        // Loot needs usable positions: the ground is at height 0, and the place beside the hero is
        // simply the position that was asked about.
        container.Bind(Fake.For<ILootWorld>(
            (nameof(ILootWorld.GetGroundPosition), static (Vector3 point) => point with { Y = 0 }),
            (nameof(ILootWorld.GetPositionBesideHero), static (Vector3 position) => position),
            (nameof(ILootWorld.CameraRotation), Quaternion.Identity)));
        container.Bind<LootAnimationFactory>();
        container.Bind<PoolController>();
        container.Bind<CurrencyFlights>();
        return container;
    }
}
