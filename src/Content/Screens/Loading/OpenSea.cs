/*
 * Builds a stretch of open water with an island, rocks, gulls and clouds, all of them children of
 * one sea object. Build takes the mesh from Waves, which gets the shape from Water, colours it by
 * distance and height, and keeps it, so that later calls share it. Distances are measured from an
 * eye at z = 51, and what is farther away has a smaller z.
 */
using System.Numerics;
using Content.Levels;
using Content.Models;
using Content.Models.Wilds;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;

namespace Content.Screens;

/// <summary>Waves up to the horizon, with the holm that one has left behind and what else lies on the way.</summary>
internal static class OpenSea
{
    /// <summary>Units from the eye to where the waves begin, and how much farther off each row of them lies.</summary>
    private const float Near = 15, Step = 1.08f;

    /// <summary>From there to the ship.</summary>
    private const float Eye = 51;

    /// <summary>
    /// The last row lies 15 * 1.08^53, or about 886 units, from the eye. Water also computes its
    /// point indices from Columns.
    /// </summary>
    private const int Rows = 54, Columns = 26;

    private static readonly Color Deep = Color.Hex("#1674B8"), Middle = Color.Hex("#2FA6D6"), Far = Color.Hex("#A5E4EE");

    /// <summary>It widens like the view, so that no wave is made that nobody sees.</summary>
    private static Mesh Waves => field ??= Water().Flat().Paint(static (point, _) =>
    {
        // Reverses z = Eye - away from Water, which gives the distance from the eye again: 57
        // units become 0.3, and 190 or more become 1.
        var away = Math.Clamp((Eye - point.Z) / 190, 0, 1);
        // Both branches give Middle at 0.3, so no seam is visible there.
        var water = away < 0.3f ? Color.Lerp(Deep, Middle, away / 0.3f) : Color.Lerp(Middle, Far, (away - 0.3f) / 0.7f);
        // Only points above 0 become lighter. From a height of 0.25 on, the share of white stays
        // at 0.4.
        return Color.Lerp(water, Color.White, Math.Clamp(point.Y * 1.6f, 0, 0.4f));
    }).ToMesh("Open sea", Finish.Loose with { Darkening = 0 });

    public static SceneObject Build()
    {
        var sea = new SceneObject("Open sea") { Components = { new MeshRenderer(Waves) { CastsShadow = false } } };
        var holm = Postcard.Build();
        (holm.Transform.LocalPosition, holm.Transform.LocalScale) = (new Vector3(17, -0.3f, -120), new Vector3(0.62f));
        sea.Add(holm);
        Put(Islets.Rocks, -11.5f, 0, -50, 30, 0.5f);
        Put(Islets.Pines, 2, 0, -260, 0, 0.8f);
        Put(Islets.Keep, -21, 0, -210, 0, 0.75f);
        foreach (var (x, y, z, size) in (ReadOnlySpan<(float, float, float, float)>)[(-6, 8, -30, 1.1f), (-9, 9.4f, -40, 1),
            (8, 10, -60, 1.2f)])
            Put(Beasts.Gull(flies: true), x, y, z, 110, size);
        foreach (var (x, y, size, kind) in (ReadOnlySpan<(float, float, float, int)>)[(16, 19, 0.7f, 0), (-9, 22, 0.9f, 1),
            (-30, 17, 0.6f, 2)])
            Put(HomeLife.Clouds[kind], x, y, -200, 0, size, new Material { OwnLight = 0.75f });
        return sea;

        // Adds the object to the sea of this call. The size applies to all three axes.
        void Put(Mesh mesh, float x, float y, float z, float turn, float size, Material? material = null) =>
            sea.Add(new SceneObject(mesh.Name)
            {
                Transform =
                {
                    LocalPosition = new Vector3(x, y, z),
                    LocalEulerAngles = new Vector3(0, turn, 0),
                    LocalScale = new Vector3(size),
                },
                Components = { new MeshRenderer(mesh) { Material = material ?? Material.Plain } },
            });
    }

    private static Shape Water()
    {
        var water = new Shape();
        var away = Near;
        for (var row = 0; row < Rows; row++, away *= Step)
        {
            for (var column = 0; column < Columns; column++)
            {
                // Odd rows are shifted by half a column, so that the points don't line up. The
                // factor away widens the rows: the first runs from -6.63 to 6.12.
                var x = (column + 0.5f * (row % 2) - Columns / 2f) * away * 0.034f;
                var z = Eye - away;
                // Lies between -2 and 2, so it raises or lowers a point by 0.18 at most.
                var swell = MathF.Sin(x * 0.7f + z * 0.5f) + MathF.Sin(z * 0.9f - x * 0.3f);
                water.Point(new Vector3(x, 0.09f * swell + 0.2f * Chance.At(row, column, 5, 1) - 0.1f, z));
                // These points have no previous row or column to join. They must still be added
                // before this check, since the indices below count them.
                if (row == 0 || column == 0)
                    continue;
                // Index of the point just added. In row 1, column 1 it is 27, and the quad joins
                // 0, 1, 27 and 26.
                var at = row * Columns + column;
                water.Quad(at - Columns - 1, at - Columns, at, at - 1, 0);
            }
        }

        return water;
    }
}
