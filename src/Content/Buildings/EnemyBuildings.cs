using Content.Clips;
using Content.Definitions;
using Content.Effects;
using Content.Levels;
using Content.Models.Raiders;
using Content.Moments;
using Content.Places;
using Content.Sounds;
using Content.Theme;
using Content.Units;
using Game.Battle;
using Game.Buildings;
using Game.Entities;
using Game.Tables;
using Game.Units;

namespace Content.Buildings;

/// <summary>Appearance of a building of the raiders.</summary>
/// <param name="Turn">Rotation in degrees. 0 faces north.</param>
internal sealed record BuildingAppearance(Mesh Mesh, float Turn, float Size)
{
    private const float OverHead = 1.9f;

    /// <summary>Model that remains when the building has been destroyed.</summary>
    public Mesh? Ruin { get; init; }

    /// <summary>Height at which a unit stands on it, or null if there is none.</summary>
    public float? Floor { get; init; }

    public bool IsManned => Floor is not null;

    /// <summary>
    /// Height of the health bar: above the head of a unit on the building, otherwise just above the roof. It is limited on
    /// high buildings, since the bar would seem to belong to something behind them.
    /// </summary>
    public float HealthBarOffsetY => Floor + OverHead ?? MathF.Min(4, Mesh.Bounds.Max.Y * Size + 0.3f);
}

/// <summary>Builds the buildings of the raiders that take part in the battle.</summary>
internal sealed class EnemyBuildings(LevelBuilder level, string island)
{
    /// <summary>Seconds of cheering before the result is shown.</summary>
    private const float CheerSeconds = 3.6f;

    /// <summary>Distance from the keep within which units and standards take part in the capture, in world units.</summary>
    private const float CaptureRadius = 15;

    /// <summary>Distance from the centre of a keep to the sea behind it, in world units.</summary>
    private const float DistanceToSea = 16;

    /// <summary>Radius of the scorched ground around a ruin, in world units.</summary>
    private const float ScorchRadius = 1.6f;

    /// <summary>
    /// Maximum range of the archers on a gate, and the minimum distance between their range and the positions where the army
    /// prepares, in world units.
    /// </summary>
    private const float MaxGateRange = 9, SafetyDistance = 1.5f;

    /// <summary>Damage multiplier of archers on gates, in front of which units stand close together.</summary>
    private const float GateDamageMultiplier = 1.5f;

    /// <summary>
    /// Distance by which the health bar of a wall is lowered, in world units. It would cover the faces of the archers behind
    /// it.
    /// </summary>
    private const float HealthBarLowering = 0.9f;

    private static readonly Color ScorchColor = Color.Hex("#33241F").WithAlpha(0.35f);

    private static readonly BuildingData Camps = new() { Name = "RaiderCamp" };

    private int _count;

    /// <summary>Whether the island has a gatehouse with archers. If so, walls only get archers when they are guarded.</summary>
    public bool HasGatehouse { get; set; }

    /// <summary>Adds a building that must be destroyed to win the island.</summary>
    /// <param name="guard">Unit on the building, if any.</param>
    /// <param name="role">Additional component for what the building does.</param>
    public BuildingView Target(string kind, BuildingAppearance looks, float x, float z, float health,
        IReadOnlyList<CurrencyAmount> reward, CharacterView? guard = null, SceneComponent? role = null) =>
        Target(kind, looks, x, z, new OcBuildingTarget
        {
            MaxHealth = health,
            // Attacked first, since it brings back fallen raiders.
            IsHeightPriorityTarget = role is OcSquadRepair,
            HealthBarOffsetY = looks.HealthBarOffsetY,
            AddCurrencyOnDestroy = reward,
            CharactersTower = guard is null ? [] : [guard],
            DestroyedTemplate = Falling(kind, looks),
            NonDestroyedTemplate = Ruin(kind, looks, x, z),
        }, role);

    /// <summary>Adds a gate or wall that blocks the path until it has been destroyed.</summary>
    /// <param name="role">Additional component for what the building does.</param>
    /// <param name="isFirm">Whether it is indestructible.</param>
    /// <param name="others">Buildings that are destroyed with it.</param>
    public BarrierTarget Barrier(BuildingAppearance looks, float x, float z, float health, SceneComponent role, bool isFirm,
        params OcBuildingTarget[] others)
    {
        var barrier = new BarrierTarget
        {
            MaxHealth = health,
            HealthBarOffsetY = looks.HealthBarOffsetY - HealthBarLowering,
            DestroyedTemplate = Falling("barrier", looks),
            NonDestroyedTemplate = Ruin("barrier", looks, x, z),
            BuildingsDestroyed = others,
            IsNonDestructible = isFirm,
        };
        var wall = Target("barrier", looks, x, z, barrier, role);
        wall.Object.Add(new OcWeaponTarget
        {
            WeaponData = level.Assets.Get<WeaponData>("Game/Weapons/" + (looks.Ruin == Remains.Stones ? "Pickaxe" : "Axe")),
        });
        if (!HasGatehouse && looks.Mesh.Bounds.Max.Y * looks.Size > Battlements.MinWallHeight)
            AddArchersTo(wall);
        return barrier;
    }

