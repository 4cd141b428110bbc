using Content.Buildings;
using Content.Effects;
using Content.Levels;
using Content.Models;
using Content.Models.Landmarks;
using Content.Models.Raiders;
using Content.Models.Wilds;
using Content.Outposts;
using Content.Places;
using Content.Sounds;
using Content.Units;
using Game.Battle;
using Game.Goods;
using Game.Harvest;
using Game.Units;

namespace Content.Islands;

/// <summary>Puts down what raiders hold: camps, towers, what bars the way, and the keep.</summary>
public sealed class IslandBuilder : LevelBuilder
{
    /// <summary>Of what an island pays for three stars, a camp holds this share.</summary>
    private const float CampShare = 0.05f;

    /// <summary>The same of what a soldier costs who is trained there.</summary>
    private const float SoldierShare = 0.02f;

    /// <summary>Logs or stones.</summary>
    private const int BarrierGoods = 10;

    /// <summary>Between those who stand together.</summary>
    private const float Gap = 1.45f;

    private static readonly Dictionary<char, string> Kinds = new()
    {
        ['R'] = "EnemyRaider",
        ['H'] = "EnemyHunter",
        ['B'] = "EnemyBrute",
        ['C'] = "EnemyCaptain",
        ['K'] = "EnemyKing",
        ['D'] = "EnemyDuellist",
    };

    private readonly IslandsScheme _row;
    private readonly Island _island;
    private readonly EnemyBuildings _buildings;
    private readonly Harvestables _harvestables;
    private readonly List<Vector3> _gulls = [];
    private (Vector2[] Way, float Half)? _free;
    private SceneObject? _aim;

    internal IslandBuilder(Scene scene, Island island, IslandsScheme row)
        : base(scene, island.Land)
    {
        (_row, _island) = (row, island);
        _harvestables = new Harvestables(Assets);
        _buildings = new EnemyBuildings(this, island.Scene);
    }

    internal override PlayLens Lens => PlayLens.InBattle;

    public override Color Foam => _island.Sky.Foam;

    /// <summary>What bars the way first: there the ballista aims as long as it stands.</summary>
    public SceneObject Aim => _aim ??= Put(new SceneObject("First aim"), Muster + new Vector2(0, 8));

    /// <summary>From the eleventh on: more towers and more raiders.</summary>
    public bool IsHard => _island.Number > 10;

    /// <summary>Nothing is strewn there: in another season people may walk where bushes grew.</summary>
    public void KeepFree(float half, params Vector2[] way) => _free = (way, half);

    /// <summary>Here the hero calls to arms.</summary>
    public Vector2 Muster => _island.Muster;

    public override bool IsKeptFree(Vector2 place) => _free is var (way, half) && Polyline.Distance(way, place) < half;

    public override Mesh Dress(Mesh mesh) => _island.Season?.Dress(mesh) ?? mesh;

    /// <summary>Units that belong together: who strikes at one has all of them against him.</summary>
    /// <param name="units">A letter each: raiders, hunters, brutes, captains, their king, duellists. The first stand in front.</param>
    /// <param name="hard">In the second round, if others stand there then.</param>
    public Squad Camp(float x, float z, string units, string? hard = null)
    {
        var (middle, kinds) = (new Vector2(x, z), IsHard ? hard ?? units : units);
        return Scene.Add(Band.Of(Assets, Land, $"Band at {x}, {z}", kinds.Select((kind, number) =>
        {
            var (sin, cos) = MathF.SinCos(MathF.PI + number * 2.4f);
            return (Kinds[kind], middle + new Vector2(sin, cos) * Gap * MathF.Sqrt(number));
        }))).Get<Squad>()!;
    }

    /// <summary>It is seen from afar, and often a long way off for those who walk.</summary>
    /// <param name="heap">The gold beside the chest.</param>
    public void Prize(Vector2 chest, Vector2 heap)
    {
        var isAfloat = IsWet(heap) && !Land.IsOnDeck(heap);
        Put(Regalia.Heap, heap.X, heap.Y, 20, 0.8f, isAfloat ? Ice.Top : 0.04f, new Material { OwnLight = 0.3f }, onSea: isAfloat);
        // Each row of the table brings one of its own, once.
        Put(Pickups.Chest($"{_island.Scene}_{_row.IslandId}_prize", Amount("RegularCoins", _row.Rewards[0].GetPrize()),
            Amount("Token", 25), Amount("KeyGold", 1)), chest);
        var aside = (heap - chest) * 2 / 3;
        Put(new SceneObject("Shine")
        {
            Components = { new PrizeShine() },
            Children =
            {
                new SceneObject("Sparkles")
                {
                    Transform = { LocalPosition = new Vector3(aside.X, 0.8f, aside.Y) },
                    Components =
                    {
                        new ParticleEmitter(Particles.Sparkles with { Burst = 0, Rate = 14, Area = new Vector3(1.3f, 0.5f, 1) }),
                    },
                },
                new SceneObject("Glow")
                {
                    Transform = { LocalPosition = new Vector3(aside.X, 0.9f, aside.Y) },
                    Components = { new Halo(2.2f, 2.2f, Color.Hex("#FFC23A").WithAlpha(0.34f)) { Flicker = 0.12f } },
                },
            },
        }, chest);
    }

