using Content.Places;
using Game.Goods;
using Game.World;

namespace Content.Levels;

/// <summary>
/// Takes the wool from the hero's back when he leaves for the landing stage. It stays ashore until he returns.
/// </summary>
internal static class HarbourGate
{
    /// <summary>Z coordinate at which the path to the ship begins.</summary>
    private const float PathStart = -31.3f;

    /// <summary>X coordinates of both edges of the path.</summary>
    private static readonly (float West, float East) PathEdges = (-4, 6);

    /// <summary>
    /// Height of the zones, in world units. It is more than that of the hills and the castle's terrace.
    /// </summary>
    private const float Height = 8;

    /// <summary>Position where the wool is put: beside the path, in front of the flowers.</summary>
    private static readonly Vector2 Bales = new(-1, -29.6f);

    public static void AddTo(LevelBuilder level)
    {
        // Everything north of the path to the ship, and the shore on both sides of it.
        TriggerZone[] homeZones =
        [
            CreateHomeZone(west: -60, east: 60, south: PathStart, north: 60),
            CreateHomeZone(west: -60, east: PathEdges.West, south: -60, north: 0),
            CreateHomeZone(west: PathEdges.East, east: 60, south: -60, north: 0),
        ];
        var bales = new SceneObject("Left ashore");
        level.Put(bales, Bales);
        level.Scene.Add(new SceneObject("Harbour gate")
        {
            Components = { new LootDropTriggerZone { TriggerZones = homeZones, LootDropPoints = [bales.Transform] } },
            Children = { homeZones.Select(static zone => zone.Object) },
        });
    }

    private static TriggerZone CreateHomeZone(float west, float east, float south, float north)
    {
        var zone = ZoneKinds.Range(east - west, north - south, "Holm");
        zone.Transform.LocalPosition = new Vector3((west + east) / 2, 0, (south + north) / 2);
        zone.BoxCollider!.Size = zone.BoxCollider.Size with { Y = Height };
        return zone;
    }
}
