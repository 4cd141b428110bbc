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
using Game.Goods;
using Game.Units;

namespace Content.Buildings;

/// <summary>What a building of the raiders looks like.</summary>
/// <param name="Turn">0 looks to the north.</param>
internal sealed record Looks(Mesh Mesh, float Turn, float Size)
{
    private const float OverHead = 1.9f;

    /// <summary>Stays when the building has fallen.</summary>
    public Mesh? Ruin { get; init; }

    /// <summary>How high somebody stands on it.</summary>
    public float? Floor { get; init; }

    public bool IsManned => Floor is not null;

    /// <summary>
    /// Over the head of who stands there; on high roofs, but right over low things: farther up it would seem to belong to those
    /// behind them.
    /// </summary>
    public float HealthBarOffsetY => Floor + OverHead ?? MathF.Min(4, Mesh.Bounds.Max.Y * Size + 0.3f);
}

/// <summary>What stands on the islands of the raiders and has a part in the battle.</summary>
internal sealed class EnemyBuildings(LevelBuilder level, string island)
{
    /// <summary>Seconds of cheering before the result is shown.</summary>
    private const float CheerSeconds = 3.6f;

    /// <summary>Whoever and whatever stands nearer than this takes part in the capture.</summary>
    private const float Courtyard = 15;

    /// <summary>Units from the middle of a keep to where nobody can stand any more.</summary>
    private const float ToSea = 16;

    /// <summary>Units from the middle of a ruin to the last of its soot.</summary>
    private const float Scorch = 1.6f;

    /// <summary>Units from a gate within which its archers shoot, and from their arrows to where an army prepares in peace.</summary>
    private const float BeforeGate = 9, Peace = 1.5f;

    /// <summary>How much worse arrows are for those who stand close together.</summary>
    private const float Crowded = 1.5f;

    /// <summary>Units: over a wall are those who look over it.</summary>
    private const float BelowFaces = 0.9f;

    private static readonly Color Scorched = Color.Hex("#33241F").WithAlpha(0.35f);

    private static readonly BuildingData Camps = new() { Name = "RaiderCamp" };

    private int _count;

    /// <summary>There are men on its towers: nobody needs to look over what bars the way.</summary>
    public bool HasGatehouse { get; set; }

    /// <summary>Has to fall before the island is won.</summary>
    /// <param name="guard">Who stands on it.</param>
    /// <param name="role">What else it does.</param>
    public BuildingView Target(string kind, Looks looks, float x, float z, float health,
        IReadOnlyList<CurrencyAmount> reward, CharacterView? guard = null, SceneComponent? role = null) =>
        Target(kind, looks, x, z, new OcBuildingTarget
        {
            MaxHealth = health,
            // Whoever it brings back has fallen in vain.
            IsHeightPriorityTarget = role is OcSquadRepair,
            HealthBarOffsetY = looks.HealthBarOffsetY,
            AddCurrencyOnDestroy = reward,
            CharactersTower = guard is null ? [] : [guard],
            DestroyedTemplate = Falling(kind, looks),
            NonDestroyedTemplate = Ruin(kind, looks, x, z),
        }, role);

    /// <summary>Closes the way until it has fallen.</summary>
    /// <param name="role">What else it does.</param>
    /// <param name="isFirm">Nobody can beat it down.</param>
    /// <param name="others">Fall with it.</param>
    public Bulwark Barrier(Looks looks, float x, float z, float health, SceneComponent role, bool isFirm,
        params OcBuildingTarget[] others)
    {
        var barrier = new Bulwark
        {
            MaxHealth = health,
            HealthBarOffsetY = looks.HealthBarOffsetY - BelowFaces,
            DestroyedTemplate = Falling("barrier", looks),
            NonDestroyedTemplate = Ruin("barrier", looks, x, z),
            BuildingsDestroyed = others,
            IsNonDestructible = isFirm,
        };
        var wall = Target("barrier", looks, x, z, barrier, role);
        if (!HasGatehouse && looks.Mesh.Bounds.Max.Y * looks.Size > Battlements.LowestWall)
            Man(wall);
        return barrier;
    }