    private BuildingView Target(string kind, BuildingAppearance looks, float x, float z, OcBuildingTarget target,
        SceneComponent? role = null)
    {
        var building = new BuildingView
        {
            BuildingData = Camps,
            LevelView = Look(looks),
            IsEnemy = true,
            IsActive = true,
            Level = 1,
            Shadow = SoftShadow.Of(looks.Mesh),
            FeedbackDestroy = CameraShakes.Destroy,
        };
        Put(building, kind, new Vector2(x, z), looks, role is null ? [target] : [target, role]);
        building.Object.Add(building.Shadow);
        building.Object.Add(new BuildingHits(building.LevelView.Object.GetInChildren<MeshRenderer>()!,
            looks.Ruin == Remains.Stones ? BattleEffects.Chips : BattleEffects.Splinters, looks.IsManned));
        return building;
    }

    /// <summary>Adds a tower that shoots at nearby units, with the damage of an archer.</summary>
    /// <param name="top">Height of the archer on the tower.</param>
    /// <param name="strength">Damage multiplier of the raiders on this island.</param>
    public void StoneTower(BuildingAppearance looks, float x, float z, float health, IReadOnlyList<CurrencyAmount> reward,
        float top, float strength)
    {
        var tower = Target("tower", looks with { Floor = top }, x, z, health, reward, role: Archers(1, strength));
        var bowman = Figures.Hunter.Build();
        bowman.Transform.LocalPosition = new Vector3(0, top, 0);
        bowman.Transform.LocalEulerAngles = new Vector3(0, 180 - looks.Turn, 0);
        bowman.Add(new Bowman(tower));

        // The archer belongs to the model, so that he is hidden with it.
        tower.LevelView.Object.GetInChildren<MeshRenderer>()!.Object.Add(bowman);
        tower.SetBulletSpawnPoint(Figure.PartOf(bowman, Figure.OtherHand).Transform);
    }

    /// <summary>Lets the archers of a gate shoot at nearby units.</summary>
    /// <param name="strength">Damage multiplier of the raiders on this island.</param>
    /// <param name="quiet">Positions that have to be out of their range.</param>
    public void Guard(BarrierTarget gate, float strength, IEnumerable<Vector2> quiet)
    {
        var wall = gate.Get<BuildingView>()!;
        var place = gate.Object.Transform.Position;
        if (wall.Object.GetInChildren<WallGuard>() is null)
            AddArchersTo(wall);
        var archers = wall.Object.GetAllInChildren<WallGuard>();
        foreach (var archer in archers)
            archer.Object.Add(new Bowman(wall));
        var loophole = new SceneObject("Loophole")
        {
            Transform = { LocalPosition = new Vector3(0, gate.HealthBarOffsetY!.Value, 0) },
        };
        wall.Object.Add(loophole);
        wall.SetBulletSpawnPoint(loophole.Transform);
        var bows = Archers(Battlements.OnGate, GateDamageMultiplier * MathF.Max(1, strength),
            MathF.Min(MaxGateRange, quiet.Min(spot => Vector2.Distance(new(place.X, place.Z), spot)) - SafetyDistance));
        wall.Object.Add(bows);
        wall.Object.Add(new GateArchers(archers, bows));
    }

    private void AddArchersTo(BuildingView wall) => Battlements.ManWall(wall,
        wall.LevelView.Object.GetInChildren<MeshRenderer>()!.Mesh, level.Dress(Barriers.FiringStep));

    /// <param name="reach">Range in world units. By default that of a single archer.</param>
    private OcBuildingAttack Archers(int count, float strength, float? reach = null)
    {
        var archer = level.Assets.Get<CharacterData>("Game/Characters/EnemyTowerArcher");
        return new OcBuildingAttack
        {
            AttackSetting = UnitList.Shots(Missiles.RaiderArrow)(),
            AttackDistance = reach ?? archer.AttackDistance,
            AttackSpeed = archer.AttackSpeed / count,
            Damage = archer.DamageCharacters * Math.Max(1, strength),
        };
    }

