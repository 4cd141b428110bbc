using Content.Units;
using static Content.Clips.RestPose;

namespace Content.Clips;

/// <summary>
/// What the hero does while the player doesn't move him. Each animation can be recognised in a single frame, and
/// nothing covers his face. Rotations follow the conventions in <see cref="PeopleClips"/>.
/// </summary>
public static class IdleClips
{
    /// <summary>
    /// Eats what is in the left hand, in two bites. It is in front of the chest most of the time and next to the mouth
    /// only for a moment: in front of the face, an apple looks like a red nose.
    /// </summary>
    public static readonly Clip Eat = new("Eat", 2.9f)
    {
        [Figure.Head] =
        {
            Turn =
            {
                { 0, 0 }, { 0.2f, 2, -6, 0 }, { 0.26f, 8, -34, 6 }, { 0.34f, 0, 0, 5 }, { 0.44f, 0, 0, -5 },
                { 0.56f, 2, -6, 0 }, { 0.62f, 8, -34, 6 }, { 0.7f, 0, 0, 5 }, { 0.8f, 0, 0, -5 }, { 1, 0 },
            },
        },
        [Figure.ArmLeft] =
        {
            Turn =
            {
                { 0, FreeArm }, { 0.14f, -58, 20, 0 }, { 0.2f, -58, 20, 0 }, { 0.26f, -112, -6, 0 },
                { 0.33f, -58, 20, 0 }, { 0.56f, -58, 20, 0 }, { 0.62f, -112, -6, 0 }, { 0.69f, -58, 20, 0 },
                { 0.86f, -58, 20, 0 }, { 1, FreeArm },
            },
        },
    };

    /// <summary>Fraction of <see cref="Toss"/> after which the hand is empty.</summary>
    public const float TossReleaseTime = 0.26f;

    /// <summary>Fraction of <see cref="Toss"/> after which the object is in the hand again.</summary>
    public const float TossCatchTime = 0.68f;

