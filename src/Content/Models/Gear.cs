/*
 * Turns a rank and its Trim into the geometry of swords, tools and clothing. The static fields
 * pass a maker to Of, which wraps it in a StagedModel and supplies the Trim for the rank asked
 * for. A maker picks outlines and sizes by rank, adds gems, spikes or fittings from a certain rank
 * on, and returns one Shape. Calls such as Up and BothSides change a Shape in place, as their
 * discarded results in MakeAxe show, so order matters: a paint function sees the coordinates of
 * that moment, and parts added after a move aren't moved.
 */
using static Content.Models.Ornaments;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>
/// The equipment of the hero. Each rank, from plain to precious, has its own shape. Tools are held like those in
/// <see cref="Tools"/>.
/// </summary>
public static class Gear
{
    public static readonly StagedModel Sword = Of("Sword", MakeSword);
    public static readonly StagedModel Axe = Of("Axe", MakeAxe);
    public static readonly StagedModel Pickaxe = Of("Pickaxe", MakePickaxe);
    public static readonly StagedModel Scissors = Of("Scissors", MakeScissors);
    public static readonly StagedModel Rod = Of("Fishing rod", MakeRod);

    /// <summary>A thick rod for icons, in which a real one would be a thin line.</summary>
    public static readonly StagedModel StoutRod = Of("Stout fishing rod", MakeStoutRod);

    /// <summary>
    /// Armour chooses the materials of helmet and boots from the rank alone, hence the ignored
    /// Trim.
    /// </summary>
    public static readonly StagedModel Helmet = Of("Helmet", static (rank, _) => [Armour.Helmet(rank), Armour.Inside()]);
    /// <summary>
    /// The final Scale stretches plate, shoulders, band and buckle together, so the measures inside
    /// are those before stretching. The buckle's z of 0.25 is half the band's depth of 0.5, which
    /// leaves it half sunk into the front.
    /// </summary>
    public static readonly StagedModel Armor = Of("Armor", static (rank, trim) => new Shape
    {
        Armour.Plate(rank),
        Armour.Pauldron(rank).At(0.28f, 0.44f, 0).BothSides(),
        Loft(0.15f, (0.6f, 0.5f, 0), (0.58f, 0.49f, 0.14f)).Smooth(80).Paint(trim.Grip),
        Box(0.15f, 0.14f, 0.05f, 0.01f).At(0, 0, 0.25f).Paint(Palette.Gold),
    }.Scale(0.92f, 1.1f, 1));

    /// <summary>
    /// The second boot is mirrored by the negative x scale, then turned and set back by 0.08
    /// against the first, as in a step. Mirroring has to come before At, or it would flip the
    /// boot's position too.
    /// </summary>
    public static readonly StagedModel Boots = Of("Boots", static (rank, _) =>
    [
        Armour.Boot(rank, BootHeight).At(0.17f, 0, 0.04f),
        Armour.Boot(rank, BootHeight).Scale(-1, 1, 1).Turn(-14).At(-0.17f, 0, -0.04f),
    ]);

    /// <summary>Higher than boots that are worn, since no coat covers their upper half.</summary>
    private const float BootHeight = 0.48f;

    /// <summary>
    /// The rank is looked up in Trim here, so that shape and materials can't disagree. Trim.Count
    /// sets the number of ranks; a rank added there reaches the makers, whose last switch arms
    /// accept higher numbers.
    /// </summary>
    private static StagedModel Of(string name, Func<int, Trim, Shape> make) =>
        new(name, 0, Trim.Count, rank => make(rank, Trim.Of(rank)), Finish.Loose);

