using Content.Levels;
using Content.Scenes;
using Game.App;
using Game.Buildings;
using Game.Entities;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.Workshops;
using Game.World;

namespace Showcase.Machines;

/// <summary>Base class for buildings of the home level, which work here with the full game logic.</summary>
public abstract class HomeBuildingExhibit : Exhibit
{
    /// <summary>Number of the farthest camera that players can choose, from 1.</summary>
    private const int FarCamera = 3;

    private IReadOnlyDictionary<string, BuildingView> _views = null!;

    public sealed override string Group => "Machines";

    /// <summary>Seconds until all workers are busy.</summary>
    public override float PictureAfter => 9;

    /// <summary>Position of the hero. It is outside all zones, unless the sign of one is to be shown.</summary>
    protected virtual Vector2 HeroPosition => new(0, -12);

    /// <summary>Whether the camera is farther away, to show several buildings.</summary>
    protected virtual bool IsWide => false;

    protected Keeper Owner { get; private set; } = null!;

    /// <summary>The buildings with their positions and levels.</summary>
    protected abstract IEnumerable<(string Id, Vector2 Position, int Level)> Buildings { get; }

    public sealed override void Build(Scene scene)
    {
        if (!scene.Stage.Catalog.Contains(PrefsKeys.GameLogicSceneName))
            GameScenes.Prepare(scene.Stage.Loop);
        var assets = scene.Stage.Loop.Module<Assets>();
        var settings = assets.Get<GameData>(GameData.AssetPath);
        settings.missionsEnable = false;
        settings.uiHintArrowEnable = false;

        _views = Content.Buildings.UnplacedBuildings.Build(assets);
        var levels = Buildings.ToDictionary(static building => building.Id, static building => building.Level);
        Owner = new Keeper(assets, levels, () =>
        {
            if (IsWide)
                Owner.Services.Get<ITargetCameraController>().SetCameraPreset(FarCamera);
            Begin();
        });
        var keeper = new SceneObject("Keeper") { Components = { Owner } };
        var objects = Buildings.Select(building => (_views[building.Id].Object, building.Position))
            .Append((keeper, Vector2.Zero));
        TestIsland.BuildAtPeace(scene, HeroPosition, objects);
    }

    protected T GetRole<T>(string id) where T : ObjectComponent => _views[id].Object.Get<T>()!;

    /// <summary>Called when the level has started, to supply the buildings with goods.</summary>
    protected virtual void Begin()
    {
    }

    /// <summary>Returns a step that upgrades all buildings.</summary>
    protected ExhibitStep LevelUpStep(float seconds = 3) => new("Rise", () =>
    {
        foreach (var (id, _, _) in Buildings)
            _views[id].LevelUp();
    }, seconds);

    /// <summary>Sets up the saved game of a player who has played for a while and has built all this.</summary>
    protected sealed class Keeper(Assets assets, IReadOnlyDictionary<string, int> levels, Action begin)
        : InjectedSceneComponent
    {
        private const int PlayerLevel = 7;
        private const int Experience = 780;

        public Container Services { get; private set; } = null!;

        public void Construct(Container services)
        {
            Services = services;
            var savedGame = services.Get<IGameDataController>().CurrentGameData;
            savedGame.PlayerLevel = PlayerLevel;
            savedGame.Currencies["Xp"] = Experience;
            foreach (var (id, level) in levels)
                savedGame.LevelVo.BuildingVo[id] = new BuildingVo { Level = level };
        }

        public void Earn(string currency, int amount) =>
            Services.Get<ICurrencyController>().AddCurrency(Amount(currency, amount));

        public void PileUp(OcCollectionZone pile, string currency, int amount) =>
            Services.Get<ICollectionZoneAddedReactiveSystem>()
                .SetCollectionStockZoneData(pile.Entity, [Amount(currency, amount)]);

        private CurrencyAmount Amount(string currency, int amount) =>
            new(assets.Get<CurrencyData>("Game/Currency/" + currency), amount);

        protected override void OnStart() => Loop.Timers.After(1, begin);
    }
}