    private BuildingView Target(string kind, Looks looks, float x, float z, OcBuildingTarget target,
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
            FeedbackDestroy = Feedbacks.Destroy,
        };
        Put(building, kind, new Vector2(x, z), looks, role is null ? [target] : [target, role]);
        building.Object.Add(building.Shadow);
        building.Object.Add(new SiegeShown(building.LevelView.Object.GetInChildren<MeshRenderer>()!,
            looks.Ruin == Remains.Stones ? BattleEffects.Chips : BattleEffects.Splinters, looks.IsManned));
        return building;
    }

    /// <summary>Strikes at whoever comes near, as hard as an archer.</summary>
    /// <param name="top">Where its arrows start.</param>
    /// <param name="strength">Of the island's raiders.</param>
    public void StoneTower(Looks looks, float x, float z, float health, IReadOnlyList<CurrencyAmount> reward, float top,
        float strength)
    {
        var tower = Target("tower", looks with { Floor = top }, x, z, health, reward, role: Archers(1, strength));
        var bowman = Figures.Hunter.Build();
        bowman.Transform.LocalPosition = new Vector3(0, top, 0);
        bowman.Transform.LocalEulerAngles = new Vector3(0, 180 - looks.Turn, 0);
        bowman.Add(new Bowman(tower));
        // Where the tower isn't seen, he would float.
        tower.LevelView.Object.GetInChildren<MeshRenderer>()!.Object.Add(bowman);
        tower.SetBulletSpawnPoint(Figure.PartOf(bowman, Figure.OtherHand).Transform);
    }

    /// <summary>Those behind it shoot at whoever comes near.</summary>
    /// <param name="strength">Of the island's raiders.</param>
    /// <param name="quiet">So far they never shoot.</param>
    public void Guard(Bulwark gate, float strength, IEnumerable<Vector2> quiet)
    {
        var (wall, place) = (gate.Get<BuildingView>()!, gate.Object.Transform.Position);
        if (wall.Object.GetInChildren<WallGuard>() is null)
            Man(wall);
        var men = wall.Object.GetAllInChildren<WallGuard>();
        foreach (var man in men)
            man.Object.Add(new Bowman(wall));
        var loophole = new SceneObject("Loophole")
        {
            Transform = { LocalPosition = new Vector3(0, gate.HealthBarOffsetY!.Value, 0) },
        };
        wall.Object.Add(loophole);
        wall.SetBulletSpawnPoint(loophole.Transform);
        var bows = Archers(Battlements.OnGate, Crowded * MathF.Max(1, strength),
            MathF.Min(BeforeGate, quiet.Min(spot => Vector2.Distance(new(place.X, place.Z), spot)) - Peace));
        wall.Object.Add(bows);
        wall.Object.Add(new GateArchers(men, bows));
    }

    private void Man(BuildingView wall) => Battlements.ManWall(wall,
        wall.LevelView.Object.GetInChildren<MeshRenderer>()!.Mesh, level.Dress(Barriers.FiringStep));

    /// <param name="reach">As far as one of them can shoot, if nothing is said.</param>
    private OcBuildingAttack Archers(int men, float strength, float? reach = null)
    {
        var archer = level.Assets.Get<CharacterData>("Game/Characters/EnemyTowerArcher");
        return new OcBuildingAttack
        {
            AttackSetting = UnitList.Shots(Missiles.RaiderArrow)(),
            AttackDistance = reach ?? archer.AttackDistance,
            AttackSpeed = archer.AttackSpeed / men,
            Damage = archer.DamageCharacters * Math.Max(1, strength),
        };
    }

    /// <summary>Brings back the fallen of its squad.</summary>
    /// <param name="exit">From its middle to where they come out: somewhere from which a way leads to their posts.</param>
    public BuildingView Infirmary(Looks looks, float x, float z, float health, IReadOnlyList<CurrencyAmount> reward,
        Squad squad, Vector2 exit)
    {
        // Beside the building: what is shown there outlasts it.
        var door = level.Put(new SceneObject("Sick-bay door"), new Vector2(x, z) + exit);
        return Target("infirmary", looks, x, z, health, reward, role: new OcSquadRepair
        {
            Squad = squad,
            // Time enough to beat the others and reach its roof.
            ProductionInterval = 5,
            SpawnPoint = door.Transform,
            VfxSpawnCharacter = BattleEffects.Healed,
        });
    }

    /// <summary>Stands to the end. When all its guards have fallen, the hero takes it.</summary>
    /// <param name="sky">Clears when he does.</param>
    /// <param name="gate">Where he does.</param>
    /// <param name="firstLook">What the player sees first of the island.</param>
    /// <param name="aim">What the ballista is for.</param>
    /// <param name="treasure">What is found in it.</param>
    public SceneObject Keep(Looks looks, Weather sky, Vector2 place, Vector2 gate, Vector2 firstLook,
        SceneObject aim, IReadOnlyList<CurrencyAmount> treasure)
    {
        var zone = ZoneKinds.Of(Signs.Star, Tone.Reward, "Capture zone", 3, reading: ZoneStone.Matter);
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
            NavMeshObstacle = Hidden(looks.Mesh),
            FeedbackCastleCapture = Feedbacks.Capture,
            AddCurrencyOnCapture = treasure,
            VictoryEffects = cheers,
            SoundVictory = SoundFx.Get("Horn"),
            CaptureShow = castle => GateFallen.Play(LookOf(castle), Squad(castle, Courtyard), () => Capture(castle, sky)),
        };
        keep.LevelView.Object.Add(keep.NavMeshObstacle);
        var castle = new OcCastle();
        Put(keep, "keep", place, looks, castle,
            new OcOpenIsland { Castle = castle, OpenIslandCameraTargetPoint = point, BallistaTargetPoint = aim });
        keep.Object.Add(zone.Object);
        keep.Object.Add(point);
        keep.Object.Add(cheers);
        // Where the keep isn't seen, they would float.
        Battlements.ManKeep(LookOf(keep).Object, looks.Mesh);
        zone.Transform.Position = cheers.Transform.Position = level.Land.OnGround(gate);
        Planting.LayZones(keep.Object, level.Land);
        point.Transform.Position = level.Land.OnGround(firstLook);
        return keep.Object;
    }

    /// <summary>From the middle of a keep to the sea: whoever stood there would see neither the keep nor a way back.</summary>
    /// <param name="keep">Its front is along Z.</param>
    private static NavigationObstacle Hidden(Mesh keep) => new()
    {
        Center = new Vector3(keep.Bounds.Center.X, 0, -ToSea / 2),
        Size = new Vector2(keep.Bounds.Size.X, ToSea),
    };

    private static void Capture(CompleteLevelTriggerZone castle, Weather sky)
    {
        castle.ShowRewardFX();
        castle.LoadNextLevel();
        var standards = castle.Object.Scene!.Roots.Where(thing => thing.Name == CampGear.Standard.Name
            && Vector3.Distance(thing.Transform.Position, castle.Transform.Position) < Courtyard);
        // Some have fought far away, or waited there for others.
        CastleCaptured.Play(LookOf(castle), castle.PlayerMainExitPoint!.Position, sky, Squad(castle, float.MaxValue),
            [.. standards], castle.Stars);
        castle.Loop.Timers.AfterUnscaled(CheerSeconds, castle.ShowVictoryUI).EndWith(castle);
    }

    private static MeshRenderer LookOf(CompleteLevelTriggerZone castle) =>
        castle.LevelView.Object.GetInChildren<MeshRenderer>()!;

    /// <returns>The hero first. Those who were never asked to come along stay where they are.</returns>
    private static List<SceneObject> Squad(CompleteLevelTriggerZone castle, float radius) =>
    [
        .. from body in Onlookers.Near(castle.Object, radius)
           let unit = body.GetInParents<CharacterView>()!
           where unit.CanBattle
           orderby !unit.IsMainPlayer
           select body,
    ];

    private void Put(BuildingView view, string kind, Vector2 place, Looks looks, params SceneComponent[] roles)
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
        // Its obstacles go with it. They aren't on the model, which moves when it is hit.
        Outline.AddTo(view.LevelView.Object, looks.Mesh, level.Land.FloorAt);
    }

    private LevelView Look(Looks looks)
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

    private Template Falling(string kind, Looks looks) => new($"Falling {kind}", () =>
    {
        var pieces = Battered.PiecesOf(level.Dress(looks.Mesh), looks.IsManned);
        return Fallen(pieces[0].Mesh, looks,
            new Collapse(pieces.Skip(1), looks.Ruin == Remains.Stones ? MomentEffects.Crash : MomentEffects.TimberCrash));
    });

    private Template? Ruin(string kind, Looks looks, float x, float z)
    {
        if (looks.Ruin is not { } ruin)
            return null;
        // The level asks for it while it loads, to keep the place free: nobody waits for it when the building falls.
        var laid = new Lazy<Mesh>(() => Laid(level.Dress(ruin), looks, level.Foot(x, z)));
        return new Template($"Ruin of a {kind}", () =>
        {
            var fallen = Fallen(laid.Value, looks);
            fallen.Add(new SceneObject("Scorched earth")
            {
                Components = { new Stain(level.Land, new Vector2(Scorch), Scorched) },
            });
            return fallen;
        });
    }

    /// <summary>Bends a ruin along the ground, which isn't even and would come out through what lies flat.</summary>
    private Mesh Laid(Mesh ruin, Looks looks, Vector3 foot)
    {
        var turn = Rotations.Euler(0, looks.Turn, 0);
        return new Mesh(ruin.Name, Array.ConvertAll(ruin.Vertices, vertex =>
        {
            var place = foot + Vector3.Transform(vertex.Position * looks.Size, turn);
            var rise = (level.Land.HeightAt(place.X, place.Z) - foot.Y) / looks.Size;
            return vertex with { Position = vertex.Position + new Vector3(0, rise, 0) };
        }), ruin.Indices);
    }

    private static SceneObject Fallen(Mesh mesh, Looks looks, SceneComponent? role = null)
    {
        var model = new SceneObject("Model")
        {
            Transform = { LocalEulerAngles = new Vector3(0, looks.Turn, 0), LocalScale = new Vector3(looks.Size) },
            // What lies there for good hides nobody.
            Components =
            {
                role is null ? new MeshRenderer(mesh) { CastsShadow = false, Ground = GroundPart.Cover }
                    : new MeshRenderer(mesh),
            },
        };
        if (role is not null)
            model.Components.Add(role);
        return new SceneObject { Children = { model } };
    }
}