    /// <summary>A hut with something in it. Burnt poles stay where it has stood.</summary>
    public void Tent(int kind, float x, float z, float turn, float size = 1) => _buildings.Target("tent",
        new Looks(CampGear.Tent(kind), turn, size) { Ruin = Remains.Tent }, x, z, Health(150), Loot());

    /// <summary>
    /// Its towers and what is between them are one thing: none of them hangs in the air while others are gone.
    /// </summary>
    public SceneObject Gate(IReadOnlyList<Mesh> parts, Vector2 place, float turn = 180)
    {
        SceneObject? gate = null;
        foreach (var part in parts)
        {
            var piece = Put(part, place.X, place.Y, turn);
            if (gate is null)
                gate = piece;
            else
                piece.SetParent(gate, keepWorldPlace: true);
        }

        Battlements.ManGate(gate!, parts);
        _buildings.HasGatehouse = true;
        return gate!;
    }

    /// <summary>An archer stands on it, and falls with it.</summary>
    /// <param name="top">How high he stands.</param>
    public void Tower(Mesh model, float x, float z, float turn, float top, float size = 1, Mesh? ruin = null)
    {
        var archer = Assets.Get<Template<CharacterView>>(UnitTemplates.Folder + "EnemyTowerArcher").Build();
        Put(archer.Object, new Vector2(x, z), 180);
        archer.Transform.LocalPosition += new Vector3(0, top * size, 0);
        var looks = new Looks(model, turn, size) { Ruin = ruin ?? Remains.Timber, Floor = top * size };
        _buildings.Target("tower", looks, x, z, Health(220), Loot(), archer);
    }

    /// <summary>Its bowman is safe behind the battlements: only the tower itself can be beaten.</summary>
    public void StoneTower(Mesh model, float x, float z, float turn, float top) =>
        _buildings.StoneTower(new Looks(model, turn, 1) { Ruin = Remains.Stones }, x, z, Health(250),
            Loot(), top, _row.EnemyAttackMultiplier);

    /// <summary>Their commander's seat: when it falls, all of them give up.</summary>
    public void Seat(Mesh model, float x, float z, float turn)
    {
        var seat = _buildings.Target("seat", new Looks(model, turn, 1) { Ruin = Remains.Stones }, x, z, Health(900), Loot(),
            role: new OcCastleMainLevel
            {
                SoundVictory = SoundFx.Get("Horn"),
                VictoryFx = MomentEffects.Celebration.Build().Object,
            });
        // The key to his chest hung on the commander's belt.
        seat.Object.Add(new OcGiveItemOnDestroy
        {
            Component = new()
            {
                Values = new() { NotificationType = ENotificationType.Indicator, Currencies = [Amount("KeySilver", 1)] },
            },
        });
    }

    /// <summary>Brings back the fallen of a squad until it burns.</summary>
    /// <param name="exit">From its middle to where they come out; to the south if nothing is said.</param>
    public SceneObject Infirmary(Mesh model, float x, float z, float turn, Squad squad, float size = 1,
        Vector2? exit = null) => _buildings.Infirmary(new Looks(model, turn, size) { Ruin = Remains.Tent }, x, z,
        Health(300), Loot(), squad, exit ?? new(0, -2.4f)).Object;

    /// <summary>Closes the way until it has fallen. What it was made of is worth picking up.</summary>
    /// <param name="others">Fall with it.</param>
    internal Bulwark Barrier(Mesh model, float x, float z, float turn, float health, float size = 1,
        Mesh? ruin = null, params OcBuildingTarget[] others)
    {
        var barrier = Bar(new Looks(model, turn, size) { Ruin = ruin ?? Remains.Timber }, x, z, health, isFirm: false, others);
        _aim ??= barrier.Object;
        return barrier;
    }

