/*
 * Builds the remains of a wooden or stone tower as a stump, a heap and a crash effect, plus the
 * dark arch for an open gateway. Timber and Doorway build their meshes on first access and keep
 * them in static fields, so later readers share the same instances. Stone depends on the wall
 * colour and builds two new meshes on each call, so a caller that needs one colour repeatedly
 * should keep the result. DoorwaySize is entered by hand and has to follow the arch if that
 * changes.
 */
using System.Numerics;
using Content.Effects;
using Content.Models;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;
using Zindle.Vfx;
using static Engine.Modelling.Shapes;

namespace Content.Moments;

/// <summary>What a keep falls to.</summary>
/// <param name="Stump">Where a tower stood.</param>
/// <param name="Heap">Where it has fallen.</param>
/// <param name="Crash">Leaps up there.</param>
public sealed record Ruins(Mesh Stump, Mesh Heap, Template<VfxObject> Crash)
{
    /// <summary>Planks, cloth, and what was stored there.</summary>
    public static Ruins Timber => field ??= new Ruins(Posts(), Planks(), MomentEffects.TimberCrash);

    /// <summary>Behind a gate that is gone.</summary>
    public static Mesh Doorway => field ??= Card(Parts.Arch(0.95f, 2)).Paint(Color.Hex("#5A3A4E"), Palette.Ink)
        .ToMesh("Doorway", Finish.Bright);

    /// <summary>Of the gate that <see cref="Doorway"/> fits.</summary>
    public static readonly Vector2 DoorwaySize = new(1.84f, 1.95f);

    /// <summary>Blocks of a wall, and shingles.</summary>
    public static Ruins Stone(Color wall) => new(new Shape
    {
        Lathe(9, (1.2f, 0), (0.98f, 0.6f), (0.96f, 1.1f), (0.6f, 0.95f)).Jitter(0.13f, 4).Flat()
            .Paint(wall.Shade(0.72f), wall.Shade(1.1f)),
        Box(0.5f, 0.45f, 0.36f, 0.04f).Turn(6, 20, 10).At(0.55f, 1, 0.3f).Paint(wall.Shade(1.1f)),
        Box(0.42f, 0.7f, 0.34f, 0.04f).Turn(-8, 70, -6).At(-0.45f, 0.95f, -0.45f).Paint(wall),
    }.ToMesh("Tower stump"), new Shape
    {
        Box(0.9f, 0.5f, 0.6f, 0.06f).Turn(12, 25, 8).At(-0.4f, 0, 0.2f).Paint(wall.Shade(0.8f), wall),
        Box(0.7f, 0.55f, 0.55f, 0.06f).Turn(-14, 60, 20).At(0.45f, 0, -0.2f).Paint(wall.Shade(0.8f), wall.Shade(1.15f)),
        Box(0.5f, 0.4f, 0.45f, 0.05f).Turn(30, 10, 4).At(0.05f, 0.4f, 0).Paint(wall.Shade(1.15f)),
        Lump(0.3f).Jitter(0.05f, 3).At(0.9f, 0.1f, 0.5f).Paint(wall.Shade(0.9f)),
        Box(0.75f, 0.12f, 0.55f, 0.02f).Turn(28, 40, 12).At(-0.75f, 0.15f, -0.5f).Paint(Palette.DarkCrimson, Palette.Crimson),
        Box(0.5f, 0.12f, 0.45f, 0.02f).Turn(-20, 10, 16).At(0.25f, 0.55f, 0.35f).Paint(Palette.DarkCrimson, Palette.Crimson),
        Box(0.14f, 1.3f, 0.14f, 0).Turn(66, 50, 0).At(0.3f, 0.15f, -0.5f).Paint(Palette.Ink, Palette.DarkWood),
    }.ToMesh("Tower heap"), MomentEffects.Crash);

    /// <summary>Broken off at different heights.</summary>
    private static Mesh Posts()
    {
        var posts = new Shape();
        for (var i = 0; i < 8; i++)
        {
            var tall = 0.5f + 0.8f * Chance.At(i, 0, 0, 7);
            // The profile starts 0.3 below the ground, so the leaning foot shows no gap. Order
            // matters: the post leans about its own foot, moves 0.8 outwards, and only then turns
            // around the centre, so post 2 stands at 90 degrees and all eight close the ring.
            posts.Add(Lathe(5, (0.2f, -0.3f), (0.18f, tall), (0, tall + 0.35f)).Turn(8, 0, 0).At(0, 0, 0.8f).Turn(i * 45)
                .Paint((point, _) => point.Y > tall ? Palette.PaleWood : Palette.DarkWood));
        }

        return posts.ToMesh("Broken posts");
    }

    private static Mesh Planks()
    {
        // Floor keeps the cloth's stripes a quarter unit wide across zero: X = 0.1 gives 0 and
        // crimson, X = -0.1 gives -1 and cream. A bare cast would round both to 0 and double the
        // middle stripe.
        var heap = new Shape
        {
            Parts.Barrel(0.6f).Turn(80, 30, 0).At(0.75f, 0.25f, 0.45f),
            Parts.Crate(0.5f).Turn(14, 30, 18).At(-0.75f, 0.05f, 0.4f),
            // Of a sail or an awning.
            Box(1.3f, 0.05f, 0.9f, 0).Bend(50).Turn(16, 35, 10).At(-0.1f, 0.5f, 0.1f)
                .Paint((point, _) => (int)MathF.Floor(point.X * 4) % 2 == 0 ? Palette.Crimson : Color.Hex("#F6DFB4")),
        };
        for (var i = 0; i < 7; i++)
        {
            // Steps of 53 degrees leave no two of the seven planks parallel. Each lies 0.07 higher
            // than the last, less than its thickness of 0.09, so the last is at 0.48, just under
            // the cloth. The second argument of Chance.At differs for length, tilt, shift and
            // shade, to keep them independent.
            heap.Add(Box(1.1f + 0.6f * Chance.At(i, 1, 0, 7), 0.09f, 0.26f, 0.02f)
                .Turn(0, i * 53, 22 * (Chance.At(i, 2, 0, 7) - 0.4f)).At(0.5f * Chance.At(i, 3, 0, 7) - 0.25f, 0.06f + 0.07f * i, 0)
                .Paint((i % 2 == 0 ? Palette.Wood : Palette.PaleWood).Shade(0.8f + 0.2f * Chance.At(i, 4, 0, 7))));
        }

        return heap.ToMesh("Heap of planks");
    }
}
