using System.Numerics;
using Content.Buildings;
using Content.Levels;
using Content.Models.Raiders;
using Content.Outposts;
using Content.Places;
using Content.Units;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Storage;
using Game.Ecs.Game.Features.GiveItemOnDestroy;
using Game.Models.Character;
using Game.Models.Currency;
using Game.Models.Formation;
using Game.ObjectComponents.Buildings;
using Game.Settings.Tables;

namespace Content.Islands;

/// <summary>Puts down what raiders hold: camps, towers, what bars the way, and the keep.</summary>
public sealed class IslandBuilder : LevelBuilder
{
    /// <summary>Of what an island pays for three stars, a camp holds this share.</summary>
    private const float CampShare = 0.05f;

    /// <summary>Logs or stones.</summary>
    private const int BarrierGoods = 10;

    /// <summary>Between those who stand together.</summary>
    private const float Gap = 1.25f;

    private static readonly Dictionary<char, string> Kinds = new()
    {
        ['R'] = "EnemyRaider",
        ['H'] = "EnemyHunter",
        ['B'] = "EnemyBrute",
        ['C'] = "EnemyCaptain",
    };

    private readonly IslandsScheme _row;
    private readonly Island _island;
    private readonly EnemyBuildings _buildings;
    private readonly Harvestables _harvestables;
    private readonly List<Vector3> _gulls = [];

    internal IslandBuilder(Scene scene, Island island, IslandsScheme row)
        : base(scene, island.Land)
    {
        (_row, _island) = (row, island);
        _harvestables = new Harvestables(Assets);
        _buildings = new EnemyBuildings(this, island.Scene);
    }

    public override Color Foam => Color.Hex(_island.Weather.Foam);

    /// <summary>What bars the way first.</summary>
    public Vector2? Wall { get; private set; }

    /// <summary>Where one comes back to: more towers and more raiders.</summary>
    public bool IsHard => _row.IsHard;

    /// <summary>Units that belong together: who strikes at one has all of them against him.</summary>
    /// <param name="units">A letter each: raiders, hunters, brutes, captains. The first stand in front.</param>
    /// <param name="hard">When one comes back.</param>
    public Squad Camp(float x, float z, string units, string hard)
    {
        var (middle, kinds) = (new Vector2(x, z), IsHard ? hard : units);
        var band = Band.Of(Assets, Land, $"Band at {x}, {z}", kinds.Select((kind, number) =>
        {
            var (sin, cos) = MathF.SinCos(MathF.PI + number * 2.4f);
            return (Kinds[kind], middle + new Vector2(sin, cos) * Gap * MathF.Sqrt(number));
        }));
        return Scene.Add(band).Get<Squad>()!;
    }

    /// <summary>A tent with something in it. Burnt poles stay where it has stood.</summary>
    public void Tent(int kind, float x, float z, float turn, float size = 1) => _buildings.Target("tent",
        new Looks(CampGear.Tent(kind), turn, size) { Ruin = Remains.Tent }, x, z, Health(220), Loot());

    /// <summary>A ghost beside its solid twin would look odd: it fades as a whole.</summary>
    public void Gate(IEnumerable<Mesh> parts, Vector2 place, float turn = 180)
    {
        var placed = parts.Select(part => Put(part, place.X, place.Y, turn).Get<MeshRenderer>()!).ToList();
        foreach (var part in placed)
            part.Object.Add(new PartOfWhole(placed));
    }

    /// <summary>An archer stands on it, and falls with it.</summary>
    /// <param name="top">How high he stands.</param>
    public void Tower(Mesh model, float x, float z, float turn, float top, float size = 1, Mesh? ruin = null)
    {
        var archer = Assets.Get<Template<CharacterView>>(UnitTemplates.Folder + "EnemyTowerArcher").Build();
        Put(archer.Object, new Vector2(x, z), 180);
        archer.Transform.LocalPosition += new Vector3(0, top * size, 0);
        var looks = new Looks(model, turn, size) { Ruin = ruin ?? Remains.Timber, IsManned = true };
        _buildings.Target("tower", looks, x, z, Health(320), Loot(), archer);
    }

    /// <summary>Its bowman is safe behind the battlements: only the tower itself can be beaten.</summary>
    public void StoneTower(Mesh model, float x, float z, float turn, float top) =>
        _buildings.Tower(new Looks(model, turn, 1) { Ruin = Remains.Stones, IsManned = true }, x, z, Health(360),
            Loot(), top, _row.EnemyAttackMultiplier);

