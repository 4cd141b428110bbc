using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;

namespace Showcase.Drawing;

/// <summary>An islet in the sea: ground, foam, depth and the shadows on it.</summary>
public sealed class Shore : Exhibit
{
    public override string Group => "Drawing";

    public override void Build(Scene scene)
    {
        scene.Add(new SceneObject("Ground") { Components = { new MeshRenderer(Ground()) } });
        scene.Add(new SceneObject("Sea")
        {
            Components = { new WaterSurface(new ShoreField(new(-30), new(60), 0.25f, at => Height(at) > 0)) },
        });
        var mesh = Surfaces.Box();
        for (var i = 0; i < 14; i++)
        {
            var place = new Vector2(MathF.Sin(i * 2.4f), MathF.Cos(i * 2.4f)) * (1 + i * 0.35f);
            scene.Add(new SceneObject("Box")
            {
                Transform =
                {
                    LocalPosition = new Vector3(place.X, Height(place) + 0.5f + i % 3 * 0.5f, place.Y),
                    LocalEulerAngles = new Vector3(0, i * 25, 0),
                    LocalScale = new Vector3(1, 1 + i % 3, 1),
                },
                Components =
                {
                    new MeshRenderer(mesh) { Tint = Color.Hex(i % 2 == 0 ? "#F6EAD2" : "#3F7FE0") },
                },
            });
        }
    }

    private static float Height(Vector2 at) =>
        Math.Clamp((7.5f + 1.3f * MathF.Sin(at.X * 0.7f) + MathF.Cos(at.Y * 0.9f + at.X * 0.2f) - at.Length()) * 0.3f,
            -1.5f, 0.6f);

    private static Mesh Ground()
    {
        const int Cells = 80;
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        for (var i = 0; i < Cells * Cells; i++)
        {
            var at = new Vector2(i % Cells - Cells / 2, i / Cells - Cells / 2) * 0.35f;
            var height = Height(at);
            var slope = new Vector3(height - Height(at + new Vector2(0.1f, 0)), 0.1f,
                height - Height(at + new Vector2(0, 0.1f)));
            vertices.Add(new Vertex(new Vector3(at.X, height, at.Y), Vector3.Normalize(slope),
                Color.Hex(height > 0.35f ? "#8CCB5E" : "#F0DDA2").ToRgba8()));
            if (i % Cells == Cells - 1 || i / Cells == Cells - 1)
                continue;
            indices.AddRange([(ushort)i, (ushort)(i + Cells), (ushort)(i + 1)]);
            indices.AddRange([(ushort)(i + 1), (ushort)(i + Cells), (ushort)(i + Cells + 1)]);
        }

        return new Mesh("islet", [.. vertices], [.. indices]);
    }
}