    /// <summary>Throws something up with the left hand, next to the face, and catches it.</summary>
    public static readonly Clip Toss = new("Toss", 1.7f)
    {
        [Figure.Body] =
        {
            Size =
            {
                { 0, 1 }, { 0.17f, 1.04f, 0.94f, 1.04f }, { 0.28f, 0.97f, 1.05f, 0.97f }, { 0.68f, 1 },
                { 0.74f, 1.03f, 0.95f, 1.03f }, { 0.86f, 1 },
            },
        },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.16f, 6 }, { 0.42f, -26 }, { 0.7f, 4 }, { 1, 0 } } },
        [Figure.ArmLeft] =
        {
            Turn =
            {
                { 0, FreeArm }, { 0.17f, -52, -36, 0 }, { 0.28f, -100, -42, 0, Ease.OutQuad }, { 0.62f, -80, -42, 0 },
                { 0.74f, -60, -36, 0 }, { 0.86f, -70, -36, 0 }, { 1, FreeArm },
            },
        },
    };

    public static readonly Clip Stretch = new("Stretch", 2.3f)
    {
        [Figure.Body] =
        {
            Turn = { { 0, 0 }, { 0.3f, -12 }, { 0.5f, -13, 0, 6 }, { 0.66f, -12, 0, -6 }, { 0.82f, 8 }, { 1, 0 } },
            Size =
            {
                { 0, 1 }, { 0.35f, 0.95f, 1.09f, 0.95f }, { 0.66f, 0.95f, 1.1f, 0.95f }, { 0.82f, 1.05f, 0.93f, 1.05f },
                { 1, 1 },
            },
        },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.3f, -16, 0, 8 }, { 0.66f, -16, 0, -8 }, { 0.82f, 8 }, { 1, 0 } } },
        [Figure.ArmLeft] =
        {
            Turn =
            {
                { 0, FreeArm }, { 0.3f, 0, 0, -142 }, { 0.66f, 0, 0, -148 }, { 0.84f, 0, 0, -22 }, { 1, FreeArm },
            },
        },
        [Figure.ArmRight] =
        {
            Turn =
            {
                { 0, ToolArm }, { 0.3f, 0, 0, 136 }, { 0.66f, 0, 0, 144 }, { 0.84f, -10, 0, 24 }, { 1, ToolArm },
            },
        },
    };

    /// <summary>Looks into the distance on both sides, with a hand above the eyes.</summary>
    public static readonly Clip LookOut = new("Look out", 2.8f)
    {
        [Figure.Body] =
        {
            Turn =
            {
                { 0, 0 }, { 0.2f, 4, -16, 0 }, { 0.45f, 4, -18, 0 }, { 0.62f, 4, 20, 0 }, { 0.85f, 4, 22, 0 }, { 1, 0 },
            },
        },
        [Figure.Head] =
        {
            Turn =
            {
                { 0, 0 }, { 0.2f, -4, -18, 0 }, { 0.45f, -4, -20, 0 }, { 0.62f, -4, 20, 0 }, { 0.85f, -4, 22, 0 },
                { 1, 0 },
            },
        },
        [Figure.ArmLeft] = { Turn = { { 0, FreeArm }, { 0.16f, -150, 42, 0 }, { 0.86f, -150, 42, 0 }, { 1, FreeArm } } },
    };

    /// <summary>Wipes the forehead with the back of a hand and shakes off the sweat.</summary>
    public static readonly Clip Wipe = new("Wipe", 2.3f)
    {
        [Figure.Body] = { Turn = { { 0, 0 }, { 0.16f, -7, 10, 4 }, { 0.6f, -7, -8, -4 }, { 0.76f, 8 }, { 1, 0 } } },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.16f, -8, -6, 12 }, { 0.6f, -8, 8, 2 }, { 0.76f, 6 }, { 1, 0 } } },
        [Figure.ArmLeft] =
        {
            Turn =
            {
                { 0, FreeArm }, { 0.16f, -168, 58, 0 }, { 0.38f, -160, 20, 0 }, { 0.6f, -168, 58, 0 },
                { 0.72f, -40, 0, -60, Ease.InQuad }, { 0.8f, -14, 0, -34 }, { 0.87f, -36, 0, -54 }, { 1, FreeArm },
            },
        },
    };

    /// <summary>Takes a step forward and scatters grain with the left hand.</summary>
    public static readonly Clip Feed = new("Feed", 3.6f)
    {
        [Figure.Body] =
        {
            Turn =
            {
                { 0, 0 }, { 0.1f, 20 }, { 0.28f, 20, 16, 0 }, { 0.4f, 24, -14, 0 }, { 0.58f, 20, 16, 0 },
                { 0.7f, 24, -14, 0 }, { 0.9f, 20 }, { 1, 0 },
            },
        },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.1f, -14 }, { 0.4f, -14, 12, 8 }, { 0.7f, -14, 12, -6 }, { 1, 0 } } },
        [Figure.LegLeft] = { Turn = { { 0, 0 }, { 0.1f, -26, -6, 0 }, { 0.9f, -26, -6, 0 }, { 1, 0 } } },
        [Figure.LegRight] = { Turn = { { 0, 0 }, { 0.1f, 18, 8, 0 }, { 0.9f, 18, 8, 0 }, { 1, 0 } } },
        [Figure.ArmLeft] =
        {
            Turn =
            {
                { 0, FreeArm }, { 0.12f, -40, 30, 0 }, { 0.28f, -44, 40, 0 }, { 0.4f, -58, -34, 0, Ease.OutQuad },
                { 0.58f, -44, 40, 0 }, { 0.7f, -58, -34, 0, Ease.OutQuad }, { 0.9f, -44, -20, 0 }, { 1, FreeArm },
            },
        },
    };

    /// <summary>Bends to the left, where a dog sits, and strokes its head.</summary>
    public static readonly Clip Stroke = new("Stroke", 3.4f)
    {
        [Figure.Body] =
        {
            Turn =
            {
                { 0, 0 }, { 0.14f, 0 }, { 0.26f, 4, 0, -11 }, { 0.5f, 5, 0, -14 }, { 0.7f, 4, 0, -11 }, { 0.88f, 5, 0, -13 },
                { 1, 0 },
            },
        },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.14f, 0 }, { 0.26f, 2, 14, -9 }, { 0.88f, 2, 14, -7 }, { 1, 0 } } },
        [Figure.ArmLeft] =
        {
            Turn =
            {
                { 0, FreeArm }, { 0.14f, 0, 0, -20 }, { 0.26f, -10, 0, -112 }, { 0.36f, 12, 0, -92 }, { 0.46f, -10, 0, -110 },
                { 0.56f, 12, 0, -92 }, { 0.66f, -10, 0, -110 }, { 0.76f, 12, 0, -92 }, { 0.88f, -10, 0, -108 }, { 1, FreeArm },
            },
        },
    };

    /// <summary>Hops from one leg to the other, with one arm up and the free leg to the side.</summary>
    public static readonly Clip Jig = new("Jig", 2.4f)
    {
        [Figure.Rig] =
        {
            Move =
            {
                { 0, 0 }, { 0.125f, 0.2f }, { 0.25f, 0 }, { 0.375f, 0.2f }, { 0.5f, 0 }, { 0.625f, 0.2f }, { 0.75f, 0 },
                { 0.875f, 0.2f }, { 1, 0 },
            },
        },
        [Figure.Body] =
        {
            Turn =
            {
                { 0, 0 }, { 0.125f, 0, 14, 9 }, { 0.375f, 0, -14, -9 }, { 0.625f, 0, 14, 9 }, { 0.875f, 0, -14, -9 },
                { 1, 0 },
            },
        },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.125f, -6, -10, -8 }, { 0.375f, -6, 10, 8 }, { 0.625f, -6, -10, -8 },
            { 0.875f, -6, 10, 8 }, { 1, 0 } } },
        [Figure.ArmLeft] =
        {
            Turn =
            {
                { 0, FreeArm }, { 0.125f, 0, 0, -158 }, { 0.375f, -20, 0, -48 }, { 0.625f, 0, 0, -158 },
                { 0.875f, -20, 0, -48 }, { 1, FreeArm },
            },
        },
        [Figure.ArmRight] =
        {
            Turn =
            {
                { 0, ToolArm }, { 0.125f, -20, 0, 48 }, { 0.375f, 0, 0, 158 }, { 0.625f, -20, 0, 48 },
                { 0.875f, 0, 0, 158 }, { 1, ToolArm },
            },
        },
        [Figure.LegLeft] =
        {
            Turn =
            {
                { 0, 0 }, { 0.25f, 0 }, { 0.375f, 0, 0, -40 }, { 0.5f, 0 }, { 0.75f, 0 }, { 0.875f, 0, 0, -40 }, { 1, 0 },
            },
        },
        [Figure.LegRight] =
        {
            Turn =
            {
                { 0, 0 }, { 0.125f, 0, 0, 40 }, { 0.25f, 0 }, { 0.5f, 0 }, { 0.625f, 0, 0, 40 }, { 0.75f, 0 }, { 1, 0 },
            },
        },
    };

    /// <summary>Waves with the free hand.</summary>
    public static readonly Clip Greet = new("Greet", 1.9f)
    {
        [Figure.Body] = { Turn = { { 0, 0 }, { 0.18f, 0, 0, 7 }, { 0.8f, 0, 0, 7 }, { 1, 0 } } },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.18f, -4, 0, -10 }, { 0.8f, -4, 0, -10 }, { 1, 0 } } },
        [Figure.ArmLeft] =
        {
            Turn =
            {
                { 0, FreeArm }, { 0.16f, -16, 0, -168 }, { 0.29f, -16, 0, -132 }, { 0.42f, -16, 0, -168 },
                { 0.55f, -16, 0, -132 }, { 0.68f, -16, 0, -168 }, { 0.8f, -16, 0, -140 }, { 1, FreeArm },
            },
        },
    };
}
