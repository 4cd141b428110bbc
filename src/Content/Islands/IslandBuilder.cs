using Content.Buildings;
using Content.Effects;
using Content.Levels;
using Content.Models;
using Content.Models.Raiders;
using Content.Moments;
using Content.Outposts;
using Content.Sounds;
using Content.Units;
using Game.Battle;
using Game.Buildings;
using Game.Harvest;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Content.Islands;

/// <summary>
/// Adds the camps, buildings and obstacles of the raiders to an island. <see cref="IslandFinds"/> adds what the hero can find
/// there.
/// </summary>
public sealed class IslandBuilder : LevelBuilder
{
    /// <summary>Coins from a destroyed building, as a fraction of the island's reward for three stars.</summary>
    private const float LootFraction = 0.05f;

    /// <summary>Amount of wood or stone that a destroyed barrier drops.</summary>
    private const int BarrierDrop = 10;

    /// <summary>Distance between the units of a camp, in world units.</summary>
    private const float UnitSpacing = 1.45f;

    private static readonly Dictionary<char, string> UnitsByLetter = new()
    {
        ['R'] = "EnemyRaider",
        ['H'] = "EnemyHunter",
        ['B'] = "EnemyBrute",
        ['C'] = "EnemyCaptain",
        ['K'] = "EnemyKing",
        ['D'] = "EnemyDuellist",
    };

    private readonly EnemyBuildings _buildings;
    private readonly List<Vector3> _gulls = [];
    private (Vector2[] Path, float HalfWidth)? _freePath;
    private SceneObject? _firstTarget;

    internal IslandBuilder(Scene scene, Island island, IslandsScheme row)
        : base(scene, island.Land)
    {
        TableRow = row;
        Island = island;
        _buildings = new EnemyBuildings(this, island.Scene);
    }

    internal Island Island { get; }

    /// <summary>Row of the table of islands, with the rewards and the strength of the raiders.</summary>
    internal IslandsScheme TableRow { get; }

    /// <summary>The barracks in which the hero can train soldiers, if there are any.</summary>
    internal BuildingView? TrainingCamp { get; set; }

    internal override FollowCameraSettings Lens => FollowCameraSettings.InBattle;

    public override Color Foam => Island.CurrentWeather.Foam;

    /// <summary>
    /// Object at which the ballista aims first: the first obstacle on the path, or a raider if it can't damage that.
    /// </summary>
    public SceneObject FirstBallistaTarget => _firstTarget ??= Put(new SceneObject("First aim"), Muster + new Vector2(0, 8));

    /// <summary>Moves the first aim to the nearest raider, unless it is an obstacle that can be destroyed.</summary>
    internal void AimAtRaiders()
    {
        if (FirstBallistaTarget.Get<OcBuildingTarget>() is not null)
            return;

        FirstBallistaTarget.Transform.Position = Scene.Roots.SelectMany(static root => root.GetAllInChildren<CharacterView>())
            .Where(static unit => unit.IsEnemy).Select(static unit => unit.Transform.Position)
            .MinBy(position => Vector3.Distance(position, FirstBallistaTarget.Transform.Position));
    }

    /// <summary>Whether the player returns to the island in another season.</summary>
    public bool IsSecondVisit => Island.Season is not null;

    /// <summary>
    /// Whether it is one of the later islands, which are harder. This includes all second visits, whose numbers start at 21.
    /// </summary>
    private bool IsLaterIsland => Island.Number > 10;

    /// <summary>Keeps a path free of plants, for paths that only exist in one season.</summary>
    public void KeepFree(float halfWidth, params Vector2[] path) => _freePath = (path, halfWidth);

    /// <summary>Position at which the hero starts the battle.</summary>
    public Vector2 Muster => Island.Muster;

    public override bool IsKeptFree(Vector2 position) =>
        _freePath is { } freePath && Polyline.Distance(freePath.Path, position) < freePath.HalfWidth;

    public override Mesh InSeason(Mesh mesh) => Island.Season?.Dress(mesh) ?? mesh;

