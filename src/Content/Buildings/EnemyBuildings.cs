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
    /// <summary>Height of a health bar above the floor on which a unit stands, in world units.</summary>
    private const float HeightOverFloor = 1.9f;

    /// <summary>Model that remains when the building has been destroyed.</summary>
    public Mesh? Ruin { get; init; }

    /// <summary>Height at which a unit stands on it, or null if there is none.</summary>
    public float? Floor { get; init; }

    public bool IsManned => Floor is not null;

    /// <summary>
    /// Height of the health bar: above the head of a unit on the building, otherwise just above the roof. It is limited on
    /// high buildings, since the bar would seem to belong to something behind them.
    /// </summary>
    public float HealthBarOffsetY => Floor + HeightOverFloor ?? MathF.Min(4, Mesh.Bounds.Max.Y * Size + 0.3f);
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

    /// <summary>Maximum range of the archers on a gate, in world units.</summary>
    private const float MaxGateRange = 9;

    /// <summary>
    /// Minimum distance between the range of these archers and the positions where the army prepares, in world units.
    /// </summary>
    private const float SafetyDistance = 1.5f;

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
    public BuildingView AddTarget(string kind, BuildingAppearance appearance, float x, float z, float health,
        IReadOnlyList<CurrencyAmount> reward, CharacterView? guard = null, SceneComponent? role = null) =>
        AddBuilding(kind, appearance, x, z, new OcBuildingTarget
        {
            MaxHealth = health,
            // Attacked first, since it brings back fallen raiders.
            IsHeightPriorityTarget = role is OcSquadRepair,
            HealthBarOffsetY = appearance.HealthBarOffsetY,
            AddCurrencyOnDestroy = reward,
            CharactersTower = guard is null ? [] : [guard],
            DestroyedTemplate = FallingTemplate(kind, appearance),
            NonDestroyedTemplate = RuinTemplate(kind, appearance, x, z),
        }, role);

    /// <summary>Adds a gate or wall that blocks the path until it has been destroyed.</summary>
    /// <param name="role">Additional component for what the building does.</param>
    /// <param name="isIndestructible">Whether it is indestructible.</param>
    /// <param name="destroyedWithIt">Buildings that are destroyed with it.</param>
    public BarrierTarget AddBarrier(BuildingAppearance appearance, float x, float z, float health, SceneComponent role,
        bool isIndestructible, params OcBuildingTarget[] destroyedWithIt)
    {
        var barrier = new BarrierTarget
        {
            MaxHealth = health,
            HealthBarOffsetY = appearance.HealthBarOffsetY - HealthBarLowering,
            DestroyedTemplate = FallingTemplate("barrier", appearance),
            NonDestroyedTemplate = RuinTemplate("barrier", appearance, x, z),
            BuildingsDestroyed = destroyedWithIt,
            IsNonDestructible = isIndestructible,
        };
        var wall = AddBuilding("barrier", appearance, x, z, barrier, role);
        wall.Object.Add(new OcWeaponTarget
        {
            WeaponData = level.Assets.Get<WeaponData>("Game/Weapons/" + (appearance.Ruin == Remains.Stones ? "Pickaxe" : "Axe")),
        });
        if (!HasGatehouse && appearance.Mesh.Bounds.Max.Y * appearance.Size > Battlements.MinWallHeight)
            AddArchersTo(wall);
        return barrier;
    }

    private BuildingView AddBuilding(string kind, BuildingAppearance appearance, float x, float z, OcBuildingTarget target,
        SceneComponent? role = null)
    {
        var building = new BuildingView
        {
            BuildingData = Camps,
            LevelView = CreateLevelView(appearance),
            IsEnemy = true,
            IsActive = true,
            Level = 1,
            Shadow = SoftShadow.Of(appearance.Mesh),
            FeedbackDestroy = CameraShakes.Destroy,
        };
        Put(building, kind, new Vector2(x, z), appearance, role is null ? [target] : [target, role]);
        building.Object.Add(building.Shadow);

        var model = building.LevelView.Object.GetInChildren<MeshRenderer>()!;
        var hitEffect = appearance.Ruin == Remains.Stones ? BattleEffects.Chips : BattleEffects.Splinters;
        building.Object.Add(new BuildingHits(model, hitEffect, appearance.IsManned));
        return building;
    }

    /// <summary>Adds a tower that shoots at nearby units, with the damage of an archer.</summary>
    /// <param name="floorHeight">Height at which the archer stands on the tower.</param>
    /// <param name="strength">Damage multiplier of the raiders on this island.</param>
    public void AddStoneTower(BuildingAppearance appearance, float x, float z, float health, IReadOnlyList<CurrencyAmount> reward,
        float floorHeight, float strength)
    {
        var tower = AddTarget("tower", appearance with { Floor = floorHeight }, x, z, health, reward,
            role: CreateArcherAttack(1, strength));
        var archer = Figures.Hunter.Build();
        archer.Transform.LocalPosition = new Vector3(0, floorHeight, 0);
        archer.Transform.LocalEulerAngles = new Vector3(0, 180 - appearance.Turn, 0);
        archer.Add(new Bowman(tower));

        // The archer belongs to the model, so that he is hidden with it.
        tower.LevelView.Object.GetInChildren<MeshRenderer>()!.Object.Add(archer);
        tower.SetBulletSpawnPoint(Figure.PartOf(archer, Figure.OtherHand).Transform);
    }

    /// <summary>Lets the archers of a gate shoot at nearby units.</summary>
    /// <param name="strength">Damage multiplier of the raiders on this island.</param>
    /// <param name="safePositions">Positions that have to be out of their range.</param>
    public void Guard(BarrierTarget gate, float strength, IEnumerable<Vector2> safePositions)
    {
        var wall = gate.Get<BuildingView>()!;
        var gatePosition = gate.Object.Transform.Position;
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

        var distanceToArmy = safePositions.Min(position => Vector2.Distance(new(gatePosition.X, gatePosition.Z), position));
        var attack = CreateArcherAttack(Battlements.OnGate, GateDamageMultiplier * MathF.Max(1, strength),
            MathF.Min(MaxGateRange, distanceToArmy - SafetyDistance));
        wall.Object.Add(attack);
        wall.Object.Add(new GateArchers(archers, attack));
    }

    private void AddArchersTo(BuildingView wall) => Battlements.ManWall(wall,
        wall.LevelView.Object.GetInChildren<MeshRenderer>()!.Mesh, level.Dress(Barriers.FiringStep));

    /// <param name="range">Range in world units. By default that of a single archer.</param>
    private OcBuildingAttack CreateArcherAttack(int count, float strength, float? range = null)
    {
        var archer = level.Assets.Get<CharacterData>("Game/Characters/EnemyTowerArcher");
        return new OcBuildingAttack
        {
            AttackSetting = UnitList.Shots(Missiles.RaiderArrow)(),
            AttackDistance = range ?? archer.AttackDistance,
            AttackSpeed = archer.AttackSpeed / count,
            Damage = archer.DamageCharacters * Math.Max(1, strength),
        };
    }

    /// <summary>Adds a building that brings back fallen raiders of a squad.</summary>
    /// <param name="exit">Where they appear, relative to the building. There must be a path from there to their posts.</param>
    public BuildingView AddInfirmary(BuildingAppearance appearance, float x, float z, float health,
        IReadOnlyList<CurrencyAmount> reward, Squad squad, Vector2 exit)
    {
        // Not a child of the building, since the effects there must outlast it.
        var door = level.Put(new SceneObject("Sick-bay door"), new Vector2(x, z) + exit);
        return AddTarget("infirmary", appearance, x, z, health, reward, role: new OcSquadRepair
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
    /// <param name="weather">Weather of the island. It clears up when the keep is captured.</param>
    /// <param name="capturePosition">Position at which the hero captures it.</param>
    /// <param name="firstShownPosition">Position that the camera shows first.</param>
    /// <param name="ballistaTarget">Object at which the ballista aims first.</param>
    /// <param name="reward">Reward for the capture.</param>
    public SceneObject AddKeep(BuildingAppearance appearance, Weather weather, Vector2 position, Vector2 capturePosition,
        Vector2 firstShownPosition, SceneObject ballistaTarget, IReadOnlyList<CurrencyAmount> reward)
    {
        var zone = ZoneKinds.Of(UiIcons.Star, Tone.Reward, "Capture zone", 3, standSeconds: ZoneStone.ActionSeconds);
        var cameraTarget = new SceneObject("First look");
        var celebration = MomentEffects.Celebration.Build().Object;
        var keep = new CompleteLevelTriggerZone
        {
            BuildingData = level.Assets.Get<BuildingData>("Game/Buildings/Castle"),
            LevelView = CreateLevelView(appearance),
            IsEnemy = true,
            IsActive = true,
            Level = 1,
            TriggerZone = zone,
            PlayerMainExitPoint = zone.Transform,
            NavMeshObstacle = BlockGroundBehind(appearance.Mesh),
            FeedbackCastleCapture = CameraShakes.Capture,
            AddCurrencyOnCapture = reward,
            VictoryEffects = celebration,
            SoundVictory = SoundFx.Get("Horn"),
            CaptureShow = castle =>
                GateFallen.Play(RendererOf(castle), UnitsNear(castle, CaptureRadius), () => Capture(castle, weather)),
        };
        keep.LevelView.Object.Add(keep.NavMeshObstacle);

        var castle = new OcCastle();
        var openIsland = new OcOpenIsland
        {
            Castle = castle,
            OpenIslandCameraTargetPoint = cameraTarget,
            BallistaTargetPoint = ballistaTarget,
        };
        Put(keep, "keep", position, appearance, castle, openIsland);
        keep.Object.Add(zone.Object);
        zone.Object.Add(new StaysVisible());
        keep.Object.Add(cameraTarget);
        keep.Object.Add(celebration);

        // The archers belong to the model, so that they are hidden with it.
        Battlements.ManKeep(RendererOf(keep).Object, appearance.Mesh);

        var zonePosition = level.Land.OnGround(capturePosition);
        celebration.Transform.Position = zonePosition;
        zone.Transform.Position = zonePosition;
        Planting.LayZones(keep.Object, level.Land);
        cameraTarget.Transform.Position = level.Land.OnGround(firstShownPosition);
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

    private static void Capture(CompleteLevelTriggerZone castle, Weather weather)
    {
        castle.ShowRewardFX();
        castle.LoadNextLevel();
        var standards = castle.Object.Scene!.Roots.Where(sceneObject => sceneObject.Name == CampGear.Standard.Name
            && Vector3.Distance(sceneObject.Transform.Position, castle.Transform.Position) < CaptureRadius);

        // All units take part here, since some have fought or waited far away.
        CastleCaptured.Play(RendererOf(castle), castle.PlayerMainExitPoint!.Position, weather, UnitsNear(castle, float.MaxValue),
            [.. standards], castle.Stars);
        castle.Loop.Timers.AfterUnscaled(CheerSeconds, castle.ShowVictoryUI).EndWith(castle);
    }

    private static MeshRenderer RendererOf(CompleteLevelTriggerZone castle) =>
        castle.LevelView.Object.GetInChildren<MeshRenderer>()!;

    /// <returns>The units near the keep, the hero first. Units that haven't joined him are left out.</returns>
    private static List<SceneObject> UnitsNear(CompleteLevelTriggerZone castle, float radius) =>
    [
        .. from body in Onlookers.Near(castle.Object, radius)
           let unit = body.GetInParents<CharacterView>()!
           where unit.CanBattle
           orderby !unit.IsMainPlayer
           select body,
    ];

    private void Put(BuildingView view, string kind, Vector2 position, BuildingAppearance appearance,
        params SceneComponent[] roles)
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
        level.Put(building, position);

        // The obstacles belong to the view, so that they disappear with the building. The model itself moves when it is hit.
        Outline.AddTo(view.LevelView.Object, appearance.Mesh, level.Land.FloorAt);
    }

    private LevelView CreateLevelView(BuildingAppearance appearance)
    {
        var mesh = level.Dress(appearance.Mesh);
        var model = new SceneObject("Model")
        {
            Components = { new MeshRenderer(mesh), BuildingClips.Animator() },
        };
        var levelView = new LevelView { Levels = [new LevelViewVo(), new LevelViewVo { ShowGeometry = [model] }] };
        _ = new SceneObject("Look")
        {
            Transform = { LocalEulerAngles = new Vector3(0, appearance.Turn, 0), LocalScale = new Vector3(appearance.Size) },
            Components = { levelView },
            Children = { model },
        };
        return levelView;
    }

    private Template FallingTemplate(string kind, BuildingAppearance appearance) => new($"Falling {kind}", () =>
    {
        var pieces = DamagedModels.PiecesOf(level.Dress(appearance.Mesh), appearance.IsManned);
        return CreateDebris(pieces[0].Mesh, appearance,
            new Collapse(pieces.Skip(1), appearance.Ruin == Remains.Stones ? MomentEffects.Crash : MomentEffects.TimberCrash));
    });

    private Template? RuinTemplate(string kind, BuildingAppearance appearance, float x, float z)
    {
        if (appearance.Ruin is not { } ruin)
            return null;

        // Generated while the level loads, when the space for the ruin is reserved, so that there is no delay when the
        // building falls.
        var fittedRuin = new Lazy<Mesh>(() => FitToGround(level.Dress(ruin), appearance, level.GroundPosition(x, z)));
        return new Template($"Ruin of a {kind}", () =>
        {
            var debris = CreateDebris(fittedRuin.Value, appearance);
            debris.Add(new SceneObject("Scorched earth")
            {
                Components = { new Stain(level.Land, new Vector2(ScorchRadius), ScorchColor) },
            });
            return debris;
        });
    }

    /// <summary>Fits a ruin to the ground. Uneven ground would otherwise cover its flat parts.</summary>
    private Mesh FitToGround(Mesh ruin, BuildingAppearance appearance, Vector3 buildingPosition)
    {
        var rotation = Rotations.Euler(0, appearance.Turn, 0);
        var vertices = Array.ConvertAll(ruin.Vertices, vertex =>
        {
            var position = buildingPosition + Vector3.Transform(vertex.Position * appearance.Size, rotation);
            var rise = (level.Land.HeightAt(position.X, position.Z) - buildingPosition.Y) / appearance.Size;
            return vertex with { Position = vertex.Position + new Vector3(0, rise, 0) };
        });
        return new Mesh(ruin.Name, vertices, ruin.Indices);
    }

    private static SceneObject CreateDebris(Mesh mesh, BuildingAppearance appearance, SceneComponent? role = null)
    {
        var model = new SceneObject("Model")
        {
            Transform = { LocalEulerAngles = new Vector3(0, appearance.Turn, 0), LocalScale = new Vector3(appearance.Size) },
        };
        if (role is null)
        {
            // Permanent ruins count as ground, so they never count as hiding units.
            model.Components.Add(new MeshRenderer(mesh) { CastsShadow = false, Ground = GroundPart.Cover });
        }
        else
        {
            model.Components.Add(new MeshRenderer(mesh));
            model.Components.Add(role);
        }

        return new SceneObject { Children = { model } };
    }
}