    /// <summary>A hedge across the way, or bales. From the eleventh island on archers stand behind it.</summary>
    /// <param name="others">Fall with it.</param>
    public void Thorns(Mesh model, float x, float z, float turn, Mesh? ruin = null, params OcBuildingTarget[] others)
    {
        var hedge = Barrier(model, x, z, turn, IsHard ? 70 : 180, ruin: ruin, others: others);
        if (IsHard)
            Guard(hedge);
    }

    /// <summary>Archers behind it shoot at whoever comes near.</summary>
    internal void Guard(Bulwark barrier) => _buildings.Guard(barrier, _row.EnemyAttackMultiplier, _island.Quiet);

    /// <summary>A gate that nobody can beat down, and behind it the winch that opens it.</summary>
    /// <param name="others">Fall with it.</param>
    public void FirmGate(Mesh model, Vector2 place, Vector2 winch, float size = 1, params OcBuildingTarget[] others) =>
        FirmGate(new Looks(model, 180, size) { Ruin = Remains.Stones }, place, winch, others);

    /// <inheritdoc cref="FirmGate(Mesh, Vector2, Vector2, float, OcBuildingTarget[])"/>
    internal void FirmGate(Looks looks, Vector2 place, Vector2 winch, params OcBuildingTarget[] others)
    {
        // Bolts are for those behind it.
        _aim ??= Put(new SceneObject("Behind the gate"), place + new Vector2(0, 4.6f));
        var gate = Bar(looks, place.X, place.Y, 1000, isFirm: true, others);
        Guard(gate);
        foreach (var aside in others.OfType<Bulwark>())
            Guard(aside);
        Planting.LayZones(Put(GateWinch.Build(Dress(Palisades.Winch), gate), winch), Land);
    }

    private Bulwark Bar(Looks looks, float x, float z, float health, bool isFirm,
        params OcBuildingTarget[] others) =>
        _buildings.Barrier(looks, x, z, Health(health), new OcDropCurrencyOnDestroy
        {
            Component = new()
            {
                Values = new()
                {
                    Currencies = [Amount(looks.Ruin == Remains.Stones ? "Stone" : "Wood", BarrierGoods)],
                    MaxInDrop = 5,
                    SpawnOffset = Vector3.UnitY,
                    RandomRadius = 1,
                },
            },
        }, isFirm, others);

    /// <summary>Keeps a side way shut until the battle has begun. It is quickly beaten, and falls with the wall.</summary>
    internal Bulwark Blockade(float x, float z, float turn, float size = 1) =>
        Bar(new Looks(Models.Raiders.Barriers.Barricade, turn, size) { Ruin = Remains.Timber }, x, z, 40, isFirm: false);

    /// <summary>Late in a battle, before the last of them.</summary>
    /// <param name="isGuarded">On his first islands nobody shoots at those who beat it down.</param>
    internal Bulwark LastBarricade(float x, float z, float turn = 180, float size = 1, bool isGuarded = true)
    {
        var barricade = Blockade(x, z, turn, size);
        if (isGuarded)
            Guard(barricade);
        return barricade;
    }

    /// <summary>
    /// Behind its parapet nobody is seen from below. One has to come up the stair, which lies open as soon as its barricade has
    /// fallen.
    /// </summary>
    internal void Shelter(Hill terrace, Bulwark barricade)
    {
        const int Sides = 24;
        const float Parapet = 1.3f;
        for (var i = 0; i < Sides; i++)
        {
            var angle = i * MathF.Tau / Sides;
            var (x, z) = MathF.SinCos(angle);
            var place = new Vector2(terrace.X, terrace.Z) + new Vector2(x, z) * (terrace.Top - 0.3f);
            var side = Put(new SceneObject("Parapet")
            {
                Components = { new BoxCollider { Size = new Vector3(terrace.Top * MathF.Tau / Sides + 0.2f, 2 * Parapet, 0.2f) } },
            }, place, angle * 180 / MathF.PI);
            if (terrace.IsOnRamp(place, 0.5f))
                side.SetParent(barricade.Object, keepWorldPlace: true);
        }
    }

    /// <summary>It stands to the end. When all its guards have fallen, the hero takes it.</summary>
    /// <returns>What else belongs to it hangs on it.</returns>
    public SceneObject Keep(float x, float z, float size = 0.95f) =>
        _buildings.Keep(new Looks(_island.Stronghold, 180, size), _island.Sky, new Vector2(x, z), _island.Gate,
            _island.FirstLook, Aim, Loot());

