using Content.Units;
using Engine.Animation;
using Engine.Tweens;

namespace Content.Clips;

/// <summary>
/// What people do when nobody needs them, or for themselves. Turns are meant as in <see cref="PeopleClips"/>.
/// </summary>
public static class LeisureClips
{
    /// <summary>Three knocks with a hammer, and a look at what has come of them.</summary>
    public static readonly Clip Knock = new("Knock", 1.9f)
    {
        [Figure.Hand] = { Turn = { { 0, 0 } } },
        [Figure.Body] = { Turn = { { 0, 0 }, { 0.1f, 12 }, { 0.7f, 14 }, { 0.8f, 4, 0, 5 }, { 1, 0 } } },
        [Figure.Head] =
        {
            Turn =
            {
                { 0, 0 }, { 0.1f, 8 }, { 0.7f, 8 }, { 0.82f, 4, 8, 10 }, { 0.94f, 4, 8, 10 }, { 1, 0 },
            },
        },
        [Figure.ArmLeft] = { Turn = { { 0, 0, 0, -10 }, { 0.1f, -58, 22, 0 }, { 0.72f, -58, 22, 0 }, { 1, 0, 0, -10 } } },
        [Figure.ArmRight] =
        {
            Turn =
            {
                { 0, -24, 0, 17 }, { 0.12f, -150, 0, 12 }, { 0.2f, -62, -8, 0, Ease.InQuad }, { 0.34f, -145, 0, 12 },
                { 0.42f, -62, -8, 0, Ease.InQuad }, { 0.56f, -150, 0, 12 }, { 0.64f, -62, -8, 0, Ease.InQuad },
                { 0.74f, -62, -8, 0 }, { 1, -24, 0, 17 },
            },
        },
    };

