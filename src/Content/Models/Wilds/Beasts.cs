/*
 * Builds animals and beach objects in code by joining simple solids, each of which is shaped,
 * turned, placed and painted in a chain of calls. Members that return a Mesh hand a name, a
 * builder and in most cases a Finish to Once, while those that return a Shape leave it open for
 * callers to place or combine. The crab and the sleeping turtle are meshes made from such shapes.
 * Paired parts are modelled at positive X and mirrored by BothSides, so the animals' left and
 * right lie along X. The order within a chain matters, because warps and colour functions work
 * with the coordinates that the earlier calls produced.
 */
using Content.Models.Raiders;
using static Content.Models.Baked;
using static Engine.Modelling.Shapes;

namespace Content.Models.Wilds;

/// <summary>Birds, and animals of the sea and the beach.</summary>
public static class Beasts
{
    /// <summary>A gull that sits or flies, with its wings along X and its beak towards Z.</summary>
    public static Mesh Gull(bool flies) => Once(flies ? "Gull in flight" : "Gull", () =>
    {
        // Both poses share these parts, so the wings and legs added later have to meet them. The
        // body is centred at height 0.28 with a half-height of 0.2 * 0.75 = 0.15, and so reaches
        // from 0.13 to 0.43.
        var gull = new Shape
        {
            // Body, head, beak, eyes and tail.
            Ball(0.2f, 8, 5).Scale(0.8f, 0.75f, 1.6f).Up(0.28f).Paint(Color.Hex("#DDE3F2"), Color.White),
            Ball(0.13f, 7, 5).At(0, 0.42f, 0.28f).Paint(Color.White),
            Lathe(4, (0.05f, 0), (0, 0.17f)).Turn(95, 0, 0).At(0, 0.41f, 0.38f).Paint(Color.Hex("#FF9E2C")),
            Icosphere(0.025f).At(0.08f, 0.46f, 0.37f).BothSides().Paint(Palette.Ink),
            Extrude([new(-0.1f, 0), new(0.1f, 0), new(0.13f, 0.3f), new(-0.13f, 0.3f)], 0.03f).Turn(-90, 0, 0)
                .At(0, 0.28f, -0.25f).Paint(Color.White),
        };
        if (flies)
        {
            // The outline is drawn upright, laid flat by the turn and then arched by a sine over
            // X. The wing leaves the body at about 0.37, peaks at 0.55 near X = 0.98 and comes
            // down to about 0.5 at the tip. Adding point.Y keeps the thickness. The warp has to
            // come before BothSides, since the sine of a negative X would bend the other wing
            // down. The paint comes after it and therefore uses the distance from the middle.
            gull.Add(Extrude([new(0.1f, -0.14f), new(0.5f, -0.1f), new(0.85f, -0.08f), new(1.15f, -0.17f),
                new(1.42f, -0.34f), new(1.28f, -0.08f), new(0.95f, 0.12f), new(0.55f, 0.19f), new(0.1f, 0.17f)], 0.04f)
                .Turn(90, 0, 0)
                .Warp(point => point with { Y = 0.33f + 0.22f * MathF.Sin(MathF.Min(point.X, 1.4f) * 1.6f) + point.Y })
                .BothSides().Paint((point, _) => MathF.Abs(point.X) switch
                {
                    > 1.1f => Color.Hex("#4A4F66"),
                    > 0.55f => Color.Hex("#C9D2E6"),
                    _ => Color.White,
                }));
        }
        else
        {
            // Folded wings, and legs.
            gull.Add(Ball(0.13f, 6, 4).Scale(0.5f, 0.6f, 2.1f).At(0.13f, 0.32f, -0.06f).BothSides()
                .Paint(Color.Hex("#B9C3DA")));
            // The legs are 0.16 high, which ends them just inside the body, whose underside is at
            // about 0.14 here. Shorter legs or a higher body would leave a gap.
            gull.Add(Cylinder(0.025f, 0.16f, 4, 0).At(0.07f, 0, 0).BothSides().Paint(Color.Hex("#FF9E2C")));
        }

        return gull;
    }, Finish.Loose with { Darkening = 0.25f });

