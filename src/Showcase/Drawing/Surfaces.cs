/*
 * Fills the floor with a grid of boxes that share one mesh, built here by hand. Build calls Box
 * once and creates a scene object for each place in the grid.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;

namespace Showcase.Drawing;

public sealed class Surfaces : Exhibit
{
    public override string Group => "Drawing";

    public override void Build(Scene scene)
    {
        var mesh = Box();
        // Nine by nine places give 81 boxes, from -6 to 6 on both axes. The turn depends on x
        // alone, from -40 to 40 degrees, so light meets each column at another angle.
        for (var x = -4; x < 5; x++)
            for (var z = -4; z < 5; z++)
                scene.Add(new SceneObject("Box")
                {
                    Transform = { LocalPosition = new Vector3(x * 1.5f, 0, z * 1.5f), LocalEulerAngles = new Vector3(0, x * 10, 0) },
                    Components = { new MeshRenderer(mesh) { Tint = Color.Hex("#8CCB5E") } },
                });
    }

    /// <summary>
    /// Gives a cube of side 1 around the origin, with 24 vertices and 36 indices. Corners are not
    /// shared between faces, because each face needs its own normal.
    /// </summary>
    internal static Mesh Box()
    {
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        foreach (var normal in new[] { Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ })
        {
            // Shifting the components of an axis gives another axis at a right angle: X becomes Z,
            // and the cross product then gives -Y.
            var u = new Vector3(normal.Y, normal.Z, normal.X);
            var v = Vector3.Cross(normal, u);
            var first = (ushort)vertices.Count;
            foreach (var (a, b) in new[] { (-1, -1), (1, -1), (1, 1), (-1, 1) })
                vertices.Add(new Vertex((normal + u * a + v * b) / 2, normal, uint.MaxValue));
            // Two triangles per face, 0-1-2 and 0-2-3, counted from the first vertex of this face.
            indices.AddRange([first, (ushort)(first + 1), (ushort)(first + 2), first, (ushort)(first + 2), (ushort)(first + 3)]);
        }

        return new Mesh("box", [.. vertices], [.. indices]);
    }
}
