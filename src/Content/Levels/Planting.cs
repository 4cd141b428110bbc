using System.Numerics;
using Content.Models;
using Content.Places;
using Engine.Drawing;
using Engine.Landscapes;
using Engine.Modelling;
using Engine.Navigation;
using Engine.Scenes;
using Game.Buildings;
using Game.World;

namespace Content.Levels;

/// <summary>Puts trees, rocks and models where maps and lists want them.</summary>
public static class Planting
{
    /// <summary>Units of ground round a stone that may not be higher than it.</summary>
    private const float Around = 0.3f;

    /// <summary>Foam lies so far above the water.</summary>
    private const float Ripple = 0.03f;

    /// <summary>The surf along the shore knows no shadows either.</summary>
    private static readonly Material Foam = new() { OwnLight = 0.9f };

    private static readonly (char Letter, string Name)[] Growing =
    [
        (MapLegend.Oak, "Oak"), (MapLegend.Pine, "Pine"), (MapLegend.Blossom, "Blossom"), (MapLegend.Rock, "Rock"),
    ];

    /// <param name="hasRoom">Leaves out what would stand in somebody's way.</param>
    internal static void Plant(Scene scene, Landscape land, Harvestables harvestables, Func<Vector2, bool> hasRoom)
    {
        foreach (var (letter, name) in Growing)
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

    /// <summary>No tree stands in a row with others, or is their twin.</summary>
    public static (Vector2 Place, float Turn, float Size, Color Tint) Vary(Vector2 place, char letter)
    {
        var (x, z) = ((int)place.X, (int)place.Y);
        var aside = new Vector2(Chance.At(x, z, 1, 4) - 0.5f, Chance.At(x, z, 2, 4) - 0.5f) * 1.2f;
        var kind = Chance.At(x, z, 3, 4);
        var tint = letter is not (MapLegend.Oak or MapLegend.Pine) ? Color.White
            : kind < 0.28f ? Color.Hex("#FFF2A0") : kind < 0.5f ? Color.Hex("#CDEEDC") : kind < 0.6f
                ? Color.Hex("#FFE0A8") : Color.White;
        return (place + aside, Chance.At(x, z, 0, 1) * 360, 0.88f + 0.36f * Chance.At(x, z, 5, 4), tint);
    }

    /// <summary>
    /// Lays the zones round a building onto the ground, which isn't even, so that nothing of them is covered.
    /// </summary>
    internal static void LayZones(SceneObject building, Landscape land)
    {
        var root = building.Transform.Position;
        foreach (var zone in building.Children.Where(static child => child.Get<TriggerZone>() is not null))
        {
            // What takes part in a zone is wider than its stone, and may reach over humps and walls.
            var size = new Vector3(zone.Get<SparedGround>() is { } stone ? 2 * stone.Radius + Around : 2);
            var place = zone.Transform.LocalPosition;
            var highest = float.MinValue;
            for (var i = 0; i < 25; i++)
            {
                highest = MathF.Max(highest, land.HeightAt(root.X + place.X + size.X * (i % 5 / 4f - 0.5f),
                    root.Z + place.Z + size.Z * (i / 5 / 4f - 0.5f)));
            }

            zone.Transform.LocalPosition = place with { Y = highest - root.Y };
        }
    }

    /// <summary>Foam round what stands in the sea.</summary>
    /// <param name="foam">As white as the surf along the shore.</param>
    internal static SceneObject WithSurf(this SceneObject thing, Mesh mesh, Color foam, bool isShip = false)
    {
        var waterline = (Ripple - thing.Transform.LocalPosition.Y) / thing.Transform.LocalScale.Y;
        Func<Mesh, float, Shape> ring = isShip ? Surf.AroundShip : Surf.Around;
        var surf = Baked.Once($"Surf round {mesh.Name} at {waterline:0.00}",
            () => ring(mesh, waterline).Paint(Color.White), Finish.Bright);
        thing.Add(new SceneObject("Surf")
        {
            Components = { new MeshRenderer(surf) { CastsShadow = false, Material = Foam, Tint = foam } },
        });
        return thing;
    }

    internal static SceneObject Stand(Mesh mesh, Vector3 place, float turn) => new(mesh.Name)
    {
        Transform = { LocalPosition = place, LocalEulerAngles = new Vector3(0, turn, 0) },
        Components = { new MeshRenderer(mesh) },
    };
}