    /// <summary>A whale that comes up to breathe, with its head towards Z.</summary>
    public static Mesh Whale => Once("Whale", static () =>
    [
        // The body and the eyes.
        Ball(1, 14, 9).Scale(1.05f, 0.95f, 2.1f).Up(0.1f).Smooth().Paint((point, _) =>
            point.Y < 0.28f && point.Z > -0.6f
                ? Color.Hex("#F2F7FF")
                : Color.Lerp(Color.Hex("#3558A8"), Color.Hex("#6FA0EA"), point.Y)),
        Icosphere(0.09f).At(0.86f, 0.42f, 1.2f).BothSides().Paint(Palette.Ink),
        // The tail with its flukes.
        Tube(7, (new(0, 0, -1.6f), 0.42f), (new(0, 0.55f, -2.5f), 0.24f), (new(0, 1.25f, -2.9f), 0.13f))
            .Paint(Color.Hex("#4A74C4")),
        Extrude([new(0, -0.1f), new(0.5f, 0.02f), new(1.05f, 0.42f), new(0.62f, 0.46f), new(0, 0.3f)], 0.14f)
            .Turn(24, 0, 0).At(0, 1.15f, -2.9f).BothSides().Paint(Color.Hex("#3558A8"), Color.Hex("#6FA0EA")),
        // The water that it blows out.
        Tube(6, (new(0, 0.9f, 0.6f), 0.1f), (new(0, 1.6f, 0.6f), 0.13f), (new(0.28f, 2.1f, 0.6f), 0.17f),
            (new(0.62f, 1.98f, 0.6f), 0.08f)).BothSides().Paint(Color.Hex("#D6F4FF"), Color.White),
    ], Finish.Loose);

    /// <summary>A dolphin that jumps out of the water, with its head towards Z.</summary>
    public static Mesh Dolphin => Once("Dolphin", static () => new Shape
    {
        // The body.
        Tube(9, (new(0, 0.05f, 1.05f), 0.05f), (new(0, 0.12f, 0.86f), 0.07f), (new(0, 0.25f, 0.7f), 0.17f),
            (new(0, 0.38f, 0.3f), 0.25f), (new(0, 0.38f, -0.15f), 0.23f), (new(0, 0.22f, -0.6f), 0.13f),
            (new(0, 0, -0.9f), 0.06f)).Smooth(),
        // The fin on its back, the flukes and the flippers.
        Extrude([new(-0.2f, 0), new(0.16f, 0), new(-0.2f, 0.3f)], 0.05f).Turn(0, -90, 0).At(0, 0.58f, 0.05f),
        Extrude([new(0, 0), new(0.14f, -0.02f), new(0.36f, -0.26f), new(0.06f, -0.16f)], 0.04f)
            .Turn(70, 0, 0).At(0, -0.02f, -0.9f).BothSides(),
        Extrude([new(0, 0.1f), new(0.34f, -0.2f), new(0, -0.1f)], 0.04f)
            .Turn(60, 0, 0).At(0.18f, 0.24f, 0.32f).BothSides(),
    }.Paint(static (_, normal) => normal.Y < -0.25f
        ? Color.Hex("#F0F6FF")
        : Color.Lerp(Color.Hex("#5C80B8"), Color.Hex("#8CB8E8"), normal.Y))
        .Add(Icosphere(0.03f).At(0.14f, 0.3f, 0.72f).BothSides().Paint(Palette.Ink)), Finish.Loose);

    public static Mesh Crab => Once("Crab", CrabShape, Finish.Loose);

    /// <summary>
    /// The claws and legs start at X = 0.2, inside the body, which is 0.2 * 1.3 = 0.26 wide to each
    /// side. That hides the open joint. The legs end at height 0, while the body itself starts at
    /// 0.03.
    /// </summary>
    public static Shape CrabShape() =>
    [
        // Body, claws, legs and eyes.
        Ball(0.2f, 8, 4).Scale(1.3f, 0.6f, 0.9f).Up(0.15f).Paint(Color.Hex("#E8543A"), Color.Hex("#FF8A63")),
        Tube(4, (new(0.2f, 0.12f, 0.08f), 0.04f), (new(0.38f, 0.16f, 0.24f), 0.07f), (new(0.3f, 0.2f, 0.42f), 0.02f))
            .BothSides().Paint(Color.Hex("#FF7A55")),
        Tube(3, (new(0.2f, 0.12f, -0.05f), 0.03f), (new(0.4f, 0.14f, -0.1f), 0.03f), (new(0.46f, 0, -0.12f), 0.015f))
            .BothSides().Paint(Color.Hex("#E8543A")),
        Icosphere(0.045f).At(0.07f, 0.3f, 0.12f).BothSides().Paint(Palette.Ink),
    ];