    /// <summary>Adds a group of raiders. When one of them is attacked, all of them fight back.</summary>
    /// <param name="units">
    /// One letter for each unit: R for raider, H hunter, B brute, C captain, K king, D duellist. The first is in the centre.
    /// </param>
    /// <param name="onSecondVisit">The units on the second visit, if they are different.</param>
    public Squad AddCamp(float x, float z, string units, string? onSecondVisit = null)
    {
        var middle = new Vector2(x, z);
        var letters = IsSecondVisit ? onSecondVisit ?? units : units;
        var members = letters.Select((letter, number) => (UnitsByLetter[letter], PositionOf(number)));
        var band = RaiderBand.Create(Assets, Land, $"Band at {x}, {z}", members);
        return Scene.Add(band).Get<Squad>()!;

        // The units form a spiral.
        Vector2 PositionOf(int number)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI + number * 2.4f);
            return middle + new Vector2(sin, cos) * UnitSpacing * MathF.Sqrt(number);
        }
    }

    /// <summary>Adds a hut that drops coins. Burnt poles remain when it has been destroyed.</summary>
    public void AddTent(int kind, float x, float z, float turn, float size = 1) => PutTent(kind, x, z, turn, size);

    /// <summary>
    /// Adds a hut with captured equipment. When it is destroyed, it drops wood, and the training camp, which must already
    /// exist, can train more soldiers.
    /// </summary>
    public void AddArmoury(int kind, float x, float z, float turn, float size = 1)
    {
        var camp = TrainingCamp!;
        var tent = PutTent(kind, x, z, turn, size, Amount("Wood", 2 * BarrierDrop));
        tent.Get<OcBuildingTarget>()!.LevelUpBuildings.Add(camp);

        var signParent = Put(new SceneObject("Captured equipment"), new Vector2(x, z));
        camp.OnLevelUp.Subscribe(_ =>
        {
            var sign = signParent.Add(Outposts.TrainingCamp.MakeUpgradeSign());
            UpgradeSign.Show(sign);
        }).EndWith(signParent);
    }

    /// <summary>
    /// Adds an open gateway with archers. It can't be destroyed, and only blocks the path if a barrier is added in the same
    /// place. All parts are attached to the first one, so that they are hidden together.
    /// </summary>
    public SceneObject AddGate(IReadOnlyList<Mesh> parts, Vector2 position, float turn = 180)
    {
        SceneObject? gate = null;
        foreach (var part in parts)
        {
            var piece = Put(part, position.X, position.Y, turn);
            if (gate is null)
                gate = piece;
            else
                piece.SetParent(gate, keepWorldPlace: true);
        }

        Battlements.ManGate(gate!, parts);
        _buildings.HasGatehouse = true;
        return gate!;
    }

    /// <summary>Adds a tower with an archer, who falls with it.</summary>
    /// <param name="top">Height of the archer, for a tower of normal size.</param>
    public void AddTower(Mesh model, float x, float z, float turn, float top, float size = 1, Mesh? ruin = null)
    {
        var archer = Assets.Get<Template<CharacterView>>(UnitTemplates.Folder + "EnemyTowerArcher").Build();
        Put(archer.Object, new Vector2(x, z), 180);
        archer.Transform.LocalPosition += new Vector3(0, top * size, 0);
        var appearance = new BuildingAppearance(model, turn, size) { Ruin = ruin ?? Remains.Timber, Floor = top * size };
        _buildings.AddTarget("tower", appearance, x, z, Health(220), Loot(), archer);
    }

    /// <summary>Adds a stone tower. Its archer can't be attacked, only the tower itself.</summary>
    public void AddStoneTower(Mesh model, float x, float z, float turn, float top) =>
        _buildings.AddStoneTower(new BuildingAppearance(model, turn, 1) { Ruin = Remains.Stones }, x, z, Health(250),
            Loot(), top, TableRow.EnemyAttackMultiplier);

    /// <summary>Adds the tower of the commander. When it is destroyed, all raiders die.</summary>
    public void AddCommanderTower(Mesh model, float x, float z, float turn)
    {
        var appearance = new BuildingAppearance(model, turn, 1) { Ruin = Remains.Stones };
        var seat = _buildings.AddTarget("seat", appearance, x, z, Health(900), Loot(), role: new OcCastleMainLevel
        {
            SoundVictory = SoundFx.Get("Horn"),
            VictoryFx = MomentEffects.Celebration.Build().Object,
        });

        // The commander had a key, which the hero gets.
        seat.Object.Add(new OcGiveItemOnDestroy
        {
            Component = new()
            {
                Values = new() { NotificationType = ENotificationType.Indicator, Currencies = [Amount("KeySilver", 1)] },
            },
        });
    }

    /// <summary>Adds a building that brings back fallen raiders of a squad until it is destroyed.</summary>
    /// <param name="exit">Where they appear, relative to the building. By default on its south side.</param>
    public SceneObject AddInfirmary(Mesh model, float x, float z, float turn, Squad squad, float size = 1, Vector2? exit = null)
    {
        var appearance = new BuildingAppearance(model, turn, size) { Ruin = Remains.Tent };
        return _buildings.AddInfirmary(appearance, x, z, Health(300), Loot(), squad, exit ?? new(0, -2.4f)).Object;
    }

    /// <summary>Adds an obstacle that blocks the path until it is destroyed. It drops wood or stone.</summary>
    /// <param name="others">Buildings that are destroyed with it.</param>
    internal BarrierTarget AddBarrier(Mesh model, float x, float z, float turn, float health, float size = 1,
        Mesh? ruin = null, params OcBuildingTarget[] others)
    {
        var appearance = new BuildingAppearance(model, turn, size) { Ruin = ruin ?? Remains.Timber };
        var barrier = PutBarrier(appearance, x, z, health, isIndestructible: false, others);
        _firstTarget ??= barrier.Object;
        return barrier;
    }

    /// <summary>Adds a hedge or a similar obstacle across the path. On later islands, archers defend it.</summary>
    /// <param name="others">Buildings that are destroyed with it.</param>
    public void AddHedge(Mesh model, float x, float z, float turn, Mesh? ruin = null, params OcBuildingTarget[] others)
    {
        // An obstacle that archers defend has less health.
        var health = IsLaterIsland ? 70 : 180;
        var hedge = AddBarrier(model, x, z, turn, health, ruin: ruin, others: others);
        if (IsLaterIsland)
            Guard(hedge);
    }

    /// <summary>Lets archers behind an obstacle shoot at nearby units.</summary>
    internal void Guard(BarrierTarget barrier) =>
        _buildings.Guard(barrier, TableRow.EnemyAttackMultiplier, Island.SafePositions);

    /// <summary>Adds an indestructible gate, and the winch behind it that opens it.</summary>
    /// <param name="others">Buildings that are destroyed with it.</param>
    internal BarrierTarget AddIndestructibleGate(Mesh model, Vector2 position, Vector2 winch, float size = 1,
        params OcBuildingTarget[] others) =>
        AddIndestructibleGate(new BuildingAppearance(model, 180, size) { Ruin = Remains.Stones }, position, winch, others);

    /// <inheritdoc cref="AddIndestructibleGate(Mesh, Vector2, Vector2, float, OcBuildingTarget[])"/>
    internal BarrierTarget AddIndestructibleGate(BuildingAppearance appearance, Vector2 position, Vector2 winch,
        params OcBuildingTarget[] others)
    {
        // The ballista can't damage the gate, so it aims at the raiders behind it.
        _firstTarget ??= Put(new SceneObject("Behind the gate"), position + new Vector2(0, 4.6f));
        var gate = PutBarrier(appearance, position.X, position.Y, health: 1000, isIndestructible: true, others);
        Guard(gate);
        foreach (var barrier in others.OfType<BarrierTarget>())
            Guard(barrier);

        var winchObject = Put(GateWinch.Build(InSeason(Palisades.Winch), gate), winch);
        Planting.LayZones(winchObject, Land);
        return gate;
    }

    private BarrierTarget PutBarrier(BuildingAppearance appearance, float x, float z, float health, bool isIndestructible,
        params OcBuildingTarget[] others)
    {
        var material = appearance.Ruin == Remains.Stones ? "Stone" : "Wood";
        var drop = new OcDropCurrencyOnDestroy
        {
            Component = new()
            {
                Values = new()
                {
                    Currencies = [Amount(material, BarrierDrop)],
                    MaxInDrop = 5,
                    SpawnOffset = Vector3.UnitY,
                    RandomRadius = 1,
                },
            },
        };
        return _buildings.AddBarrier(appearance, x, z, Health(health), drop, isIndestructible, others);
    }

    /// <summary>
    /// Adds a weak barricade, usually across a side path. To have it destroyed together with a gate or wall, pass it to the
    /// method that adds this.
    /// </summary>
    internal BarrierTarget AddBlockade(float x, float z, float turn, float size = 1) =>
        PutBarrier(new BuildingAppearance(Models.Raiders.Barriers.Barricade, turn, size) { Ruin = Remains.Timber }, x, z,
            health: 40, isIndestructible: false);

    /// <summary>Adds a barricade in front of the last group of raiders.</summary>
    /// <param name="isGuarded">Whether archers defend it, as on all islands except for the first visit to the first one.</param>
    internal BarrierTarget AddLastBarricade(float x, float z, float turn = 180, float size = 1, bool isGuarded = true)
    {
        var barricade = AddBlockade(x, z, turn, size);
        if (isGuarded)
            Guard(barricade);

        return barricade;
    }

    /// <summary>
    /// Adds an invisible parapet that blocks the line of sight between a terrace and the ground below. Units have to come up
    /// the stairs, which open when their barricade has been destroyed.
    /// </summary>
    internal void AddParapet(Hill terrace, BarrierTarget barricade)
    {
        const int Sides = 24;
        const float ParapetHeight = 1.3f;
        for (var i = 0; i < Sides; i++)
        {
            var angle = i * MathF.Tau / Sides;
            var (x, z) = MathF.SinCos(angle);
            var position = new Vector2(terrace.X, terrace.Z) + new Vector2(x, z) * (terrace.Top - 0.3f);
            var size = new Vector3(terrace.Top * MathF.Tau / Sides + 0.2f, 2 * ParapetHeight, 0.2f);
            var side = new SceneObject("Parapet") { Components = { new BoxCollider { Size = size } } };
            Put(side, position, angle * 180 / MathF.PI);

            // The side at the stairs disappears with their barricade.
            if (terrace.IsOnRamp(position, 0.5f))
                side.SetParent(barricade.Object, keepWorldPlace: true);
        }
    }

    /// <summary>Adds the keep, which the hero captures when all its guards have fallen.</summary>
    /// <returns>The keep. Objects that belong to it can be attached to it.</returns>
    public SceneObject AddKeep(float x, float z, float size = 0.95f) =>
        _buildings.AddKeep(new BuildingAppearance(Island.KeepModel, 180, size), Island.CurrentWeather, new Vector2(x, z),
            Island.Gate, Island.FirstLook, FirstBallistaTarget, Loot());

    /// <summary>Adds banners. They are small, so that they don't hide fights.</summary>
    public void AddStandards(params (float X, float Z)[] positions)
    {
        foreach (var (x, z) in positions)
            Put(CampGear.Standard, x, z, 180, 0.75f);
    }

    /// <summary>Adds gulls that circle off the coast: position and height.</summary>
    public void AddGulls(params (float X, float Z, float Up)[] positions) =>
        _gulls.AddRange(positions.Select(static position => new Vector3(position.X, position.Up, position.Z)));

    /// <summary>Creates the gulls. This has to come last, since they avoid all other objects.</summary>
    internal void CreateGulls() => _gulls.ForEach(position => Levels.Gulls.AddOffCoast(this, position));

    /// <summary>Adds islets in the distance, which are different for each island.</summary>
    public override void AddHorizon()
    {
        Mesh[] models = [Islets.Keep, Islets.Rocks, Islets.Pines, Islets.Rocks, Islets.Pines];
        var seed = Island.Number;
        for (var i = 0; i < 5; i++)
        {
            // The islets are around the north, which the camera faces.
            var angle = (-0.68f + 0.34f * i + 0.24f * (SeededRandom.At(seed, i, 1, 6) - 0.5f)) * 1.1f;
            var (sin, cos) = MathF.SinCos(angle);

            // Neighbouring islands begin with different models and have them in a different order.
            var model = models[(i * (1 + seed % 2) + seed) % models.Length];
            var distance = 80 + 50 * SeededRandom.At(seed, i, 2, 6);
            var rotation = 360 * SeededRandom.At(seed, i, 3, 6);
            var islet = Planting.CreateObject(InSeason(model), new Vector3(sin, 0, cos) * distance, rotation);
            islet.Transform.LocalScale = new Vector3(0.5f + 0.25f * SeededRandom.At(seed, i, 4, 6));
            Scene.Add(islet);
        }
    }

    /// <param name="goods">Reward in addition to the coins.</param>
    private BuildingView PutTent(int kind, float x, float z, float turn, float size, params CurrencyAmount[] goods) =>
        _buildings.AddTarget("tent", new BuildingAppearance(CampGear.Tent(kind), turn, size) { Ruin = Remains.Tent }, x, z,
            Health(150), [.. Loot(), .. goods]);

    private float Health(float baseHealth) => baseHealth * Math.Max(1, TableRow.EnemyHPMultiplier);

    private IReadOnlyList<CurrencyAmount> Loot() =>
        [Amount(GameData.REGULAR_COINS, Math.Max(2, (int)(TableRow.Rewards[0].Stars3 * LootFraction)))];

    internal CurrencyAmount Amount(string currency, int amount) =>
        new(Assets.Get<CurrencyData>($"Game/Currency/{currency}"), amount);
}