    /// <summary>Their commander's seat: when it falls, all of them give up.</summary>
    public void Seat(Mesh model, float x, float z, float turn)
    {
        var seat = _buildings.Target("seat", new Looks(model, turn, 1) { Ruin = Remains.Stones }, x, z, Health(900), Loot(),
            role: new OcCastleMainLevel());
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
    public SceneObject Infirmary(Mesh model, float x, float z, float turn, Squad squad, float size = 1) =>
        _buildings.Infirmary(new Looks(model, turn, size) { Ruin = Remains.Tent }, x, z, Health(300), Loot(), squad)
            .Object;

    /// <summary>Closes the way until it has fallen. What it was made of is worth picking up.</summary>
    public void Barrier(Mesh model, float x, float z, float turn, float health, float size = 1, Mesh? ruin = null)
    {
        Wall ??= new Vector2(x, z);
        _buildings.Barrier(new Looks(model, turn, size) { Ruin = ruin ?? Remains.Timber }, x, z, Health(health),
            new OcDropCurrencyOnDestroy
            {
                Component = new()
                {
                    Values = new()
                    {
                        Currencies = [Amount(ruin == Remains.Stones ? "Stone" : "Wood", BarrierGoods)],
                        MaxInDrop = 5,
                        SpawnOffset = Vector3.UnitY,
                        RandomRadius = 1,
                    },
                },
            });
    }

    /// <summary>It stands to the end. When all its guards have fallen, the hero takes it.</summary>
    public void Keep(float x, float z, float size = 0.95f) =>
        _buildings.Keep(new Looks(_island.Stronghold, 180, size), _island.FallsTo, new Vector2(x, z), _island.Gate,
            _island.Muster + new Vector2(0, 4));

    /// <summary>A sword that the hero may draw.</summary>
    public void WeaponStand(float x, float z) =>
        Settle(Outposts.WeaponStand.Build(Assets), new Vector2(x, z));

    /// <summary>Islanders who join whoever asks them.</summary>
    public void Recruits(string soldier, int men, float x, float z) =>
        Settle(RecruitCamp.Build(Assets, soldier, men), new Vector2(x, z));

    /// <summary>Soldiers who have waited for a ship.</summary>
    public void Castaways(string soldier, int men, float x, float z) =>
        Settle(Outposts.Castaways.Build(Assets, soldier, men), new Vector2(x, z));

    /// <summary>New soldiers, who may be trained further, and the forge that hardens their steel.</summary>
    public void Training(IEnumerable<string> soldiers, int men, Vector2 camp, Vector2 forge)
    {
        var barracks = TrainingCamp.Build(Assets, soldiers, men, $"{_island.Scene}_camp");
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
                look.Tint = _island.GoodsTint;
        }
    }

    /// <summary>For whoever looks around.</summary>
    public void Chest(float x, float z)
    {
        Put(Pickups.Chest($"{_island.Scene}_chest_{_row.IslandId}",
            Amount("RegularCoins", Math.Max(8, _row.Rewards[0].Stars3 / 10)), Amount("Token", 2)), new Vector2(x, z));
    }

    /// <summary>Their banners beside the way.</summary>
    public void Standards(params (float X, float Z)[] places)
    {
        foreach (var (x, z) in places)
            Put(CampGear.Standard, x, z, 180);
    }

    /// <summary>Gulls that circle off the coast: place and height.</summary>
    public void Gulls(params (float X, float Z, float Up)[] places) =>
        _gulls.AddRange(places.Select(static place => new Vector3(place.X, place.Up, place.Z)));

    /// <summary>When all else stands there, they can keep clear of it.</summary>
    internal void LetGullsFly() => _gulls.ForEach(place => Levels.Gulls.AddOffCoast(this, place));

    private void Settle(SceneObject outpost, Vector2 place) => Planting.LayZones(Put(outpost, place), Land);

    private float Health(float usual) => usual * Math.Max(1, _row.EnemyHPMultiplier);

    private IReadOnlyList<CurrencyAmount> Loot() =>
        [Amount("RegularCoins", Math.Max(2, (int)(_row.Rewards[0].Stars3 * CampShare)))];

    private CurrencyAmount Amount(string currency, int amount) =>
        new(Assets.Get<CurrencyData>($"Game/Currency/{currency}"), amount);
}