    /// <summary>A turtle with the plates of its shell. It is used for living animals, hatchlings and statues.</summary>
    /// <param name="carries">
    /// Whether people walk on it. Its back is flat then, and large enough to show its plates.
    /// </param>
    public static Shape Turtle(Color shell, Color plate, Color skin, int sides, bool carries = false)
    {
        // One outline serves all four flippers. Its root is at X = 0 and its tip at 0.6. The hind
        // pair is the same outline at 0.6 of the size and turned the other way. Both roots are
        // placed within the shell, so that its rim covers them.
        var paddle = new[] { new Vector2(0, -0.12f), new Vector2(0.22f, -0.13f), new Vector2(0.46f, 0),
            new Vector2(0.6f, 0.2f), new Vector2(0.54f, 0.26f), new Vector2(0.3f, 0.14f), new Vector2(0, 0.12f) };
        // Pairs of radius and height, from the lower rim to the top. The flat back rises only from
        // 0.42 to 0.46 within a radius of 0.52, whereas the domed one climbs from 0.32 to 0.5
        // within 0.5.
        var back = carries
            ? Lathe(sides, (0.52f, 0.06f), (0.6f, 0.24f), (0.52f, 0.42f), (0.3f, 0.45f), (0, 0.46f))
            : Lathe(sides, (0.52f, 0.06f), (0.6f, 0.16f), (0.5f, 0.32f), (0.28f, 0.45f), (0, 0.5f));
        // The seven plates fit the flat back: the outer ones reach 0.33 + 0.18 = 0.51, just within
        // its radius of 0.52, and both are stretched by 1.2 along Z. From their base at 0.43 they
        // rise to 0.485, above the back's 0.46. An empty shape stands in where a part is left out,
        // as with the eyes of a turtle with six sides or fewer. The head keeps at least six sides:
        // 9 gives 7, but 7 gives 6.
        return
        [
            back.Scale(1, 1, 1.2f).Flat().Paint(GetShellColor).Mottle(0.08f),
            carries ? new Shape { Plate(), Plate().At(0, 0, 0.33f).Around(6) }.Scale(1, 1, 1.2f).Up(0.43f)
                .Paint(shell.Shade(0.9f), Color.Lerp(plate, Color.White, 0.25f)) : [],
            // Head and eyes.
            Ball(0.2f, Math.Max(6, sides - 2), 4).Scale(0.9f, 0.8f, 1.2f).At(0, 0.24f, 0.85f)
                .Paint(skin.Shade(0.85f), skin),
            sides > 6 ? Icosphere(0.035f).At(0.12f, 0.32f, 0.95f).BothSides().Paint(Palette.Ink) : [],
            // Front flippers and hind flippers.
            Extrude(paddle, 0.07f).Turn(90, 0, 0).Turn(-18).At(0.4f, 0.12f, 0.42f).BothSides()
                .Paint(skin.Shade(0.8f), skin),
            Extrude(paddle, 0.07f).Turn(90, 0, 0).Scale(0.6f).Turn(40).At(0.36f, 0.1f, -0.5f).BothSides()
                .Paint(skin.Shade(0.8f), skin),
        ];

        // Chooses the colour by position and slope, so the domed and the flat back need no
        // separate parts for their markings.
        Color GetShellColor(Vector3 point, Vector3 normal)
        {
            // The lower rim is tested first, so it gets the lighter shade whichever way its
            // surface faces.
            if (point.Y < 0.2f)
                return shell.Shade(1.25f);

            // Only surfaces that face mostly upwards get the plate colour. On the dome, the slope
            // from radius 0.5 to 0.28 has a normal.Y of about 0.86 and passes, while the steeper
            // one below it has about 0.53 and stays shell-coloured.
            return normal.Y > 0.75f ? plate : shell;
        }
    }

    /// <summary>
    /// The underside is open, since it lies against the shell.
    /// </summary>
    private static Shape Plate() => Lathe(6, (0.18f, 0), (0.14f, 0.05f), (0, 0.055f)).Open(0, -1, 0).Flat();

    /// <summary>A sleeping turtle, as flat as the ice floes on which people walk elsewhere.</summary>
    public static Mesh SleepingTurtle => Once("Sleeping turtle", static () =>
        Turtle(Color.Hex("#1F6E78"), Color.Hex("#6FE0B0"), Color.Hex("#4FA890"), 9, carries: true).Scale(2, 0.9f, 1.9f)
            .Up(-0.16f));

