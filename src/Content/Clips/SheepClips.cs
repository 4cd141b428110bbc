/*
 * Builds the sheep's animations as tables of keys whose times are fractions of the clip, from 0 to
 * 1. The clips are static fields, made once when the class is initialized. Trot is written out in
 * full, while Graze and Shorn list only body and head keys and then pass through FoldLegs or
 * AddJump, which add the leg keys to the same clip and return it. Graze and FoldLegs share the
 * four lie-down and get-up times, so that body and legs stay in step.
 */
using Content.Units;

namespace Content.Clips;

public static class SheepClips
{
    /// <summary>Fraction of <see cref="Graze"/> at which the sheep begins to lie down.</summary>
    private const float LieDownStart = 0.53f;

    /// <summary>
    /// The four times must stay in ascending order between 0 and 1, because keys are listed in that
    /// order. Between this one and GetUpStart the sheep lies still at its lowest height, -0.17.
    /// </summary>
    private const float LieDownEnd = 0.57f;
    private const float GetUpStart = 0.9f;
    private const float GetUpEnd = 0.94f;

    /// <summary>Grazes, looks about, grazes again, and lies down for a while.</summary>
    public static readonly Clip Graze = FoldLegs(new Clip("Graze", 18, loops: true)
    {
        [FourLegs.Head] =
        {
            Turn =
            {
                { 0, 0 }, { 0.03f, 52 }, { 0.05f, 44 }, { 0.07f, 54 }, { 0.09f, 44 }, { 0.11f, 54 }, { 0.13f, 44 }, { 0.15f, 54 },
                { 0.18f, -4 }, { 0.22f, 0, 28, 0 }, { 0.28f, 0, 28, 0 }, { 0.32f, 0, -24, 4 }, { 0.37f, 0, -24, 4 },
                { 0.4f, 50, -20, 0 }, { 0.42f, 42, -20, 0 }, { 0.44f, 52, -10, 0 }, { 0.46f, 42, 10, 0 }, { 0.48f, 52, 20, 0 },
                { 0.52f, 0 }, { 0.6f, 10 }, { 0.7f, 14, 30, 0 }, { 0.8f, 14, 26, 0 }, { 0.88f, 6 }, { 1, 0 },
            },
        },
        [FourLegs.Body] =
        {
            Move = { { 0, 0 }, { LieDownStart, 0 }, { LieDownEnd, -0.17f }, { GetUpStart, -0.17f }, { GetUpEnd, 0 }, { 1, 0 } },
            Turn =
            {
                { 0, 0 }, { LieDownStart, 0 }, { (LieDownStart + LieDownEnd) / 2, 9 }, { LieDownEnd, 0 },
                { GetUpStart, 0 }, { (GetUpStart + GetUpEnd) / 2, 9 }, { GetUpEnd, 0 }, { 1, 0 },
            },
            Size = { { 0, 1 }, { 0.1f, 1.025f, 1.04f, 1.02f }, { 0.2f, 1 }, { 0.3f, 1.025f, 1.04f, 1.02f }, { 0.4f, 1 },
                { 0.5f, 1.025f, 1.04f, 1.02f }, { 0.6f, 1 }, { 0.7f, 1.03f, 1.05f, 1.02f }, { 0.8f, 1 }, { 1, 1 } },
        },
    });

    /// <summary>
    /// Diagonal legs swing together: front left and back right start at 36 while the other two
    /// start at -36. The body is highest at 0.25 and 0.75, midway between the extremes of the
    /// swing. The keys at 1 repeat those at 0, so the loop closes without a jump.
    /// </summary>
    public static readonly Clip Trot = new("Walk", 0.5f, loops: true)
    {
        [FourLegs.Body] =
        {
            Move = { { 0, 0 }, { 0.25f, 0.08f }, { 0.5f, 0 }, { 0.75f, 0.08f }, { 1, 0 } },
            Turn = { { 0, 5, 0, 4 }, { 0.5f, -5, 0, -4 }, { 1, 5, 0, 4 } },
        },
        [FourLegs.Head] = { Turn = { { 0, 8 }, { 0.25f, -6 }, { 0.5f, 8 }, { 0.75f, -6 }, { 1, 8 } } },
        [FourLegs.FrontLeft] = { Turn = { { 0, 36 }, { 0.5f, -36 }, { 1, 36 } } },
        [FourLegs.BackRight] = { Turn = { { 0, 36 }, { 0.5f, -36 }, { 1, 36 } } },
        [FourLegs.FrontRight] = { Turn = { { 0, -36 }, { 0.5f, 36 }, { 1, -36 } } },
        [FourLegs.BackLeft] = { Turn = { { 0, -36 }, { 0.5f, 36 }, { 1, -36 } } },
    };

    /// <summary>The sheep jumps in surprise when it is shorn.</summary>
    public static readonly Clip Shorn = AddJump(new Clip("Object Hit", 0.5f)
    {
        [FourLegs.Body] =
        {
            Size = { { 0, 1 }, { 0.12f, 1.16f, 0.78f, 1.12f }, { 0.35f, 0.92f, 1.14f, 0.92f },
                { 0.7f, 1.1f, 0.88f, 1.08f }, { 1, 1 } },
        },
        [FourLegs.Head] = { Turn = { { 0, 0 }, { 0.3f, -26 }, { 1, 0 } } },
    });

    /// <summary>Folds the legs under the wool while the sheep lies.</summary>
    private static Clip FoldLegs(Clip clip)
    {
        // Front and back legs have opposite signs, so they fold in opposite directions.
        foreach (var (leg, angle) in new[]
        {
            (FourLegs.FrontLeft, -78), (FourLegs.FrontRight, -78), (FourLegs.BackLeft, 78), (FourLegs.BackRight, 78),
        })
        {
            // The amount is 0 while standing and 1 while lying. It changes at the same times as
            // the body's height.
            foreach (var (time, amount) in new[]
            {
                (0, 0), (LieDownStart, 0), (LieDownEnd, 1), (GetUpStart, 1), (GetUpEnd, 0), (1, 0),
            })
            {
                clip[leg].Turn.Add(time, angle * amount);
                // The sign of the angle selects the direction of the shift. Fully folded, a front
                // leg has turn -78 and move (0, -0.12, -0.16), a back leg 78 and (0, -0.12, 0.16).
                clip[leg].Move.Add(time, 0, -0.12f * amount, MathF.Sign(angle) * 0.16f * amount);
            }
        }

        return clip;
    }

    /// <summary>Adds a jump. The legs aren't children of the body, so they have to be moved as well.</summary>
    private static Clip AddJump(Clip clip)
    {
        foreach (var part in new[]
        {
            FourLegs.Body, FourLegs.FrontLeft, FourLegs.FrontRight, FourLegs.BackLeft, FourLegs.BackRight,
        })
        {
            clip[part].Move.Add(0, 0);
            // The peak coincides with the stretched body in Shorn, and the landing at 0.65 comes
            // just before the squash at 0.7.
            clip[part].Move.Add(0.35f, 0.22f);
            clip[part].Move.Add(0.65f, 0);
        }

        return clip;
    }
}
