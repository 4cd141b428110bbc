using System.Numerics;
using Content.Places;
using Engine.Drawing;
using Engine.Landscapes;
using Engine.Modelling;
using Engine.Scenes;
using Game.Models.GameZones;

namespace Content.Levels;

/// <summary>Puts trees, rocks and models where maps and lists want them.</summary>
internal static class Planting
{
    private static readonly (char Letter, string Name)[] Growing =
    [
        (MapLegend.Oak, "Oak"), (MapLegend.Pine, "Pine"), (MapLegend.Blossom, "Blossom"), (MapLegend.Rock, "Rock"),
    ];

    public static void Plant(Scene scene, Landscape land, Harvestables harvestables)
    {
        foreach (var (letter, name) in Growing)
        {
            foreach (var place in land.Map.Places(letter))
            {
                var plant = harvestables.Make(name);
                plant.LevelView.Transform.LocalEulerAngles =
                    new Vector3(0, Chance.At((int)place.X, (int)place.Y, 0, 1) * 360, 0);
                plant.Transform.LocalPosition = land.OnGround(place);
                scene.Add(plant.Object);
            }
        }
    }

    /// <summary>Lays the zones round a building onto the ground, which isn't even, so that nothing of them is covered.</summary>
    public static void LayZones(SceneObject building, Landscape land)
    {
        var root = building.Transform.LocalPosition;
        foreach (var zone in building.Children.Where(static child => child.Get<TriggerZone>() is not null))
        {
            var place = zone.Transform.LocalPosition;
            var highest = float.MinValue;
            for (var i = 0; i < 9; i++)
                highest = MathF.Max(highest, land.HeightAt(root.X + place.X + i % 3 - 1, root.Z + place.Z + i / 3 - 1));
            zone.Transform.LocalPosition = place with { Y = highest - root.Y };
        }
    }

    public static SceneObject Stand(Mesh mesh, Vector3 place, float turn) => new(mesh.Name)
    {
        Transform = { LocalPosition = place, LocalEulerAngles = new Vector3(0, turn, 0) },
        Components = { new MeshRenderer(mesh) },
    };
}