    /// <summary>Adds a building that brings back fallen raiders of a squad.</summary>
    /// <param name="exit">Where they appear, relative to the building. There must be a path from there to their posts.</param>
    public BuildingView Infirmary(BuildingAppearance looks, float x, float z, float health, IReadOnlyList<CurrencyAmount> reward,
        Squad squad, Vector2 exit)
    {
        // Not a child of the building, since the effects there must outlast it.
        var door = level.Put(new SceneObject("Sick-bay door"), new Vector2(x, z) + exit);
        return Target("infirmary", looks, x, z, health, reward, role: new OcSquadRepair
        {
            Squad = squad,
            // Slow enough that the player can defeat the other raiders and reach the building.
            ProductionInterval = 5,
            SpawnPoint = door.Transform,
            VfxSpawnCharacter = BattleEffects.Healed,
        });
    }

    /// <summary>
    /// Adds the keep of the island. It can't be destroyed. The hero captures it when all its guards have fallen.
    /// </summary>
    /// <param name="sky">Weather of the island. It clears up when the keep is captured.</param>
    /// <param name="gate">Position at which the hero captures it.</param>
    /// <param name="firstLook">Position that the camera shows first.</param>
    /// <param name="aim">Object at which the ballista aims first.</param>
    /// <param name="treasure">Reward for the capture.</param>
    public SceneObject Keep(BuildingAppearance looks, Weather sky, Vector2 place, Vector2 gate, Vector2 firstLook,
        SceneObject aim, IReadOnlyList<CurrencyAmount> treasure)
    {
        var zone = ZoneKinds.Of(UiIcons.Star, Tone.Reward, "Capture zone", 3, reading: ZoneStone.ActionSeconds);
        var point = new SceneObject("First look");
        var cheers = MomentEffects.Celebration.Build().Object;
        var keep = new CompleteLevelTriggerZone
        {
            BuildingData = level.Assets.Get<BuildingData>("Game/Buildings/Castle"),
            LevelView = Look(looks),
            IsEnemy = true,
            IsActive = true,
            Level = 1,
            TriggerZone = zone,
            PlayerMainExitPoint = zone.Transform,
            NavMeshObstacle = BlockGroundBehind(looks.Mesh),
            FeedbackCastleCapture = CameraShakes.Capture,
            AddCurrencyOnCapture = treasure,
            VictoryEffects = cheers,
            SoundVictory = SoundFx.Get("Horn"),
            CaptureShow = castle => GateFallen.Play(RendererOf(castle), Squad(castle, CaptureRadius), () => Capture(castle, sky)),
        };
        keep.LevelView.Object.Add(keep.NavMeshObstacle);
        var castle = new OcCastle();
        Put(keep, "keep", place, looks, castle,
            new OcOpenIsland { Castle = castle, OpenIslandCameraTargetPoint = point, BallistaTargetPoint = aim });
        keep.Object.Add(zone.Object);
        zone.Object.Add(new StaysVisible());
        keep.Object.Add(point);
        keep.Object.Add(cheers);

        // The archers belong to the model, so that they are hidden with it.
        Battlements.ManKeep(RendererOf(keep).Object, looks.Mesh);
        zone.Transform.Position = cheers.Transform.Position = level.Land.OnGround(gate);
        Planting.LayZones(keep.Object, level.Land);
        point.Transform.Position = level.Land.OnGround(firstLook);
        return keep.Object;
    }

    /// <summary>
    /// Blocks the ground between a keep and the sea. The keep would hide the hero there, and the player couldn't see a way
    /// back.
    /// </summary>
    /// <param name="keep">Mesh whose front faces +Z.</param>
    private static NavigationObstacle BlockGroundBehind(Mesh keep) => new()
    {
        Center = new Vector3(keep.Bounds.Center.X, 0, -DistanceToSea / 2),
        Size = new Vector2(keep.Bounds.Size.X, DistanceToSea),
    };

    private static void Capture(CompleteLevelTriggerZone castle, Weather sky)
    {
        castle.ShowRewardFX();
        castle.LoadNextLevel();
        var standards = castle.Object.Scene!.Roots.Where(sceneObject => sceneObject.Name == CampGear.Standard.Name
            && Vector3.Distance(sceneObject.Transform.Position, castle.Transform.Position) < CaptureRadius);

        // All units take part here, since some have fought or waited far away.
        CastleCaptured.Play(RendererOf(castle), castle.PlayerMainExitPoint!.Position, sky, Squad(castle, float.MaxValue),
            [.. standards], castle.Stars);
        castle.Loop.Timers.AfterUnscaled(CheerSeconds, castle.ShowVictoryUI).EndWith(castle);
    }

