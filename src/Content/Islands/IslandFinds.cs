using Content.Effects;
using Content.Levels;
using Content.Models.Landmarks;
using Content.Models.Wilds;
using Content.Outposts;
using Content.Places;
using Game.Battle;
using Game.Buildings;
using Game.Tables;

namespace Content.Islands;

/// <summary>Adds what the hero can find on an island: treasures, weapons, soldiers, and objects to harvest.</summary>
internal static class IslandFinds
{
    /// <summary>Price of a trained soldier, as a fraction of the island's reward for three stars.</summary>
    private const float SoldierPriceFraction = 0.02f;

    /// <summary>Adds a treasure: a chest and a heap of gold, which is visible from far away.</summary>
    /// <param name="heap">Position of the gold beside the chest.</param>
    public static void AddTreasure(this IslandBuilder level, Vector2 chest, Vector2 heap)
    {
        // The name includes the id of the table row, since an island can have two rows, each with its own chest.
        var treasure = Pickups.CreateChest($"{level.Island.Scene}_{level.TableRow.IslandId}_prize",
            level.Amount(GameData.REGULAR_COINS, level.TableRow.Rewards[0].GetCastleChestAmount()),
            level.Amount(GameData.TOKEN, 25),
            level.Amount("KeyGold", 1));
        level.Put(treasure, chest);
        level.AddGold(treasure, heap);

        var glowOffset = (heap - chest) * 2 / 3;
        treasure.Add(new SceneObject("Shine")
        {
            Components = { new TreasureGlow() },
            Children =
            {
                new SceneObject("Sparkles")
                {
                    Transform = { LocalPosition = new Vector3(glowOffset.X, 0.8f, glowOffset.Y) },
                    Components =
                    {
                        new ParticleEmitter(Particles.Sparkles with { Burst = 0, Rate = 14, Area = new Vector3(1.3f, 0.5f, 1) }),
                    },
                },
                new SceneObject("Glow")
                {
                    Transform = { LocalPosition = new Vector3(glowOffset.X, 0.9f, glowOffset.Y) },
                    Components = { new Halo(2.2f, 2.2f, Color.Hex("#FFC23A").WithAlpha(0.34f)) { Flicker = 0.12f } },
                },
            },
        });
    }

    /// <summary>
    /// Adds a heap of gold that belongs to a chest. A click on it sends the hero to the chest, and both disappear together.
    /// </summary>
    public static void AddGold(this IslandBuilder level, SceneObject chest, Vector2 position, float size = 0.8f)
    {
        var isAfloat = level.IsInSea(position) && !level.Land.IsOnDeck(position);
        var height = isAfloat ? Ice.Top : 0.04f;
        var material = new Material { Emission = 0.3f };
        var heap = level.Put(Regalia.Heap, position.X, position.Y, 20, size, height, material, onSea: isAfloat);
        heap.SetParent(chest, keepWorldPlace: true);
    }

    /// <summary>Adds a chest for players who explore the island.</summary>
    public static SceneObject AddChest(this IslandBuilder level, float x, float z)
    {
        var chest = Pickups.CreateChest($"{level.Island.Scene}_chest_{level.TableRow.IslandId}",
            level.Amount(GameData.REGULAR_COINS, level.TableRow.Rewards[0].GetOtherChestAmount()),
            level.Amount(GameData.TOKEN, 2));
        return level.Put(chest, new Vector2(x, z));
    }

    /// <summary>Adds a sword that the hero can pull out of its stone.</summary>
    public static void AddWeaponStand(this IslandBuilder level, float x, float z) =>
        level.PutOutpost(WeaponStand.Build(level.Assets), new Vector2(x, z));

    /// <summary>Adds islanders whom the hero can recruit.</summary>
    /// <param name="muster">Where they line up. There must be a path from there.</param>
    public static void AddRecruits(this IslandBuilder level, string soldier, int soldierCount, float x, float z, Vector2 muster)
    {
        var position = new Vector2(x, z);
        level.PutOutpost(RecruitCamp.Build(level.Assets, soldier, soldierCount, muster: muster - position), position);
    }

    /// <summary>Adds stranded soldiers who join the hero.</summary>
    public static void AddCastaways(this IslandBuilder level, string soldier, int soldierCount, float x, float z) =>
        level.PutOutpost(Castaways.Build(level.Assets, soldier, soldierCount), new Vector2(x, z));

    /// <summary>Adds barracks that train soldiers, and a forge that makes them stronger.</summary>
    public static void AddTrainingCamp(this IslandBuilder level, IEnumerable<string> soldiers, int soldierCount, Vector2 camp,
        Vector2 forge)
    {
        var price = level.Amount(GameData.REGULAR_COINS, (int)(level.TableRow.Rewards[0].Stars3 * SoldierPriceFraction));
        var barracks = TrainingCamp.Build(level.Assets, soldiers, soldierCount, price, $"{level.Island.Scene}_camp");
        foreach (var renderer in barracks.GetAllInChildren<MeshRenderer>(withInactive: true))
            renderer.Tint = Color.Lerp(Color.White, level.Island.GoodsTint, 0.7f);

        level.TrainingCamp = barracks.GetInChildren<OcProductionCharacter>()!.Get<BuildingView>();
        foreach (var part in level.Put(barracks, camp).Children)
            Planting.LayZones(part, level.Land);

        level.PutOutpost(Forge.Build(level.Assets), forge);
    }

    /// <summary>Adds objects that the hero can harvest, in the colours of the island.</summary>
    public static void AddHarvestables(this IslandBuilder level, string kind, params (float X, float Z)[] positions)
    {
        var harvestables = new Harvestables(level.Assets);
        foreach (var (x, z) in positions)
        {
            var sceneObject = level.Put(harvestables.Make(kind).Object, new Vector2(x, z), x * 40);
            foreach (var renderer in sceneObject.GetAllInChildren<MeshRenderer>(withInactive: true))
            {
                renderer.Mesh = level.InSeason(renderer.Mesh);
                renderer.Tint = level.Island.GoodsTint;
            }
        }
    }

    private static void PutOutpost(this IslandBuilder level, SceneObject outpost, Vector2 position) =>
        Planting.LayZones(level.Put(outpost, position), level.Land);
}