    private static Shape MakeSword(int rank, Trim trim)
    {
        // Right half of the blade, from the guard to the tip.
        Vector2[] edge = rank switch
        {
            0 => [new(0.075f, 0.14f), new(0.066f, 0.78f), new(0, 0.92f)],
            1 => [new(0.095f, 0.14f), new(0.085f, 0.9f), new(0, 1.1f)],
            2 => [new(0.1f, 0.14f), new(0.075f, 0.36f), new(0.15f, 0.82f), new(0.12f, 0.98f), new(0, 1.22f)],
            _ =>
            [
                new(0.13f, 0.14f), new(0.1f, 0.34f), new(0.19f, 0.46f), new(0.13f, 0.6f), new(0.2f, 0.86f),
                new(0.13f, 1.04f), new(0, 1.36f),
            ],
        };
        // The outline ends at the tip, so its last y is the blade's length: 0.92 at rank 0, 1.36
        // from rank 3 on. The inlay is derived from it.
        var length = edge[^1].Y;
        var sword = new Shape
        {
            // The blade and the grip.
            Extrude(Mirrored(edge), 0.07f, 0.028f).Paint(trim.Metal, trim.Edge),
            Cylinder(0.05f, 0.26f, 6, 0).Up(-0.15f).Paint(trim.Grip),
        };

        // An inlay along the blade.
        if (rank > 0)
            sword.Add(Box(0.045f, length * 0.52f, 0.09f, 0.01f).Up(0.16f).Paint(trim.Gem, trim.Metal));

        // Rank decides the construction, from a plain bar over two bent outlines to a pair of
        // wings. Only the colour is shared, and is therefore applied once, below.
        var guard = rank switch
        {
            0 => Box(0.34f, 0.08f, 0.1f, 0.02f).Up(0.08f),
            1 => Extrude([new(-0.26f, 0.2f), new(-0.2f, 0.08f), new(0, 0.04f), new(0.2f, 0.08f), new(0.26f, 0.2f),
                new(0.14f, 0.16f), new(-0.14f, 0.16f)], 0.11f, 0.015f),
            2 => Extrude([new(-0.36f, 0.3f), new(-0.3f, 0.12f), new(0, 0.02f), new(0.3f, 0.12f), new(0.36f, 0.3f),
                new(0.18f, 0.19f), new(-0.18f, 0.19f)], 0.12f, 0.015f),
            _ => Wing().Up(0.02f).BothSides(),
        };
        sword.Add(guard.Paint(trim.Fitting));

        // The pommel.
        sword.Add(Icosphere(rank == 0 ? 0.07f : 0.075f + rank * 0.01f).Up(rank == 0 ? -0.18f : -0.2f).Paint(trim.Fitting));
        // The gems grow with the guard: 0.095 at rank 1, 0.145 at rank 3.
        if (rank > 0)
            sword.Add(Gems(0.07f + rank * 0.025f, trim).Up(0.12f));
        // The blade is drawn with its width along x. The quarter turn comes last, so that the
        // measures above needn't take it into account.
        return sword.Turn(90);
    }

    private static Shape MakeAxe(int rank, Trim trim)
    {
        // The first two outlines reach behind the handle to a negative x. The last one starts at x
        // = 0 instead, because it is mirrored below and both halves should meet in the middle.
        Vector2[] blade = rank switch
        {
            0 => [new(-0.1f, -0.11f), new(0.12f, -0.1f), new(0.36f, -0.24f), new(0.42f, 0.02f), new(0.34f, 0.25f),
                new(0.12f, 0.11f), new(-0.1f, 0.11f)],
            1 => [new(-0.14f, -0.09f), new(0.12f, -0.09f), new(0.3f, -0.4f), new(0.47f, -0.2f), new(0.5f, 0.06f),
                new(0.38f, 0.3f), new(0.12f, 0.12f), new(-0.14f, 0.12f)],
            _ => [new(0, -0.1f), new(0.13f, -0.11f), new(0.3f, -0.38f), new(0.46f, -0.2f), new(0.52f, 0.02f),
                new(0.46f, 0.24f), new(0.3f, 0.42f), new(0.13f, 0.13f), new(0, 0.12f)],
        };
        // Ranks from 3 on reuse the outline of rank 2, so size and the spike on top set them
        // apart.
        var size = rank >= 3 ? 1.16f : 1;
        // Paint runs after Scale and sees enlarged coordinates, so the limit for the bright edge
        // is enlarged as well: 0.33 becomes about 0.38 at rank 3.
        var head = Extrude(blade, 0.13f, 0.03f).Scale(size)
            .Paint((point, _) => MathF.Abs(point.X) > 0.33f * size ? trim.Edge : trim.Metal);

        // Precious axes have two blades.
        if (rank > 1)
            head.BothSides();
        // Only the blades are lifted here. Socket, gems and spike are added later and so give
        // their heights from the handle's origin. They also have to stay behind BothSides, which
        // would double them.
        head.Up(0.74f);

        // The socket between head and handle.
        if (rank > 0)
        {
            head.Add(Box(0.17f, 0.26f, 0.2f, 0.03f).Up(0.62f).Paint(trim.Fitting));
            head.Add(Gems(0.08f + rank * 0.02f, trim, 0.09f).Up(0.75f));
        }

        if (rank >= 3)
            head.Add(Spike(0.1f, 0.34f).Up(0.86f).Paint(trim.Fitting));
        return head.Add(Handle(1.08f, rank, trim)).Turn(-90);
    }

