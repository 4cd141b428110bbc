using Content.Models;

namespace Showcase;

/// <summary>A floor and a camera, for exhibits that don't have their own.</summary>
public static class Showroom
{
    private static readonly Mesh Floor =
        Shapes.Cylinder(1, 0.2f, 40, 0.03f).Up(-0.2f).Paint(Palette.Grass).ToMesh("Showroom", Finish.Loose);

    /// <param name="size">Width of the area that the camera shows, in world units.</param>
    /// <param name="height">Height of the point that the camera looks at.</param>
    /// <param name="pitch">Angle by which the camera looks down, in degrees.</param>
    public static void Furnish(Scene scene, float size, float height = 0.5f, float pitch = 24)
    {
        scene.Add(new SceneObject("Floor")
        {
            Transform = { LocalScale = new Vector3(size * 0.85f, 1, size * 0.85f) },
            Components = { new MeshRenderer(Floor) },
        });
        var angle = Rotations.Euler(pitch, 0, 0);
        scene.Add(new SceneObject("Camera")
        {
            Transform =
            {
                LocalRotation = angle,
                LocalPosition = new Vector3(0, height, 0) - Vector3.Transform(Vector3.UnitZ, angle) * size * 1.7f,
            },
            Components = { new VirtualCamera() },
        });
    }
}
