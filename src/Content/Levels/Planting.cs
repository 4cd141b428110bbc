using Content.Models;
using Content.Places;
using Game.Buildings;
using Game.World;

namespace Content.Levels;

/// <summary>Places trees, rocks and other models.</summary>
public static class Planting
{
    /// <summary>Height of the foam above the water.</summary>
    private const float FoamHeight = 0.03f;

    /// <summary>Unaffected by shadows, like the surf along the shore.</summary>
    private static readonly Material Foam = new() { Emission = 0.9f };

    private static readonly (char Letter, string Name)[] Plants =
    [
        (MapLegend.Oak, "Oak"), (MapLegend.Pine, "Pine"), (MapLegend.Blossom, "Blossom"), (MapLegend.Rock, "Rock"),
    ];

    /// <summary>Height of a stone's edge above level ground, in world units.</summary>
    private const float EdgeHeight = 0.07f;

    /// <summary>
    /// Points at which the ground below a stone is measured: at its edge and halfway to its centre, in multiples of its
    /// radius.
    /// </summary>
    private static readonly Vector2[] SamplePoints = [.. Enumerable.Range(0, 18).Select(static i =>
        new Vector2(MathF.Cos(i * MathF.PI / 9), MathF.Sin(i * MathF.PI / 9)) * (i % 3 == 0 ? 0.45f : 0.9f))];

    /// <param name="hasRoom">Returns whether a plant at this position wouldn't be in the way. Others are left out.</param>
    internal static void Plant(Scene scene, Landscape land, Harvestables harvestables, Func<Vector2, bool> hasRoom)
    {
        foreach (var (letter, name) in Plants)
        {
            foreach (var place in land.Map.Places(letter))
            {
                var (where, turn, size, tint) = Vary(place, letter);
                if (!hasRoom(where))
                    continue;

                var plant = harvestables.MakeWild(name);
                foreach (var look in plant.Object.GetAllInChildren<LevelView>(withInactive: true))
                {
                    look.Transform.LocalEulerAngles = new Vector3(0, turn, 0);
                    look.Transform.LocalScale = new Vector3(size);
                    foreach (var stage in look.Object.GetAllInChildren<MeshRenderer>(withInactive: true))
                        stage.Tint = tint;
                }

                plant.Transform.LocalPosition = land.OnGround(where);
                scene.Add(plant.Object);
            }
        }
    }

    /// <summary>Varies position, rotation, size and colour, so that trees neither form rows nor look identical.</summary>
    public static (Vector2 Place, float Turn, float Size, Color Tint) Vary(Vector2 place, char letter)
    {
        var x = (int)place.X;
        var z = (int)place.Y;
        var aside = new Vector2(Chance.At(x, z, 1, 4) - 0.5f, Chance.At(x, z, 2, 4) - 0.5f) * 1.2f;
        var kind = Chance.At(x, z, 3, 4);
        var tint = letter is not (MapLegend.Oak or MapLegend.Pine) ? Color.White
            : kind < 0.28f ? Color.Hex("#FFF2A0") : kind < 0.5f ? Color.Hex("#CDEEDC") : kind < 0.6f
                ? Color.Hex("#FFE0A8") : Color.White;
        return (place + aside, Chance.At(x, z, 0, 1) * 360, 0.88f + 0.36f * Chance.At(x, z, 5, 4), tint);
    }

    /// <summary>
    /// Fits the zones around a building to the slope of the ground. Otherwise the ground would cover them, or feet would
    /// sink into them.
    /// </summary>
    internal static void LayZones(SceneObject building, Landscape land)
    {
        foreach (var zone in building.Children.Where(static child => child.Get<TriggerZone>() is not null))
        {
            var stone = zone.Get<AvoidedArea>();
            var place = zone.Transform.Position;
            var radius = stone?.Radius ?? 1;
            var ground = Array.ConvertAll(SamplePoints, spot => (Spot: spot * radius,
                Height: land.HeightAt(place.X + spot.X * radius, place.Z + spot.Y * radius)));

            // Uses the plane that fits best, raised so that the whole edge is visible.
            var slope = stone is null
                ? default
                : ground.Aggregate(Vector2.Zero, static (sum, at) => sum + at.Spot * at.Height)
                / ground.Sum(static at => at.Spot.X * at.Spot.X);
            var highest = ground.Max(at => at.Height - Vector2.Dot(at.Spot, slope));
            zone.Transform.Position = place with { Y = MathF.Max(ground.Average(static at => at.Height), highest - EdgeHeight) };
            zone.Transform.Rotation = Rotations.Euler(-Degrees(slope.Y), 0, Degrees(slope.X)) * zone.Transform.Rotation;
        }

        static float Degrees(float slope) => MathF.Atan(slope) * 180 / MathF.PI;
    }

    /// <summary>Adds foam around an object in the sea.</summary>
    /// <param name="foam">The colour of the surf along the shore.</param>
    internal static SceneObject WithSurf(this SceneObject sceneObject, Mesh mesh, Color foam, bool isShip = false)
    {
        var waterline = (FoamHeight - sceneObject.Transform.LocalPosition.Y) / sceneObject.Transform.LocalScale.Y;
        var lean = Rotations.Euler(sceneObject.Transform.LocalEulerAngles with { Y = 0 });
        Func<Mesh, Quaternion, float, Shape> ring = isShip ? Surf.AroundShip : Surf.Around;
        var surf = Baked.Once($"Surf round {mesh.Name} at {waterline:0.00}, {lean}",
            () => ring(mesh, lean, waterline).Paint(Color.White), Finish.Bright);
        sceneObject.Add(new SceneObject("Surf")
        {
            Transform = { LocalRotation = Quaternion.Inverse(lean) },
            Components = { new MeshRenderer(surf) { CastsShadow = false, Material = Foam, Tint = foam } },
        });
        return sceneObject;
    }

    internal static SceneObject Stand(Mesh mesh, Vector3 place, float turn) => new(mesh.Name)
    {
        Transform = { LocalPosition = place, LocalEulerAngles = new Vector3(0, turn, 0) },
        Components = { new MeshRenderer(mesh) },
    };
}
