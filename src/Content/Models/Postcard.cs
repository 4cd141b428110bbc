/*
 * Assembles a small island scene from two meshes of its own and models that other classes provide.
 * Build returns a new object tree on each call, but the meshes in it are shared, so a change to a
 * mesh shows in every tree.
 */
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>A simplified home island with its castle, which is shown when the game starts.</summary>
public static class Postcard
{
    /// <summary>
    /// The grass starts at radius 9.3 and height 0.5, where the sand is already about 0.69 high.
    /// This overlap hides the lower edge of the grass despite its jitter.
    /// </summary>
    private static Mesh Land => field ??= new Shape
    {
        Lathe(30, (11, 0), (10.4f, 0.3f), (9, 0.8f)).Paint(Palette.Sand.Shade(0.92f), Palette.Sand),
        Lathe(30, (9.3f, 0.5f), (8.8f, 1.2f), (6.6f, 1.8f), (5.4f, 2.5f), (0, 2.6f)).Jitter(0.14f, 5)
            .Paint(Palette.DarkGrass, Palette.Grass),
    }.ToMesh("Postcard land", Finish.Loose);

    /// <summary>A separate mesh. Otherwise, the land would darken its edge.</summary>
    private static Mesh Shallows => field ??= new Shape
    {
        Lathe(40, (13, -0.06f), (0, -0.05f)).Paint(Color.Hex("#8FE9EC")),
        Lathe(40, (11.7f, -0.03f), (0, -0.02f)).Paint(Color.White),
    }.ToMesh("Postcard shallows", Finish.Loose);

    public static SceneObject Build()
    {
        var island = new SceneObject("Holm") { Components = { new MeshRenderer(Land), new MeshRenderer(Shallows) } };
        // The heights are set by hand to suit the profile of Land, and have to be adjusted when it
        // changes. The first house, for example, is 6.4 from the centre, where the ground is about
        // 1.9 high; at 1.75 it sinks in a little, which hides gaps on the slope.
        Put(Castle.Keep[Castle.Keep.Last], 0, 2.55f, -0.6f, 0, 0.92f);
        Put(Houses.House[2], -6, 1.75f, 2.2f, 24, 0.8f);
        Put(Houses.House[1], 6, 1.75f, 1.8f, -30, 0.8f);
        Put(Trees.Oak[0], -7.2f, 1.4f, -1.6f, 10, 1.05f);
        Put(Trees.Oak[0], 7.3f, 1.4f, -1.9f, 200, 0.95f);
        Put(Trees.Blossom[0], -4, 1.7f, 5, 60, 0.9f);
        Put(Trees.Blossom[0], 4.6f, 1.6f, 5.2f, 130, 1.05f);
        Put(Trees.Pine[0], -4.6f, 1.8f, -5, 0, 1.25f);
        Put(Trees.Pine[0], 5, 1.7f, -5, 80, 1.15f);
        Put(Trees.Pine[0], 1.8f, 1.7f, -6.4f, 30, 1);
        Put(Nature.Bush, -2.2f, 1.65f, 6.2f, 0, 1);
        Put(Nature.Bush, 7.6f, 1.2f, 3.6f, 90, 0.9f);
        return island;

        // Adds a child to the island, with the turn in degrees about Y. Children are named after
        // their mesh, so the three pines share one name.
        void Put(Mesh mesh, float x, float y, float z, float turn, float size) => island.Add(new SceneObject(mesh.Name)
        {
            Transform =
            {
                LocalPosition = new Vector3(x, y, z),
                LocalEulerAngles = new Vector3(0, turn, 0),
                LocalScale = new Vector3(size),
            },
            Components = { new MeshRenderer(mesh) },
        });
    }
}
