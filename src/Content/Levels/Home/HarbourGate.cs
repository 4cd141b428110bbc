using Content.Places;
using Game.Goods;
using Game.World;

namespace Content.Levels;

/// <summary>
/// Between the holm and the landing stage. Nobody goes to sea with wool on his back: it stays ashore and waits for the
/// hero to come back.
/// </summary>
internal static class HarbourGate
{
    /// <summary>Where the way to the ship begins, as wide as it is.</summary>
    private const float Shore = -31.3f;
    private static readonly (float West, float East) Way = (-4, 6);

    /// <summary>Higher than the hills and the castle's terrace.</summary>
    private const float Height = 8;

    /// <summary>Beside the way, before the flowers.</summary>
    private static readonly Vector2 Bales = new(-1, -29.6f);

    public static void AddTo(LevelBuilder level)
    {
        TriggerZone[] holm = [Land(-60, 60, Shore, 60), Land(-60, Way.West, -60, 0), Land(Way.East, 60, -60, 0)];
        var bales = new SceneObject("Left ashore");
        level.Put(bales, Bales);
        level.Scene.Add(new SceneObject("Harbour gate")
        {
            Components = { new LootDropTriggerZone { TriggerZones = holm, LootDropPoints = [bales.Transform] } },
            Children = { holm.Select(static part => part.Object) },
        });
    }

    private static TriggerZone Land(float west, float east, float south, float north)
    {
        var zone = ZoneKinds.Range(east - west, north - south, "Holm");
        zone.Transform.LocalPosition = new Vector3((west + east) / 2, 0, (south + north) / 2);
        zone.BoxCollider!.Size = zone.BoxCollider.Size with { Y = Height };
        return zone;
    }
}