    /// <summary>A sword that the hero may draw.</summary>
    public void WeaponStand(float x, float z) =>
        Settle(Outposts.WeaponStand.Build(Assets), new Vector2(x, z));

    /// <summary>Islanders who join whoever asks them.</summary>
    /// <param name="muster">Where they line up: a squad has to get away from there.</param>
    public void Recruits(string soldier, int men, float x, float z, Vector2 muster) =>
        Settle(RecruitCamp.Build(Assets, soldier, men, muster: muster - new Vector2(x, z)), new Vector2(x, z));

    /// <summary>Soldiers who have waited for a ship.</summary>
    public void Castaways(string soldier, int men, float x, float z) =>
        Settle(Outposts.Castaways.Build(Assets, soldier, men), new Vector2(x, z));

    /// <summary>New soldiers, who may be trained further, and the forge that hardens their steel.</summary>
    public void Training(IEnumerable<string> soldiers, int men, Vector2 camp, Vector2 forge)
    {
        var barracks = TrainingCamp.Build(Assets, soldiers, men,
            Amount("RegularCoins", (int)(_row.Rewards[0].Stars3 * SoldierShare)), $"{_island.Scene}_camp");
        foreach (var look in barracks.GetAllInChildren<MeshRenderer>(withInactive: true))
            look.Tint = Color.Lerp(Color.White, _island.GoodsTint, 0.7f);
        foreach (var part in Put(barracks, camp).Children)
            Planting.LayZones(part, Land);
        Settle(Forge.Build(Assets), forge);
    }

    /// <summary>Goods of the island that the hero takes home.</summary>
    public void Harvest(string kind, params (float X, float Z)[] places)
    {
        foreach (var (x, z) in places)
        {
            var thing = Put(_harvestables.Make(kind).Object, new Vector2(x, z), x * 40);
            foreach (var look in thing.GetAllInChildren<MeshRenderer>(withInactive: true))
                (look.Mesh, look.Tint) = (Dress(look.Mesh), _island.GoodsTint);
        }
    }

    /// <summary>For whoever looks around.</summary>
    public void Chest(float x, float z)
    {
        Put(Pickups.Chest($"{_island.Scene}_chest_{_row.IslandId}",
            Amount("RegularCoins", _row.Rewards[0].GetFind()), Amount("Token", 2)), new Vector2(x, z));
    }

    /// <summary>Their banners beside the way, no larger than leaves a fight to be seen.</summary>
    public void Standards(params (float X, float Z)[] places)
    {
        foreach (var (x, z) in places)
            Put(CampGear.Standard, x, z, 180, 0.75f);
    }

    /// <summary>Gulls that circle off the coast: place and height.</summary>
    public void Gulls(params (float X, float Z, float Up)[] places) =>
        _gulls.AddRange(places.Select(static place => new Vector3(place.X, place.Up, place.Z)));

    /// <summary>When all else stands there, they can keep clear of it.</summary>
    internal void LetGullsFly() => _gulls.ForEach(place => Levels.Gulls.AddOffCoast(this, place));

    /// <summary>Each island has a view of its own, in the light and the leaves of its season.</summary>
    public override void Horizon()
    {
        Mesh[] known = [Islets.Keep, Islets.Rocks, Islets.Pines, Islets.Rocks, Islets.Pines];
        var isle = _island.Number;
        for (var i = 0; i < 5; i++)
        {
            // Round the north, where the camera looks.
            var (sin, cos) = MathF.SinCos((-0.68f + 0.34f * i + 0.24f * (Chance.At(isle, i, 1, 6) - 0.5f)) * 1.1f);
            var islet = Planting.Stand(Dress(known[(i * (1 + isle % 2) + isle) % known.Length]),
                new Vector3(sin, 0, cos) * (80 + 50 * Chance.At(isle, i, 2, 6)), 360 * Chance.At(isle, i, 3, 6));
            islet.Transform.LocalScale = new Vector3(0.5f + 0.25f * Chance.At(isle, i, 4, 6));
            Scene.Add(islet);
        }
    }

    private void Settle(SceneObject outpost, Vector2 place) => Planting.LayZones(Put(outpost, place), Land);

    private float Health(float usual) => usual * Math.Max(1, _row.EnemyHPMultiplier);

    private IReadOnlyList<CurrencyAmount> Loot() =>
        [Amount("RegularCoins", Math.Max(2, (int)(_row.Rewards[0].Stars3 * CampShare)))];

    private CurrencyAmount Amount(string currency, int amount) =>
        new(Assets.Get<CurrencyData>($"Game/Currency/{currency}"), amount);
}
