using Content.Models;
using Content.Places;
using Game.Buildings;
using Game.World;

namespace Content.Levels;

/// <summary>Places trees, rocks and other models.</summary>
public static class Planting
{
    /// <summary>Height of the foam above the water, in world units.</summary>
    private const float FoamHeight = 0.03f;

    /// <summary>
    /// Material of the foam. It glows, so that shadows don't affect it, like the surf along the shore.
    /// </summary>
    private static readonly Material Foam = new() { Emission = 0.9f };

    /// <summary>The plants and rocks on a map, and their names as harvestable objects.</summary>
    private static readonly (char Letter, string Name)[] Plants =
    [
        (MapLegend.Oak, "Oak"), (MapLegend.Pine, "Pine"), (MapLegend.Blossom, "Blossom"), (MapLegend.Rock, "Rock"),
    ];

    /// <summary>Height of the edge of a zone's stone above level ground, in world units.</summary>
    private const float EdgeHeight = 0.07f;

    /// <summary>
    /// Points at which the ground below a stone is measured: at its edge and halfway to its centre, in multiples of its
    /// radius.
    /// </summary>
    private static readonly Vector2[] SamplePoints = [.. Enumerable.Range(0, 18).Select(static i =>
        new Vector2(MathF.Cos(i * MathF.PI / 9), MathF.Sin(i * MathF.PI / 9)) * (i % 3 == 0 ? 0.45f : 0.9f))];

    /// <summary>Adds the trees and rocks that are on the map of a level.</summary>
    /// <param name="hasSpace">Returns whether a plant at this position wouldn't be in the way. Others are left out.</param>
    internal static void Plant(Scene scene, Landscape land, Harvestables harvestables, Func<Vector2, bool> hasSpace)
    {
        foreach (var (letter, name) in Plants)
        {
            foreach (var cell in land.Map.Places(letter))
            {
                var (position, turn, size, tint) = Vary(cell, letter);
                if (!hasSpace(position))
                    continue;

                var plant = harvestables.MakeWild(name);
                foreach (var levelView in plant.Object.GetAllInChildren<LevelView>(withInactive: true))
                {
                    levelView.Transform.LocalEulerAngles = new Vector3(0, turn, 0);
                    levelView.Transform.LocalScale = new Vector3(size);
                    foreach (var renderer in levelView.Object.GetAllInChildren<MeshRenderer>(withInactive: true))
                        renderer.Tint = tint;
                }

                plant.Transform.LocalPosition = land.OnGround(position);
                scene.Add(plant.Object);
            }
        }
    }

    /// <summary>Varies position, rotation, size and colour, so that trees neither form rows nor look identical.</summary>
    /// <param name="cell">Position of the plant's letter on the map.</param>
    public static (Vector2 Position, float Turn, float Size, Color Tint) Vary(Vector2 cell, char letter)
    {
        var x = (int)cell.X;
        var z = (int)cell.Y;
        var offset = new Vector2(SeededRandom.At(x, z, 1, 4) - 0.5f, SeededRandom.At(x, z, 2, 4) - 0.5f) * 1.2f;
        var turn = SeededRandom.At(x, z, 0, 1) * 360;
        var size = 0.88f + 0.36f * SeededRandom.At(x, z, 5, 4);
        var tint = letter is MapLegend.Oak or MapLegend.Pine ? ChooseTint(SeededRandom.At(x, z, 3, 4)) : Color.White;
        return (cell + offset, turn, size, tint);
    }

    /// <param name="random">A random number from 0 to 1.</param>
    private static Color ChooseTint(float random) => random switch
    {
        < 0.28f => Color.Hex("#FFF2A0"),
        < 0.5f => Color.Hex("#CDEEDC"),
        < 0.6f => Color.Hex("#FFE0A8"),
        _ => Color.White,
    };

    /// <summary>
    /// Fits the zones around a building to the slope of the ground. Otherwise the ground would cover them, or feet would
    /// sink into them.
    /// </summary>
    internal static void LayZones(SceneObject building, Landscape land)
    {
        foreach (var zone in building.Children.Where(static child => child.Get<TriggerZone>() is not null))
        {
            var avoidedArea = zone.Get<AvoidedArea>();
            var position = zone.Transform.Position;
            var radius = avoidedArea?.Radius ?? 1;
            var samples = Array.ConvertAll(SamplePoints, point =>
            {
                var height = land.HeightAt(position.X + point.X * radius, position.Z + point.Y * radius);
                return (Offset: point * radius, Height: height);
            });

            // The zone gets the slope of the plane that fits best. It is raised so that its whole edge is visible.
            var slope = avoidedArea is null ? default : FitSlope(samples);
            var highest = samples.Max(sample => sample.Height - Vector2.Dot(sample.Offset, slope));
            var height = MathF.Max(samples.Average(static sample => sample.Height), highest - EdgeHeight);
            zone.Transform.Position = position with { Y = height };
            zone.Transform.Rotation = Rotations.Euler(-Degrees(slope.Y), 0, Degrees(slope.X)) * zone.Transform.Rotation;
        }

        static float Degrees(float slope) => MathF.Atan(slope) * 180 / MathF.PI;
    }

    /// <summary>Returns the slope of the plane through these points with the least error, along both axes.</summary>
    private static Vector2 FitSlope((Vector2 Offset, float Height)[] samples)
    {
        // The points are evenly spaced on circles, so the sum of the squares is the same along both axes.
        var sum = samples.Aggregate(Vector2.Zero, static (sum, sample) => sum + sample.Offset * sample.Height);
        return sum / samples.Sum(static sample => sample.Offset.X * sample.Offset.X);
    }

    /// <summary>Adds foam around an object in the sea.</summary>
    /// <param name="foam">The colour of the surf along the shore.</param>
    internal static SceneObject WithSurf(this SceneObject sceneObject, Mesh mesh, Color foam, bool isShip = false)
    {
        var waterline = (FoamHeight - sceneObject.Transform.LocalPosition.Y) / sceneObject.Transform.LocalScale.Y;
        var tilt = Rotations.Euler(sceneObject.Transform.LocalEulerAngles with { Y = 0 });
        Func<Mesh, Quaternion, float, Shape> createRing = isShip ? Surf.AroundShip : Surf.Around;
        var surf = Baked.Once($"Surf round {mesh.Name} at {waterline:0.00}, {tilt}",
            () => createRing(mesh, tilt, waterline).Paint(Color.White), Finish.Bright);
        sceneObject.Add(new SceneObject("Surf")
        {
            Transform = { LocalRotation = Quaternion.Inverse(tilt) },
            Components = { new MeshRenderer(surf) { CastsShadow = false, Material = Foam, Tint = foam } },
        });
        return sceneObject;
    }

    internal static SceneObject CreateObject(Mesh mesh, Vector3 position, float turn) => new(mesh.Name)
    {
        Transform = { LocalPosition = position, LocalEulerAngles = new Vector3(0, turn, 0) },
        Components = { new MeshRenderer(mesh) },
    };
}