    private static MeshRenderer RendererOf(CompleteLevelTriggerZone castle) =>
        castle.LevelView.Object.GetInChildren<MeshRenderer>()!;

    /// <returns>The units near the keep, the hero first. Units that haven't joined him are left out.</returns>
    private static List<SceneObject> Squad(CompleteLevelTriggerZone castle, float radius) =>
    [
        .. from body in Onlookers.Near(castle.Object, radius)
           let unit = body.GetInParents<CharacterView>()!
           where unit.CanBattle
           orderby !unit.IsMainPlayer
           select body,
    ];

    private void Put(BuildingView view, string kind, Vector2 place, BuildingAppearance looks, params SceneComponent[] roles)
    {
        var guid = $"{island}_{kind}_{_count++}";
        var building = new SceneObject(guid)
        {
            Layer = CharactersHelper.EnemyLayer,
            Components = { view, new MapGuid(guid) },
            Children = { view.LevelView.Object },
        };
        foreach (var role in roles)
            building.Add(role);
        level.Put(building, place);

        // The obstacles belong to the view, so that they disappear with the building. The model itself moves when it is hit.
        Outline.AddTo(view.LevelView.Object, looks.Mesh, level.Land.FloorAt);
    }

    private LevelView Look(BuildingAppearance looks)
    {
        var mesh = level.Dress(looks.Mesh);
        var model = new SceneObject("Model")
        {
            Components = { new MeshRenderer(mesh), BuildingClips.Animator() },
        };
        var look = new LevelView { Levels = [new LevelViewVo(), new LevelViewVo { ShowGeometry = [model] }] };
        _ = new SceneObject("Look")
        {
            Transform = { LocalEulerAngles = new Vector3(0, looks.Turn, 0), LocalScale = new Vector3(looks.Size) },
            Components = { look },
            Children = { model },
        };
        return look;
    }

    private Template Falling(string kind, BuildingAppearance looks) => new($"Falling {kind}", () =>
    {
        var pieces = DamagedModels.PiecesOf(level.Dress(looks.Mesh), looks.IsManned);
        return Debris(pieces[0].Mesh, looks,
            new Collapse(pieces.Skip(1), looks.Ruin == Remains.Stones ? MomentEffects.Crash : MomentEffects.TimberCrash));
    });

    private Template? Ruin(string kind, BuildingAppearance looks, float x, float z)
    {
        if (looks.Ruin is not { } ruin)
            return null;

        // Generated while the level loads, when the space for the ruin is reserved, so that there is no delay when the
        // building falls.
        var laid = new Lazy<Mesh>(() => FitToGround(level.Dress(ruin), looks, level.GroundPosition(x, z)));
        return new Template($"Ruin of a {kind}", () =>
        {
            var fallen = Debris(laid.Value, looks);
            fallen.Add(new SceneObject("Scorched earth")
            {
                Components = { new Stain(level.Land, new Vector2(ScorchRadius), ScorchColor) },
            });
            return fallen;
        });
    }

    /// <summary>Fits a ruin to the ground. Uneven ground would otherwise cover its flat parts.</summary>
    private Mesh FitToGround(Mesh ruin, BuildingAppearance looks, Vector3 foot)
    {
        var turn = Rotations.Euler(0, looks.Turn, 0);
        return new Mesh(ruin.Name, Array.ConvertAll(ruin.Vertices, vertex =>
        {
            var place = foot + Vector3.Transform(vertex.Position * looks.Size, turn);
            var rise = (level.Land.HeightAt(place.X, place.Z) - foot.Y) / looks.Size;
            return vertex with { Position = vertex.Position + new Vector3(0, rise, 0) };
        }), ruin.Indices);
    }

    private static SceneObject Debris(Mesh mesh, BuildingAppearance looks, SceneComponent? role = null)
    {
        var model = new SceneObject("Model")
        {
            Transform = { LocalEulerAngles = new Vector3(0, looks.Turn, 0), LocalScale = new Vector3(looks.Size) },
            // Permanent ruins count as ground, so they never count as hiding units.
            Components =
            {
                role is null
                    ? new MeshRenderer(mesh) { CastsShadow = false, Ground = GroundPart.Cover }
                    : new MeshRenderer(mesh),
            },
        };
        if (role is not null)
            model.Components.Add(role);
        return new SceneObject { Children = { model } };
    }
}
