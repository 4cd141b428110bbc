/*
 * Keyframe data for hammering, hanging up laundry, dancing, clapping and sitting, built once in
 * static fields and shared by whoever plays it. A key starts with its moment as a fraction of the
 * duration, so a new duration stretches the whole movement; a lone number after it in Turn is an
 * angle about X. Knock and HangUp play once and lead the arms from FreeArm and ToolArm back to
 * them, so they fit between resting poses. Dance, Clap and Sit loop without passing through rest:
 * their tracks end where they start, or a full 360 degrees further, so the loop doesn't jump.
 */
using Content.Units;
using static Content.Clips.RestPose;

namespace Content.Clips;

/// <summary>
/// What people do when they have no work. Rotations follow the conventions in <see cref="PeopleClips"/>.
/// </summary>
public static class LeisureClips
{
    /// <summary>Strikes three times with a hammer and looks at the result.</summary>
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
        [Figure.ArmLeft] = { Turn = { { 0, FreeArm }, { 0.1f, -58, 22, 0 }, { 0.72f, -58, 22, 0 }, { 1, FreeArm } } },
        [Figure.ArmRight] =
        {
            Turn =
            {
                { 0, ToolArm }, { 0.12f, -150, 0, 12 }, { 0.2f, -62, -8, 0, Ease.InQuad }, { 0.34f, -145, 0, 12 },
                { 0.42f, -62, -8, 0, Ease.InQuad }, { 0.56f, -150, 0, 12 }, { 0.64f, -62, -8, 0, Ease.InQuad },
                { 0.74f, -62, -8, 0 }, { 1, ToolArm },
            },
        },
    };

    /// <summary>Bends down to the basket and hangs something on the clothes line.</summary>
    public static readonly Clip HangUp = new("Hang up", 3.2f)
    {
        [Figure.Body] = { Turn = { { 0, 0 }, { 0.16f, 42 }, { 0.26f, 42 }, { 0.42f, -6 }, { 0.85f, -6, 4, 0 }, { 1, 0 } } },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.16f, 6 }, { 0.42f, -20 }, { 0.85f, -20, 6, 0 }, { 1, 0 } } },
        [Figure.ArmLeft] =
        {
            Turn =
            {
                { 0, FreeArm }, { 0.16f, -58, 10, 0 }, { 0.42f, -158, 12, 0 }, { 0.62f, -150, 22, 0 },
                { 0.85f, -158, 6, 0 }, { 1, FreeArm },
            },
        },
        [Figure.ArmRight] =
        {
            Turn =
            {
                { 0, ToolArm }, { 0.16f, -58, -10, 0 }, { 0.42f, -158, -12, 0 }, { 0.62f, -150, -22, 0 },
                { 0.85f, -158, -6, 0 }, { 1, ToolArm },
            },
        },
    };

    /// <summary>Spins round and round, with one arm raised and then the other.</summary>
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

    /// <summary>
    /// Claps twice per loop, with both arms stretched forward by the -92 degrees about X. The hands
    /// meet at 0 and 0.5, where the arms turn inwards by 34 degrees, and part at 0.25 and 0.75,
    /// where they are almost parallel at 2 degrees. With 0.6 seconds per loop, that is a clap every
    /// 0.3 seconds. Inwards is positive about Y for the left arm and negative for the right one, so
    /// change both tracks together, or the hands miss each other. Body and head tilt in opposite
    /// directions and change sides from one clap to the next.
    /// </summary>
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

    /// <summary>Sits on the ground and leans back on both hands.</summary>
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
}