    /// <summary>Bends to the basket and hangs something over the line.</summary>
    public static readonly Clip HangUp = new("Hang up", 3.2f)
    {
        [Figure.Body] = { Turn = { { 0, 0 }, { 0.16f, 42 }, { 0.26f, 42 }, { 0.42f, -6 }, { 0.85f, -6, 4, 0 }, { 1, 0 } } },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.16f, 6 }, { 0.42f, -20 }, { 0.85f, -20, 6, 0 }, { 1, 0 } } },
        [Figure.ArmLeft] =
        {
            Turn =
            {
                { 0, 0, 0, -10 }, { 0.16f, -58, 10, 0 }, { 0.42f, -158, 12, 0 }, { 0.62f, -150, 22, 0 },
                { 0.85f, -158, 6, 0 }, { 1, 0, 0, -10 },
            },
        },
        [Figure.ArmRight] =
        {
            Turn =
            {
                { 0, -24, 0, 17 }, { 0.16f, -58, -10, 0 }, { 0.42f, -158, -12, 0 }, { 0.62f, -150, -22, 0 },
                { 0.85f, -158, -6, 0 }, { 1, -24, 0, 17 },
            },
        },
    };

    /// <summary>Round and round, one hand up, then the other.</summary>
    public static readonly Clip Dance = new("Dance", 2.4f, loops: true)
    {
        [Figure.Rig] =
        {
            Move =
            {
                { 0, 0 }, { 0.125f, 0.16f }, { 0.25f, 0 }, { 0.375f, 0.16f }, { 0.5f, 0 }, { 0.625f, 0.16f },
                { 0.75f, 0 }, { 0.875f, 0.16f }, { 1, 0 },
            },
            Turn = { { 0, 0 }, { 0.5f, 0, 180, 0, Ease.Linear }, { 1, 0, 360, 0, Ease.Linear } },
        },
        [Figure.Head] = { Turn = { { 0, -6, 0, 10 }, { 0.5f, -6, 0, -10 }, { 1, -6, 0, 10 } } },
        [Figure.ArmLeft] =
        {
            Turn =
            {
                { 0, 0, 0, -155 }, { 0.42f, 0, 0, -140 }, { 0.54f, -20, 0, -42 }, { 0.92f, -20, 0, -50 },
                { 1, 0, 0, -155 },
            },
        },
        [Figure.ArmRight] =
        {
            Turn =
            {
                { 0, -20, 0, 42 }, { 0.42f, -20, 0, 50 }, { 0.54f, 0, 0, 155 }, { 0.92f, 0, 0, 140 }, { 1, -20, 0, 42 },
            },
        },
        [Figure.LegLeft] =
        {
            Turn =
            {
                { 0, 0 }, { 0.125f, -42 }, { 0.25f, 0 }, { 0.5f, 0 }, { 0.625f, -42 }, { 0.75f, 0 }, { 1, 0 },
            },
        },
        [Figure.LegRight] =
        {
            Turn =
            {
                { 0, 0 }, { 0.25f, 0 }, { 0.375f, -42 }, { 0.5f, 0 }, { 0.75f, 0 }, { 0.875f, -42 }, { 1, 0 },
            },
        },
    };

    public static readonly Clip Clap = new("Clap", 0.6f, loops: true)
    {
        [Figure.Body] = { Turn = { { 0, 0, 0, -4 }, { 0.5f, 0, 0, 4 }, { 1, 0, 0, -4 } } },
        [Figure.Head] = { Turn = { { 0, 0, 0, 8 }, { 0.5f, 0, 0, -8 }, { 1, 0, 0, 8 } } },
        [Figure.ArmLeft] =
        {
            Turn =
            {
                { 0, -92, 34, 0 }, { 0.25f, -92, 2, 0 }, { 0.5f, -92, 34, 0 }, { 0.75f, -92, 2, 0 }, { 1, -92, 34, 0 },
            },
        },
        [Figure.ArmRight] =
        {
            Turn =
            {
                { 0, -92, -34, 0 }, { 0.25f, -92, -2, 0 }, { 0.5f, -92, -34, 0 }, { 0.75f, -92, -2, 0 },
                { 1, -92, -34, 0 },
            },
        },
    };

    /// <summary>On the ground, leaning back on both hands.</summary>
    public static readonly Clip Sit = new("Sit", 3.4f, loops: true)
    {
        [Figure.Rig] = { Move = { { 0, -0.27f } } },
        [Figure.Body] = { Turn = { { 0, -12 }, { 0.5f, -9, 0, 2 }, { 1, -12 } } },
        [Figure.LegLeft] =
        {
            Turn =
            {
                { 0, -84, -14, 0 }, { 0.2f, -92, -14, 0 }, { 0.3f, -84, -14, 0 }, { 1, -84, -14, 0 },
            },
        },
        [Figure.LegRight] =
        {
            Turn =
            {
                { 0, -84, 14, 0 }, { 0.6f, -84, 14, 0 }, { 0.75f, -92, 14, 0 }, { 0.85f, -84, 14, 0 },
                { 1, -84, 14, 0 },
            },
        },
        [Figure.ArmLeft] = { Turn = { { 0, 38, 0, -22 }, { 0.5f, 35, 0, -22 }, { 1, 38, 0, -22 } } },
        [Figure.ArmRight] = { Turn = { { 0, 38, 0, 22 }, { 0.5f, 35, 0, 22 }, { 1, 38, 0, 22 } } },
    };

    /// <summary>
    /// What is held in the left hand is eaten, in two bites. It is held before the chest, and beside the mouth only for a
    /// moment: before a face an apple looks like a red nose.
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
                { 0, 0, 0, -10 }, { 0.14f, -58, 20, 0 }, { 0.2f, -58, 20, 0 }, { 0.26f, -112, -6, 0 },
                { 0.33f, -58, 20, 0 }, { 0.56f, -58, 20, 0 }, { 0.62f, -112, -6, 0 }, { 0.69f, -58, 20, 0 },
                { 0.86f, -58, 20, 0 }, { 1, 0, 0, -10 },
            },
        },
    };

    /// <summary>Between these shares of <see cref="Toss"/> nothing lies in the hand.</summary>
    public const float Thrown = 0.26f, Caught = 0.68f;

    /// <summary>Up it goes out of the left hand, beside the face, and is caught again.</summary>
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
                { 0, 0, 0, -10 }, { 0.17f, -52, -36, 0 }, { 0.28f, -100, -42, 0, Ease.OutQuad }, { 0.62f, -80, -42, 0 },
                { 0.74f, -60, -36, 0 }, { 0.86f, -70, -36, 0 }, { 1, 0, 0, -10 },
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
                { 0, 0, 0, -10 }, { 0.3f, 0, 0, -162 }, { 0.66f, 0, 0, -166 }, { 0.84f, 0, 0, -22 }, { 1, 0, 0, -10 },
            },
        },
        [Figure.ArmRight] =
        {
            Turn =
            {
                { 0, -24, 0, 17 }, { 0.3f, 0, 0, 150 }, { 0.66f, 0, 0, 158 }, { 0.84f, -10, 0, 24 }, { 1, -24, 0, 17 },
            },
        },
    };

    /// <summary>Looks far out to both sides, a hand over the eyes.</summary>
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
        [Figure.ArmLeft] = { Turn = { { 0, 0, 0, -10 }, { 0.16f, -150, 42, 0 }, { 0.86f, -150, 42, 0 }, { 1, 0, 0, -10 } } },
    };

    /// <summary>With the free hand.</summary>
    public static readonly Clip Greet = new("Greet", 1.9f)
    {
        [Figure.Body] = { Turn = { { 0, 0 }, { 0.18f, 0, 0, 7 }, { 0.8f, 0, 0, 7 }, { 1, 0 } } },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.18f, -4, 0, -10 }, { 0.8f, -4, 0, -10 }, { 1, 0 } } },
        [Figure.ArmLeft] =
        {
            Turn =
            {
                { 0, 0, 0, -10 }, { 0.16f, -16, 0, -168 }, { 0.29f, -16, 0, -132 }, { 0.42f, -16, 0, -168 },
                { 0.55f, -16, 0, -132 }, { 0.68f, -16, 0, -168 }, { 0.8f, -16, 0, -140 }, { 1, 0, 0, -10 },
            },
        },
    };
}