    private static Shape MakePickaxe(int rank, Trim trim)
    {
        // The lowest rank replaces the metal of its Trim with dark iron; the tips still use
        // trim.Edge.
        var metal = rank == 0 ? Palette.DarkIron : trim.Metal;
        // Higher ranks get a wider and more curved head: rank 0 reaches 0.5 to each side and drops
        // 0.14, rank 3 reaches 0.605 and drops 0.29. As the bright tips begin at a fixed 0.4, they
        // grow too, from 0.1 to 0.205.
        var halfWidth = 0.5f + rank * 0.035f;
        var drop = 0.14f + rank * 0.05f;
        var head = Extrude([new(-halfWidth, -drop), new(-0.22f, 0.02f), new(0.22f, 0.02f), new(halfWidth, -drop),
            new(0.3f, 0.15f), new(0.1f, 0.2f), new(-0.1f, 0.2f), new(-0.3f, 0.15f)], 0.15f, 0.03f)
            .Paint((point, _) => MathF.Abs(point.X) > 0.4f ? trim.Edge : metal);

        // The socket between head and handle.
        head.Add(Box(0.22f, 0.26f, 0.22f, 0.03f).Up(-0.02f).Paint(trim.Fitting));
        if (rank > 0)
            head.Add(Gems(0.08f + rank * 0.02f, trim, 0.1f).Up(0.11f));
        if (rank > 1)
            head.Add(Spike(0.08f, 0.16f + rank * 0.05f).Up(0.2f).Paint(trim.Fitting));
        if (rank >= 3)
            head.Add(Spike(0.06f, 0.2f).Turn(0, 0, -32).At(0.2f, 0.16f, 0).BothSides().Paint(trim.Fitting));
        // Unlike the axe, the head is lifted only when complete, so the heights of socket, gems
        // and spikes above are relative to it. The handle is added after Up and stays in place.
        return head.Up(0.68f).Add(Handle(1.05f, rank, trim)).Turn(-90);
    }

    /// <summary>
    /// Two short, broad blades, wide open, and two red rings. From no side should they look like a sword.
    /// </summary>
    private static Shape MakeScissors(int rank, Trim trim)
    {
        var length = 0.46f + rank * 0.02f;
        // One half, upright, with the pivot at its origin. The cutting edge is chosen by x < 0,
        // which holds only until the half is tilted.
        var half = new Shape
        {
            // The blade, and the handle with its ring.
            Extrude([new(-0.07f, -0.06f), new(0.1f, -0.06f), new(0.21f, length * 0.4f), new(0.12f, length * 0.84f),
                new(-0.05f, length)], 0.08f, 0.015f).Paint((point, _) => point.X < 0 ? trim.Edge : trim.Metal),
            Box(0.09f, 0.2f, 0.08f, 0.015f).Up(-0.16f).Paint(Palette.Crimson),
            Ring(0.17f, 0.055f, 14, 5).At(-0.07f, -0.38f, 0).Paint(Palette.Crimson),
        };
        if (rank > 1)
            half.Add(Spike(0.05f, 0.16f).Turn(0, 0, 90).At(-0.27f, -0.38f, 0).Paint(trim.Fitting));

        // Turn and At have already changed half when Copy runs, so the copy is tilted and lifted
        // too. Negating x and z swings it round to the other side: 32 degrees each way open the
        // blades by 64, and z = 0.03 against -0.03 lets them pass each other. Without Copy the
        // shape would be added to itself.
        var shears = half.Turn(0, 0, -32).At(0, 0.2f, 0.03f).Add(half.Copy().Scale(-1, 1, -1));
        shears.Add(rank == 0
            ? Icosphere(0.08f).Up(0.2f).Paint(Palette.Gold)
            : Gems(0.07f + rank * 0.02f, trim, 0.05f).Up(0.2f));

        // Turned so that they aren't seen edge-on from the front or from the side.
        return shears.Turn(50);
    }

    /// <summary>
    /// Rank affects only the colours here. The line starts at the rod's last point, and the float
    /// is painted after being placed, so 1.16, its centre, divides red from white.
    /// </summary>
    private static Shape MakeRod(int rank, Trim trim) =>
    [
        // The rod and its reel.
        Tube(5, (new(0, -0.25f, 0), 0.05f), (new(0, 0.4f, 0), 0.04f), (new(0, 1.1f, 0.06f), 0.028f),
            (new(0, 1.75f, 0.32f), 0.014f))
            .Paint(rank == 0 ? Palette.DarkWood : trim.Grip, rank == 0 ? Palette.Straw : trim.Metal),
        Cylinder(0.11f, 0.1f, 7, 0).Turn(0, 0, 90).At(0.1f, 0.16f, 0.08f).Paint(Palette.Gold),
        // The line and its float.
        Tube(3, (new(0, 1.75f, 0.32f), 0.008f), (new(0, 1.2f, 0.62f), 0.008f)).Paint(Color.White),
        Ball(0.07f, 6, 4).At(0, 1.16f, 0.62f).Paint((point, _) => point.Y > 1.16f ? Palette.Crimson : Color.White),
    ];