    /// <summary>
    /// The name contains the pose, so the drinking and the standing bird are passed to Once under
    /// different names.
    /// </summary>
    public static Mesh Flamingo(bool drinks) => Once($"Flamingo {drinks}", () =>
    {
        var pink = Color.Hex("#FF7FA0");
        var pale = Color.Hex("#FFC2CE");
        // The head has to stay at the end of the neck, whose points are written out separately
        // below. The neck ends 0.08 from the head's centre when the bird drinks and about 0.07
        // otherwise, within the head's radius of 0.12. Move both together.
        var head = drinks ? new Vector3(0, 0.42f, 0.86f) : new Vector3(0, 1.98f, 0.58f);
        // From the root to the tip. The first point lies inside the head in both poses, which
        // hides the thick end of the beak.
        Vector3[] beak = drinks
            ? [new(0, 0.38f, 0.8f), new(0, 0.2f, 0.7f), new(0, 0.14f, 0.6f)]
            : [new(0, 1.97f, 0.68f), new(0, 1.9f, 0.84f), new(0, 1.78f, 0.87f)];
        // The straight legs are 0.95 high and end inside the body, whose underside is at about
        // 0.79.
        return
        [
            // Body, wings and tail.
            Ball(0.34f, 9, 6).Scale(0.8f, 0.78f, 1.35f).Up(1.05f).Paint(pink, pale),
            Ball(0.2f, 6, 4).Scale(0.4f, 0.7f, 1.9f).At(0.22f, 1.08f, -0.12f).BothSides()
                .Paint(pink.Shade(0.92f), pink),
            Lathe(4, (0.14f, 0), (0, 0.36f)).Turn(-105, 0, 0).At(0, 1.08f, -0.36f).Paint(pink),
            // The neck.
            drinks
                ? Tube(5, (new(0, 1.14f, 0.36f), 0.1f), (new(0, 1.3f, 0.66f), 0.075f), (new(0, 0.95f, 0.92f), 0.065f),
                    (new(0, 0.5f, 0.86f), 0.07f)).Paint(pink, pale)
                : Tube(5, (new(0, 1.14f, 0.36f), 0.1f), (new(0, 1.26f, 0.6f), 0.075f), (new(0, 1.62f, 0.5f), 0.065f),
                    (new(0, 1.95f, 0.52f), 0.07f)).Paint(pink, pale),
            // Head and beak.
            Ball(0.12f, 7, 4).At(head).Paint(pale),
            Tube(4, (beak[0], 0.05f), (beak[1], 0.045f), (beak[2], 0.012f)).Paint(Palette.Ink),
            // The legs. One of them is lifted, unless the bird drinks.
            Cylinder(0.028f, 0.95f, 4, 0).At(0.1f, 0, 0.02f).Paint(pink.Shade(0.85f)),
            drinks
                ? Cylinder(0.028f, 0.95f, 4, 0).At(-0.1f, 0, 0.06f).Paint(pink.Shade(0.85f))
                : Tube(4, (new(-0.1f, 0.9f, 0), 0.028f), (new(-0.08f, 0.62f, 0.26f), 0.03f), (new(-0.04f, 0.56f, 0), 0.024f))
                    .Paint(pink.Shade(0.85f)),
        ];
    }, Finish.Loose with { Darkening = 0.25f });

    public static Mesh Penguin => Once("Penguin", static () =>
    [
        Lathe(9, (0.2f, 0.04f), (0.31f, 0.2f), (0.3f, 0.45f), (0.2f, 0.72f), (0.19f, 0.86f), (0.12f, 1), (0, 1.04f)).Smooth()
            .Paint(static (point, normal) =>
            {
                // This test comes before the one for the collar, so the white chest covers the
                // front up to 0.7 and the yellow starts only above it there.
                if (normal.Z > 0.55f && point.Y < 0.7f)
                    return Color.White;

                // The collar depends on the rings of the body: the one at height 0.72 lies in this
                // range, and its neighbours at 0.45 and 0.86 don't. Moving that ring can make the
                // collar vanish or spread.
                return point.Y is > 0.66f and < 0.76f ? Color.Hex("#FFC23A") : Color.Hex("#2E3A66");
            }),
        // Beak, eyes, wings and feet.
        Lathe(5, (0.06f, 0), (0, 0.22f)).Turn(84, 0, 0).At(0, 0.86f, 0.15f).Paint(Color.Hex("#FF9A3C")),
        Icosphere(0.035f).At(0.09f, 0.93f, 0.14f).BothSides().Paint(Color.White),
        Ball(0.2f, 6, 4).Scale(0.28f, 1.3f, 0.7f).Turn(0, 0, 14).At(0.32f, 0.42f, 0).BothSides().Paint(Color.Hex("#3E4C7C")),
        Box(0.16f, 0.07f, 0.28f, 0.02f).At(0.12f, 0, 0.12f).BothSides().Paint(Color.Hex("#FF9A3C")),
    ], Finish.Standing with { Darkening = 0.25f });

