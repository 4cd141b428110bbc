using System.Numerics;
using Content.Places;
using Engine.Drawing;
using Engine.Landscapes;
using Engine.Modelling;
using Engine.Scenes;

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

    public static SceneObject Stand(Mesh mesh, Vector3 place, float turn) => new(mesh.Name)
    {
        Transform = { LocalPosition = place, LocalEulerAngles = new Vector3(0, turn, 0) },
        Components = { new MeshRenderer(mesh) },
    };
}