    /// <summary>A rod with a fish on its line, which distinguishes it from weapons and other tools.</summary>
    private static Shape MakeStoutRod(int rank, Trim trim)
    {
        // Points that belong together have to be moved together: the line starts at the rod's tip
        // (1.06, 0.52) and ends at y = 0.5, which is the fish's nose, 0.24 above its own centre at
        // 0.26.
        var rod = new Shape
        {
            // The rod, its grip and its reel.
            Tube(6, (new(0, -0.34f, 0), 0.1f), (new(0, 0.1f, 0), 0.085f), (new(0, 0.62f, 0.05f), 0.062f),
                (new(0, 0.98f, 0.26f), 0.045f), (new(0, 1.06f, 0.52f), 0.03f))
                .Paint(rank == 0 ? Palette.DarkWood : trim.Grip, rank == 0 ? Palette.Straw : trim.Metal),
            Cylinder(0.115f, 0.26f, 7, 0).Up(-0.32f).Paint(trim.Wrap),
            Cylinder(0.18f, 0.14f, 9, 0).Turn(0, 0, 90).At(0.12f, 0.14f, 0.15f).Paint(trim.Fitting),
            // The line with the fish.
            Tube(3, (new(0, 1.06f, 0.52f), 0.018f), (new(0, 0.5f, 0.56f), 0.018f)).Paint(Color.White),
            Fish(rank == 0 ? Color.Hex("#8FB4CC") : trim.Gem).At(0, 0.26f, 0.56f),
        };
        if (rank > 0)
            rod.Add(Gems(0.07f + rank * 0.02f, trim).At(0.2f, 0.14f, 0.15f));

        // Rings around the rod.
        if (rank > 1)
        {
            rod.Add(Cylinder(0.1f, 0.07f, 7, 0).Up(0.36f).Paint(trim.Fitting));
            // Moved forward by 0.04, since the rod bends to z = 0.05 at about this height.
            rod.Add(Cylinder(0.085f, 0.06f, 7, 0).At(0, 0.6f, 0.04f).Paint(trim.Fitting));
        }

        return rod;
    }

    /// <summary>
    /// The origin is where the hand holds it: the wood runs from -0.2 to length - 0.2, and the
    /// wrapping from -0.1 to 0.06. At 0.064 the wrapping is wider than the wood, so it stays
    /// visible.
    /// </summary>
    private static Shape Handle(float length, int rank, Trim trim)
    {
        var handle = new Shape
        {
            // The handle, and the wrapping where it is held.
            Lathe(6, (0.055f, -0.2f), (0.045f, length * 0.3f), (0.055f, length - 0.2f))
                .Paint(rank == 0 ? Palette.DarkWood : trim.Grip, rank == 0 ? Palette.PaleWood : trim.Wrap),
            Cylinder(0.064f, 0.16f, 6, 0).Open(0, 1, 0).Open(0, -1, 0).Up(-0.1f)
                .Paint(rank == 0 ? Palette.Leather : trim.Fitting),
        };
        return rank > 1 ? handle.Add(Icosphere(0.085f).Up(-0.22f).Paint(trim.Fitting)) : handle;
    }

    private static Shape Fish(Color color) =>
    [
        // The body with its tail, and the eyes.
        Extrude([new(0, 0.24f), new(0.13f, 0.08f), new(0.1f, -0.1f), new(0.03f, -0.2f), new(0.13f, -0.34f),
            new(-0.13f, -0.34f), new(-0.03f, -0.2f), new(-0.1f, -0.1f), new(-0.13f, 0.08f)], 0.1f, 0.02f).Turn(90)
            .Paint(color.Shade(0.8f), Color.Lerp(color, Color.White, 0.4f)),
        Icosphere(0.028f).At(0.05f, 0.1f, 0.05f).Paint(Palette.Ink),
    ];

    /// <summary>
    /// Completes an outline from its right half, going up one side and down the other. Points on
    /// the axis are left out of the mirrored part, or the tip would occur twice: three points
    /// ending at x = 0 become five. The half has to run from bottom to top.
    /// </summary>
    private static Vector2[] Mirrored(Vector2[] half) =>
        [.. half, .. half.Reverse().Where(static point => point.X > 0).Select(static point => point with { X = -point.X })];
}