    /// <summary>
    /// The third shell is a cone tipped onto its side, so it is raised by 0.05 to keep most of its
    /// 0.07 radius above the ground.
    /// </summary>
    public static Shape Shells() =>
    [
        Lathe(5, (0.13f, 0), (0.09f, 0.07f), (0, 0.11f)).Open(0, -1, 0).Scale(1, 1, 0.8f)
            .Paint(Color.Hex("#F7B9A6"), Color.White),
        Lathe(5, (0.08f, 0), (0, 0.08f)).Open(0, -1, 0).At(0.25f, 0, 0.14f).Paint(Color.White),
        Lathe(4, (0.07f, 0), (0, 0.2f)).Turn(80, 40, 0).At(-0.2f, 0.05f, 0.1f)
            .Paint(Color.Hex("#E9A27E"), Color.Hex("#FFE7CC")),
    ];

    public static Shape Starfish()
    {
        var star = new List<Vector2>();
        // Ten corners, 36 degrees apart, alternate between the tips of the five arms and the
        // notches between them. Corner 0 is a tip at (0, 0.27), and corner 1 a notch at about
        // (0.06, 0.08).
        for (var corner = 0; corner < 10; corner++)
        {
            var (sin, cos) = MathF.SinCos(corner * MathF.PI / 5);
            star.Add(new Vector2(sin, cos) * (corner % 2 == 0 ? 0.27f : 0.1f));
        }

        return Extrude(star, 0.08f).Turn(-90, 0, 0).Up(0.05f).Paint(Color.Hex("#FF7F5C"));
    }

    /// <summary>The skeleton of an animal as long as a ship.</summary>
    public static Shape Bones()
    {
        var bone = Color.Hex("#F2E2D0");
        // The skeleton lies along X, unlike the animals that face Z. Its tail end at -3.4 dips
        // below the ground, and the skull goes beyond the other end.
        var bones = new Shape
        {
            // The spine.
            Tube(6, (new(-3.4f, -0.15f, 0.5f), 0.1f), (new(-2, 0.22f, 0.15f), 0.2f),
                (new(0, 0.3f, 0), 0.24f), (new(1.9f, 0.2f, 0.1f), 0.2f), (new(2.7f, 0.25f, 0.15f), 0.16f)),
        };

        for (var rib = 0; rib < 5; rib++)
        {
            // Spreads the five pairs evenly along the spine, from -1.7 to 1.7.
            var x = -1.7f + rib * 0.85f;
            // The ribs are largest near the middle. Since 2.4 lies beyond the third pair, those
            // towards the skull are larger than those towards the tail: the sizes are about 0.69,
            // 0.82, 0.95, 0.92 and 0.79.
            var size = 1 - 0.13f * MathF.Abs(rib - 2.4f);
            // The ribs are mirrored across Z by hand, because BothSides mirrors across X, which is
            // the length of this animal.
            foreach (var side in (int[])[-1, 1])
            {
                // The first and last heights aren't scaled by size, so a rib of any size starts in
                // the spine and ends below the ground at -0.1.
                bones.Add(Tube(5, (new(x, 0.28f, 0), 0.13f), (new(x + 0.05f, 0.95f * size, side * 0.55f * size), 0.14f),
                    (new(x + 0.12f, 1.15f * size, side * 1.15f * size), 0.12f),
                    (new(x + 0.1f, 0.6f * size, side * 1.6f * size), 0.09f), (new(x, -0.1f, side * 1.7f * size), 0.05f)));
            }
        }

        // The bones are painted before the skull joins them, so that it keeps its own colours.
        return [bones.Paint(bone.Shade(0.78f), bone),
            KeepParts.Skull(1.7f).Turn(-38, 0, 0).Turn(70).At(3.3f, 0.15f, 0.2f)];
    }

    /// <summary>Eggs in warm sand.</summary>
    public static Mesh Nest => Once("Nest", static () =>
    [
        Lathe(10, (0.8f, 0), (0.62f, 0.14f), (0.4f, 0.04f)).Jitter(0.04f)
            .Paint(Color.Hex("#CDBF92"), Color.Hex("#EFE6C4")),
        Icosphere(0.14f).At(0.16f, 0.1f, 0.1f).Around(4).Paint(Color.White), Icosphere(0.14f).Up(0.18f).Paint(Color.White),
    ]);
}
