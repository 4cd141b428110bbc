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

/// <summary>Builds the buildings of the raiders that take part in the battle.</summary>
internal sealed class EnemyBuildings(LevelBuilder level, string island)
{
    /// <summary>Distance from the centre of a keep to the sea behind it, in world units.</summary>
    private const float DistanceToSea = 16;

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

    private static readonly BuildingData Camps = new() { Name = "RaiderCamp" };

    private readonly Ruins _ruins = new(level);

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
            DestroyedTemplate = _ruins.CreateCollapse(kind, appearance),
            NonDestroyedTemplate = _ruins.CreateRuin(kind, appearance, x, z),
        }, role);

    /// <summary>Adds a gate or wall that blocks the path until it has been destroyed.</summary>
    /// <param name="role">Additional component for what the building does.</param>
    /// <param name="destroyedWithIt">Buildings that are destroyed with it.</param>
    public BarrierTarget AddBarrier(BuildingAppearance appearance, float x, float z, float health, SceneComponent role,
        bool isIndestructible, params OcBuildingTarget[] destroyedWithIt)
    {
        var barrier = new BarrierTarget
        {
            MaxHealth = health,
            HealthBarOffsetY = appearance.HealthBarOffsetY - HealthBarLowering,
            DestroyedTemplate = _ruins.CreateCollapse("barrier", appearance),
            NonDestroyedTemplate = _ruins.CreateRuin("barrier", appearance, x, z),
            BuildingsDestroyed = destroyedWithIt,
            IsNonDestructible = isIndestructible,
        };
        var wall = AddBuilding("barrier", appearance, x, z, barrier, role);
        var tool = appearance.IsStone ? "Pickaxe" : "Axe";
        wall.Object.Add(new OcWeaponTarget { WeaponData = level.Assets.Get<WeaponData>("Game/Weapons/" + tool) });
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
        var hitEffect = appearance.IsStone ? BattleEffects.Chips : BattleEffects.Splinters;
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
        var attack = CreateArcherAttack(Battlements.ArchersOnGate, GateDamageMultiplier * MathF.Max(1, strength),
            MathF.Min(MaxGateRange, distanceToArmy - SafetyDistance));
        wall.Object.Add(attack);
        wall.Object.Add(new GateArchers(archers, attack));
    }

    private void AddArchersTo(BuildingView wall) => Battlements.ManWall(wall,
        wall.LevelView.Object.GetInChildren<MeshRenderer>()!.Mesh, level.InSeason(Barriers.FiringStep));

    /// <param name="range">Range in world units. By default that of a single archer.</param>
    private OcBuildingAttack CreateArcherAttack(int count, float strength, float? range = null)
    {
        var archer = level.Assets.Get<CharacterData>("Game/Characters/EnemyTowerArcher");
        return new OcBuildingAttack
        {
            AttackSetting = UnitList.Shots(Missiles.RaiderArrow)(),
            AttackDistance = range ?? archer.AttackDistance,
            // In seconds between two shots.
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
        var zone = ZoneKinds.Of(UiIcons.Star, Tone.Reward, "Capture zone", size: 3, standSeconds: ZoneStone.ActionSeconds);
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
            CaptureShow = castle => KeepCapture.Play(castle, weather),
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
        Battlements.ManKeep(keep.LevelView.Object.GetInChildren<MeshRenderer>()!.Object, appearance.Mesh);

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
        ModelObstacles.AddTo(view.LevelView.Object, appearance.Mesh, level.Land.FloorHeightAt);
    }

    private LevelView CreateLevelView(BuildingAppearance appearance)
    {
        var mesh = level.InSeason(appearance.Mesh);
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
}
