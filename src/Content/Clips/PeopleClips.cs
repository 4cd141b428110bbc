/*
 * Keyframe data for standing, walking, work, fishing and gestures, built once in static fields
 * that share the footstep sound. Keys hold a fraction of the duration and a value; a lone number
 * means X for Turn, height for Move and all axes for Size. A clip has tracks only for the parts it
 * moves, so Carry and ShoulderTool can be combined with a clip that moves the legs. CastLine,
 * WaitForFish and PullFish form a sequence in which the arms and body start where the previous
 * clip leaves them. Chop, Mine and Shear raise AttackEvent partway through, so moving that key
 * moves the moment of the hit.
 */
using Content.Sounds;
using Content.Units;
using Game.Tables;
using static Content.Clips.RestPose;
using static Game.Units.AnimationHelper;

namespace Content.Clips;

/// <summary>
/// How people move. An arm swings forward with a negative angle about X, and a body leans forward with a positive one.
/// About Z, positive angles raise the right arm to the side, and negative ones the left arm. The game finds some clips
/// by a part of their name.
/// </summary>
public static class PeopleClips
{
    /// <summary>
    /// Idle passes this sound to ResetSound, and Walk and Run pass it to PlaySound. Static fields
    /// are initialised from top to bottom, so it has to stay above these clips: further down, their
    /// events would be built with the field's default value instead of the sound. The lookup runs
    /// while the class is initialised, as do those for SwordSwing in Chop and Mine. An exception in
    /// one of them would make the whole class unusable, including the clips without sound.
    /// </summary>
    private static readonly SoundFxData Step = SoundFx.Get("Step");

    /// <summary>Moves nothing. For layers that are only active now and then.</summary>
    public static readonly Clip Empty = new("Free", 1, loops: true);

    /// <summary>Stands with the tool held upright in front of the shoulder.</summary>
    public static readonly Clip Idle = new("Idle", 2.6f, loops: true)
    {
        Events = { { 0, ResetSound, "", Step } },
        [Figure.Hand] = { Turn = { { 0, UprightTool } } },
        [Figure.Body] =
        {
            Size = { { 0, 1 }, { 0.5f, 1.02f, 1.04f, 1.03f }, { 1, 1 } },
            Turn = { { 0, 0, -2, 0 }, { 0.5f, 0, 2, 0 }, { 1, 0, -2, 0 } },
        },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.2f, 2, 12, 0 }, { 0.45f, 0, 12, 2 }, { 0.65f, 0, -14, 0 },
            { 0.85f, 2, -10, -2 }, { 1, 0 } } },
        [Figure.ArmLeft] = { Turn = { { 0, 4, 0, -8 }, { 0.5f, 0, 0, -13 }, { 1, 4, 0, -8 } } },
        [Figure.ArmRight] = { Turn = { { 0, ToolArm }, { 0.5f, -29, 0, 20 }, { 1, ToolArm } } },
    };

    /// <summary>
    /// Takes two steps per loop, one every 0.31 seconds. The sound plays at 0 and 0.5, when the
    /// legs are furthest apart, the rig is at its lowest and the body is squashed; in between, the
    /// legs pass each other and the rig rises by 0.07. Move these keys together, or the steps are
    /// heard while the feet are in the air. Each arm swings against the leg on its side: at 0, the
    /// left leg is back at 40 and the left arm forward at -38. Carry and ShoulderTool also last
    /// 0.62 seconds, so they stay in step if they start together with this clip.
    /// </summary>
    public static readonly Clip Walk = new("Walk", 0.62f, loops: true)
    {
        Events = { { 0, PlaySound, "", Step }, { 0.5f, PlaySound, "", Step } },
        [Figure.Hand] = { Turn = { { 0, UprightTool } } },
        [Figure.Rig] = { Move = { { 0, 0 }, { 0.25f, 0.07f }, { 0.5f, 0 }, { 0.75f, 0.07f }, { 1, 0 } } },
        [Figure.Body] =
        {
            Turn = { { 0, 5, 8, -4 }, { 0.5f, 5, -8, 4 }, { 1, 5, 8, -4 } },
            Size = { { 0, 1.03f, 0.96f, 1.03f }, { 0.25f, 0.99f, 1.03f, 0.99f }, { 0.5f, 1.03f, 0.96f, 1.03f },
                { 0.75f, 0.99f, 1.03f, 0.99f }, { 1, 1.03f, 0.96f, 1.03f } },
        },
        [Figure.Head] = { Turn = { { 0, -3, -7, 4 }, { 0.5f, -3, 7, -4 }, { 1, -3, -7, 4 } } },
        [Figure.LegLeft] = { Turn = { { 0, 40 }, { 0.5f, -40 }, { 1, 40 } } },
        [Figure.LegRight] = { Turn = { { 0, -40 }, { 0.5f, 40 }, { 1, -40 } } },
        [Figure.ArmLeft] = { Turn = { { 0, -38, 0, -10 }, { 0.5f, 34, 0, -10 }, { 1, -38, 0, -10 } } },
        [Figure.ArmRight] = { Turn = { { 0, 34, 0, 10 }, { 0.5f, -38, 0, 10 }, { 1, 34, 0, 10 } } },
    };

    /// <summary>
    /// Has the same structure as Walk with larger movements: a step every 0.23 seconds, a rise of
    /// 0.15 instead of 0.07, and a body that leans forward by 15 degrees while the head tilts back
    /// by 11 to keep looking ahead. The right limbs repeat the left ones half a loop later, with
    /// the sign about Z reversed for the arms: the left arm is at -78, 0, -14 at 0, and the right
    /// one at -78, 0, 14 at 0.5. Change both sides together, or the runner limps. The sounds belong
    /// to the low points at 0 and 0.5.
    /// </summary>
    public static readonly Clip Run = new("Run", 0.46f, loops: true)
    {
        Events = { { 0, PlaySound, "", Step }, { 0.5f, PlaySound, "", Step } },
        [Figure.Hand] = { Turn = { { 0, UprightTool } } },
        [Figure.Rig] = { Move = { { 0, 0 }, { 0.25f, 0.15f }, { 0.5f, 0 }, { 0.75f, 0.15f }, { 1, 0 } } },
        [Figure.Body] =
        {
            Turn = { { 0, 15, 12, -5 }, { 0.5f, 15, -12, 5 }, { 1, 15, 12, -5 } },
            Size = { { 0, 1.06f, 0.92f, 1.06f }, { 0.25f, 0.97f, 1.06f, 0.97f }, { 0.5f, 1.06f, 0.92f, 1.06f },
                { 0.75f, 0.97f, 1.06f, 0.97f }, { 1, 1.06f, 0.92f, 1.06f } },
        },
        [Figure.Head] = { Turn = { { 0, -11, -10, 5 }, { 0.5f, -11, 10, -5 }, { 1, -11, -10, 5 } } },
        [Figure.LegLeft] = { Turn = { { 0, 58 }, { 0.5f, -62 }, { 1, 58 } } },
        [Figure.LegRight] = { Turn = { { 0, -62 }, { 0.5f, 58 }, { 1, -62 } } },
        [Figure.ArmLeft] = { Turn = { { 0, -78, 0, -14 }, { 0.5f, 48, 0, -20 }, { 1, -78, 0, -14 } } },
        [Figure.ArmRight] = { Turn = { { 0, 48, 0, 20 }, { 0.5f, -78, 0, 14 }, { 1, 48, 0, 20 } } },
    };

    /// <summary>Carries a stack of goods on both arms. The legs have their own clips.</summary>
    public static readonly Clip Carry = new("Carry", 0.62f, loops: true)
    {
        [Figure.ArmLeft] = { Turn = { { 0, -72, 8, 0 }, { 0.5f, -78, 8, 0 }, { 1, -72, 8, 0 } } },
        [Figure.ArmRight] = { Turn = { { 0, -78, -8, 0 }, { 0.5f, -72, -8, 0 }, { 1, -78, -8, 0 } } },
        [Figure.Body] = { Turn = { { 0, -7, 0, 2 }, { 0.5f, -7, 0, -2 }, { 1, -7, 0, 2 } } },
    };

    /// <summary>Carries the tool on the right shoulder.</summary>
    public static readonly Clip ShoulderTool = new("Shoulder tool", 0.62f, loops: true)
    {
        [Figure.Hand] = { Turn = { { 0, -100, 0, -18 } } },
        [Figure.ArmRight] = { Turn = { { 0, -58, 0, 14 }, { 0.5f, -62, 0, 14 }, { 1, -58, 0, 14 } } },
    };

    /// <summary>
    /// Swings the axe over the right shoulder and down into the trunk. The left hand stays below the chin.
    /// </summary>
    public static readonly Clip Chop = new("Chop", 0.8f)
    {
        [Figure.Hand] = { Turn = { { 0, UprightTool }, { 0.2f, 0 }, { 0.34f, -10 }, { 0.46f, 52, Ease.InQuad }, { 0.62f, 50 },
            { 1, UprightTool } } },
        [Figure.Body] =
        {
            Turn = { { 0, 0 }, { 0.34f, -10, 24, 0 }, { 0.46f, 20, -16, 0, Ease.InQuad }, { 0.52f, 17, -14, 0 },
                { 0.62f, 18, -14, 0 }, { 1, 0 } },
            Size = { { 0, 1 }, { 0.34f, 0.96f, 1.08f, 0.96f }, { 0.47f, 1.07f, 0.9f, 1.07f }, { 0.7f, 1 } },
        },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.34f, 4, -20, 0 }, { 0.46f, -14, 14, 0 }, { 0.62f, -12, 12, 0 }, { 1, 0 } } },
        [Figure.ArmRight] = { Turn = { { 0, ToolArm }, { 0.34f, -160, 0, 30 },
            { 0.46f, -62, 0, 4, Ease.InQuad }, { 0.62f, -60, 0, 4 }, { 1, ToolArm } } },
        [Figure.ArmLeft] = { Turn = { { 0, 4, 0, -8 }, { 0.34f, -52, 34, 0 }, { 0.46f, -46, 20, 0, Ease.InQuad },
            { 0.62f, -44, 20, 0 }, { 1, 4, 0, -8 } } },
        [Figure.LegLeft] = { Turn = { { 0, 0 }, { 0.3f, -18 }, { 0.46f, -26 }, { 1, 0 } } },
        [Figure.LegRight] = { Turn = { { 0, 0 }, { 0.3f, 14 }, { 0.46f, 24 }, { 1, 0 } } },
        Events = { { 0.36f, PlaySound, "", SoundFx.Get("SwordSwing") }, { 0.46f, AttackEvent } },
    };

    /// <summary>
    /// Like <see cref="Chop"/>, but with more force: on tiptoe first, then with the weight of the whole body.
    /// </summary>
    public static readonly Clip Mine = new("Mine", 0.95f)
    {
        [Figure.Hand] = { Turn = { { 0, UprightTool }, { 0.2f, 0 }, { 0.38f, -10 }, { 0.52f, 46, Ease.InQuad }, { 0.68f, 44 },
            { 1, UprightTool } } },
        [Figure.Rig] = { Move = { { 0, 0 }, { 0.36f, 0.12f }, { 0.5f, 0 } } },
        [Figure.Body] =
        {
            Turn = { { 0, 0 }, { 0.38f, -16, 20, 0 }, { 0.52f, 36, -12, 0, Ease.InQuad }, { 0.58f, 30, -10, 0 },
                { 0.68f, 32, -10, 0 }, { 1, 0 } },
            Size = { { 0, 1 }, { 0.38f, 0.94f, 1.12f, 0.94f }, { 0.53f, 1.1f, 0.86f, 1.1f }, { 0.75f, 1 } },
        },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.38f, 4, -16, 0 }, { 0.52f, -24, 10, 0 }, { 0.68f, -22, 8, 0 }, { 1, 0 } } },
        [Figure.ArmRight] = { Turn = { { 0, ToolArm }, { 0.38f, -170, 0, 26 },
            { 0.52f, -58, 0, 4, Ease.InQuad }, { 0.68f, -60, 0, 4 }, { 1, ToolArm } } },
        [Figure.ArmLeft] = { Turn = { { 0, 4, 0, -8 }, { 0.38f, -50, 30, 0 }, { 0.52f, -48, 22, 0, Ease.InQuad },
            { 0.68f, -48, 22, 0 }, { 1, 4, 0, -8 } } },
        Events = { { 0.4f, PlaySound, "", SoundFx.Get("SwordSwing") }, { 0.52f, AttackEvent } },
    };

    /// <summary>Bends over the sheep and cuts three times. The blades close in the wool.</summary>
    public static readonly Clip Shear = new("Shear", 1)
    {
        [Figure.Hand] =
        {
            Turn = { { 0, 0 }, { 0.12f, 62 }, { 0.86f, 62 }, { 1, 0 } },
            Size = { { 0.2f, 1 }, { 0.3f, 0.6f, 1, 0.6f }, { 0.4f, 1 }, { 0.5f, 0.6f, 1, 0.6f }, { 0.6f, 1 },
                { 0.7f, 0.6f, 1, 0.6f }, { 0.8f, 1 } },
        },
        [Figure.Body] =
        {
            Turn = { { 0, 0 }, { 0.16f, 34, -6, 0 }, { 0.4f, 38, 8, 0 }, { 0.62f, 34, -6, 0 }, { 0.82f, 36, 6, 0 },
                { 1, 0 } },
            Size = { { 0, 1 }, { 0.16f, 1.04f, 0.94f, 1.04f }, { 0.82f, 1.04f, 0.94f, 1.04f }, { 1, 1 } },
        },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.16f, -18, 4, 0 }, { 0.5f, -18, -4, 6 }, { 0.82f, -18, 4, 0 },
            { 1, 0 } } },
        [Figure.ArmRight] =
        {
            Turn =
            {
                { 0, ToolArm }, { 0.16f, -64, -6, 0 }, { 0.3f, -72, -14, 0 }, { 0.4f, -62, 0, 0 }, { 0.5f, -72, -14, 0 },
                { 0.6f, -62, 0, 0 }, { 0.7f, -72, -14, 0 }, { 0.84f, -64, -6, 0 }, { 1, ToolArm },
            },
        },
        [Figure.ArmLeft] = { Turn = { { 0, FreeArm }, { 0.16f, -66, 22, 0 }, { 0.82f, -66, 22, 0 },
            { 1, FreeArm } } },
        Events = { { 0.36f, AttackEvent } },
    };

    /// <summary>
    /// Swings the rod back until 0.4 and then forward, faster and faster because of Ease.InQuad,
    /// until 0.62, which is about 0.5 seconds after the start. The clip has no event, so code that
    /// shows the line has to time it by that moment. It starts with the arms at rest but doesn't
    /// return there: the last keys of body and arms, such as -50, 34, 0 for the right arm, are the
    /// first ones of WaitForFish, which has to follow. The hand stays at 0 in all three fishing
    /// clips, so that the rod doesn't turn in the hand between them.
    /// </summary>
    public static readonly Clip CastLine = new("Fish Cast", 0.8f)
    {
        [Figure.Hand] = { Turn = { { 0, 0 } } },
        [Figure.Body] = { Turn = { { 0, 0 }, { 0.4f, -14, 16, 0 }, { 0.62f, 18, -6, 0, Ease.InQuad }, { 1, 3 } } },
        // The rod passes beside the head, since the hero often faces the camera.
        [Figure.ArmRight] = { Turn = { { 0, ToolArm }, { 0.4f, -150, 0, 48 }, { 0.62f, -50, 20, 0, Ease.InQuad },
            { 1, -50, 34, 0 } } },
        [Figure.ArmLeft] = { Turn = { { 0, FreeArm }, { 0.4f, -40, 10, -20 }, { 1, -46, 22, 0 } } },
    };

    /// <summary>
    /// Breathes and looks around until something ends the loop. The right arm lifts the rod
    /// slightly, lets it dip from -54 to -47 degrees and raises it again between 0.5 and 0.7, a
    /// twitch of 0.4 seconds. Its first and last keys are equal, and for body and arms they match
    /// the end of CastLine and the start of PullFish. A bite can interrupt the loop at any moment,
    /// so keep the movements small: the right arm is never more than 4 degrees from the -50 at
    /// which PullFish starts, and the switch is hardly visible.
    /// </summary>
    public static readonly Clip WaitForFish = new("Fish Wait", 2, loops: true)
    {
        [Figure.Hand] = { Turn = { { 0, 0 } } },
        [Figure.Body] = { Turn = { { 0, 3 }, { 0.5f, 1, 3, 0 }, { 1, 3 } },
            Size = { { 0, 1 }, { 0.5f, 1.01f, 1.03f, 1.01f }, { 1, 1 } } },
        [Figure.Head] = { Turn = { { 0, 8 }, { 0.4f, 6, 6, 3 }, { 0.7f, 9, -5, -2 }, { 1, 8 } } },
        // The arm is at the side, so that neither rod nor line is in front of the face.
        [Figure.ArmRight] = { Turn = { { 0, -50, 34, 0 }, { 0.5f, -54, 34, 0 }, { 0.6f, -47, 34, 0 },
            { 0.7f, -54, 34, 0 }, { 1, -50, 34, 0 } } },
        [Figure.ArmLeft] = { Turn = { { 0, -46, 22, 0 }, { 0.5f, -49, 22, 0 }, { 1, -46, 22, 0 } } },
    };

    /// <summary>
    /// Ducks forward until 0.2, then jerks the rod up and leans back until 0.45, about 0.34 seconds
    /// after the start. Ease.OutBack overshoots the target and returns to it, which gives the jerk
    /// its force: the body briefly leans back further than -24 degrees. The rig is at the top of
    /// its small jump at the same moment and lands at 0.7. Body and arms start in the pose of
    /// WaitForFish and end at 0, ToolArm and FreeArm, so this clip leads out of the fishing
    /// sequence. If the waiting pose changes, the first keys here have to change too.
    /// </summary>
    public static readonly Clip PullFish = new("Fish Pull", 0.75f)
    {
        [Figure.Hand] = { Turn = { { 0, 0 } } },
        [Figure.Rig] = { Move = { { 0, 0 }, { 0.45f, 0.16f }, { 0.7f, 0 } } },
        [Figure.Body] = { Turn = { { 0, 3 }, { 0.2f, 16 }, { 0.45f, -24, 0, 0, Ease.OutBack }, { 1, 0 } },
            Size = { { 0.2f, 1.05f, 0.92f, 1.05f }, { 0.45f, 0.95f, 1.1f, 0.95f }, { 0.75f, 1 } } },
        [Figure.ArmRight] = { Turn = { { 0, -50, 34, 0 }, { 0.2f, -40, 34, 0 },
            { 0.45f, -140, 0, 50, Ease.OutBack }, { 1, ToolArm } } },
        [Figure.ArmLeft] = { Turn = { { 0, -46, 22, 0 }, { 0.45f, -62, 0, -40 }, { 1, FreeArm } } },
    };

    /// <summary>Jumps twice with raised arms. They are so high that no sword covers a neighbour's face.</summary>
    public static readonly Clip Cheer = new("Victory", 1.7f)
    {
        // Weapons point to the sky.
        [Figure.Hand] = { Turn = { { 0, -36 }, { 0.22f, 78 }, { 0.84f, 78 }, { 1, -36 } } },
        [Figure.Rig] =
        {
            Move = { { 0.08f, 0 }, { 0.24f, 0.45f }, { 0.4f, 0 }, { 0.52f, 0 }, { 0.68f, 0.45f }, { 0.84f, 0 } },
            Size =
            {
                { 0, 1 }, { 0.07f, 1.12f, 0.84f, 1.12f }, { 0.23f, 0.94f, 1.09f, 0.94f },
                { 0.43f, 1.12f, 0.84f, 1.12f },
                { 0.67f, 0.94f, 1.09f, 0.94f }, { 0.87f, 1.12f, 0.84f, 1.12f }, { 1, 1 },
            },
        },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.24f, -18 }, { 0.46f, -6 }, { 0.68f, -18 }, { 1, 0 } } },
        [Figure.ArmLeft] =
        {
            Turn =
            {
                { 0, FreeArm }, { 0.22f, 0, 0, -160 }, { 0.46f, 0, 0, -140 }, { 0.68f, 0, 0, -160 },
                { 0.84f, 0, 0, -140 },
                { 1, FreeArm },
            },
        },
        [Figure.ArmRight] =
        {
            Turn =
            {
                { 0, 0, 0, 10 }, { 0.22f, 0, 0, 160 }, { 0.46f, 0, 0, 140 }, { 0.68f, 0, 0, 160 }, { 0.84f, 0, 0, 140 },
                { 1, 0, 0, 10 },
            },
        },
        [Figure.LegLeft] =
        {
            Turn = { { 0.08f, 0 }, { 0.24f, 28 }, { 0.4f, 0 }, { 0.52f, 0 }, { 0.68f, -28 }, { 0.84f, 0 } },
        },
        [Figure.LegRight] =
        {
            Turn = { { 0.08f, 0 }, { 0.24f, -28 }, { 0.4f, 0 }, { 0.52f, 0 }, { 0.68f, 28 }, { 0.84f, 0 } },
        },
    };

    /// <summary>
    /// Waves with the right arm, the one that holds the tool, unlike IdleClips.Greet, which uses
    /// the left one. The arm swings between 140 and 168 degrees to the side twice per loop, so one
    /// wave takes 0.55 seconds. The body tilts 3 degrees further in the middle of the loop, and the
    /// head tilts by the same amount in the opposite direction, which keeps the face steady. The
    /// first and last keys are equal, but the clip never passes through the rest pose, so the arm
    /// stays raised for as long as it plays. Legs and left arm have no tracks.
    /// </summary>
    public static readonly Clip Wave = new("Wave", 1.1f, loops: true)
    {
        // A tool points to the sky.
        [Figure.Hand] = { Turn = { { 0, 78 } } },
        [Figure.ArmRight] = { Turn = { { 0, -20, 0, 140 }, { 0.25f, -20, 0, 168 }, { 0.5f, -20, 0, 140 },
            { 0.75f, -20, 0, 168 }, { 1, -20, 0, 140 } } },
        [Figure.Body] = { Turn = { { 0, 0, 0, -5 }, { 0.5f, 0, 0, -8 }, { 1, 0, 0, -5 } } },
        [Figure.Head] = { Turn = { { 0, -6, 0, 8 }, { 0.5f, -6, 0, 11 }, { 1, -6, 0, 8 } } },
    };

    /// <summary>Holds out a hand, for buying and selling.</summary>
    public static readonly Clip Trade = new("Trade", 0.8f)
    {
        [Figure.Hand] = { Turn = { { 0, 0 } } },
        [Figure.Body] = { Turn = { { 0, 0 }, { 0.3f, 10 }, { 0.7f, 8 }, { 1, 0 } } },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.3f, 4 }, { 0.45f, 16 }, { 0.6f, 2 }, { 1, 0 } } },
        [Figure.ArmRight] = { Turn = { { 0, ToolArm }, { 0.3f, -82, -8, 0 }, { 0.7f, -78, -8, 0 },
            { 1, ToolArm } } },
    };

    /// <summary>Raises both arms at the sides, so that they don't cover the face.</summary>
    public static readonly Clip Catch = new("Catch", 0.6f)
    {
        [Figure.Rig] =
        {
            Move = { { 0.1f, 0 }, { 0.35f, 0.16f }, { 0.6f, 0 } },
            Size = { { 0, 1 }, { 0.1f, 1.05f, 0.92f, 1.05f }, { 0.35f, 0.97f, 1.05f, 0.97f },
                { 0.65f, 1.04f, 0.95f, 1.04f }, { 1, 1 } },
        },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.35f, -12 }, { 0.7f, -8 }, { 1, 0 } } },
        [Figure.ArmLeft] = { Turn = { { 0, 0, 0, -30 }, { 0.3f, 0, 0, -112 }, { 0.7f, 0, 0, -98 }, { 1, 0, 0, -30 } } },
        [Figure.ArmRight] = { Turn = { { 0, 0, 0, 30 }, { 0.3f, 0, 0, 112 }, { 0.7f, 0, 0, 98 }, { 1, 0, 0, 30 } } },
    };

    /// <summary>Throws something from the back with one arm, in a wide arc. The other arm keeps the balance.</summary>
    public static readonly Clip HandOut = new("Hand out", 0.6f)
    {
        [Figure.Body] = { Turn = { { 0, 0 }, { 0.3f, -8, 18, 0 }, { 0.6f, 10, -14, 0 }, { 1, 0 } } },
        [Figure.ArmLeft] = { Turn = { { 0, 0, 0, -20 }, { 0.3f, 0, 0, -70 }, { 0.6f, 0, 0, -50 }, { 1, 0, 0, -20 } } },
        [Figure.ArmRight] = { Turn = { { 0, 0, 0, 20 }, { 0.3f, 20, 0, 130 }, { 0.6f, -75, 0, 50 }, { 1, 0, 0, 20 } } },
    };

    /// <summary>Both arms hold up something large.</summary>
    public static readonly Clip HoldUp = new("Hold up", 1.2f, loops: true)
    {
        [Figure.ArmLeft] = { Turn = { { 0, 0, 0, -152 }, { 0.5f, 0, 0, -160 }, { 1, 0, 0, -152 } } },
        [Figure.ArmRight] = { Turn = { { 0, 0, 0, 152 }, { 0.5f, 0, 0, 160 }, { 1, 0, 0, 152 } } },
        [Figure.Head] = { Turn = { { 0, -8, 0, 0 }, { 0.5f, -12, 0, 0 }, { 1, -8, 0, 0 } } },
    };

    /// <summary>Shows the player an object, with its broad side to the camera and away from the face.</summary>
    public static readonly Clip Present = new("Present", 2.6f, loops: true)
    {
        [Figure.Hand] = { Turn = { { 0, 0, 90, 0 } } },
        [Figure.ArmRight] = { Turn = { { 0, -70, 66, -7 }, { 0.5f, -70, 66, -3 }, { 1, -70, 66, -7 } } },
    };

    /// <summary>
    /// Jumps to attention and holds the left hand at the forehead. The rig lands at 0.3, and at the
    /// same moment the arm arrives, the head is raised and the body is squashed, so that everything
    /// stops at once; move these keys together. The salute is held until 0.8, which is 0.45
    /// seconds, and the arm then returns to FreeArm. The angle of 40 about Y turns the arm inwards
    /// to the head, nearly as in IdleClips.LookOut. The right arm has no track, so a tool keeps its
    /// pose. A search by name has to look for "Hire", not for the name of the field.
    /// </summary>
    public static readonly Clip Salute = new("Hire", 0.9f)
    {
        [Figure.Rig] = { Move = { { 0, 0 }, { 0.16f, 0.16f }, { 0.3f, 0 } },
            Size = { { 0.3f, 1.06f, 0.92f, 1.06f }, { 0.45f, 1 } } },
        [Figure.Head] = { Turn = { { 0, 0 }, { 0.3f, -8 }, { 0.8f, -8 }, { 1, 0 } } },
        [Figure.ArmLeft] = { Turn = { { 0, FreeArm }, { 0.3f, -150, 40, 0 }, { 0.8f, -150, 40, 0 },
            { 1, FreeArm } } },
    };

    /// <summary>
    /// Ducks, jumps with both arms up and spins once in the air. The clip lasts one second, so the
    /// fractions are also seconds. The turn lasts from 0.15 to 0.75, exactly as long as the jump,
    /// so the feet don't rotate on the ground. Both halves cover 180 degrees in 0.3 seconds with
    /// Ease.Linear, which keeps the speed constant at the top. The last key is 360 rather than 0,
    /// because 0 would spin the figure back; both face the same way. The squash at 0.8 comes just
    /// after the landing and has to follow it if the jump is changed.
    /// </summary>
    public static readonly Clip GetBuff = new("Stavlet Get Buff", 1)
    {
        [Figure.Rig] =
        {
            Move = { { 0, 0 }, { 0.15f, 0 }, { 0.45f, 0.5f }, { 0.75f, 0 } },
            Turn = { { 0.15f, 0 }, { 0.45f, 0, 180, 0, Ease.Linear }, { 0.75f, 0, 360, 0, Ease.Linear } },
            Size = { { 0, 1 }, { 0.13f, 1.14f, 0.8f, 1.14f }, { 0.45f, 1.05f }, { 0.8f, 1.14f, 0.82f, 1.14f },
                { 1, 1 } },
        },
        [Figure.ArmLeft] = { Turn = { { 0, FreeArm }, { 0.45f, 0, 0, -165 }, { 0.8f, 0, 0, -120 },
            { 1, FreeArm } } },
        [Figure.ArmRight] = { Turn = { { 0, 0, 0, 10 }, { 0.45f, 0, 0, 165 }, { 0.8f, 0, 0, 120 }, { 1, 0, 0, 10 } } },
    };

    /// <summary>Plays while something aims at the unit, or while the player can select it.</summary>
    public static readonly Clip Chosen = new("Chosen", 0.8f, loops: true)
    {
        [Figure.Body] = { Size = { { 0, 1 }, { 0.5f, 1.08f, 1.06f, 1.08f }, { 1, 1 } } },
        [Figure.Rig] = { Tint = { { 0, Color.White }, { 0.5f, Color.Hex("#FFB8A0") }, { 1, Color.White } } },
    };

    /// <summary>Looks up in amazement, with an arm stretched out towards the sight.</summary>
    public static readonly Clip Marvel = new("Marvel", 1.3f)
    {
        [Figure.Head] =
        {
            Turn = { { 0, 0 }, { 0.14f, 10 }, { 0.3f, -30, 0, 6, Ease.OutQuad }, { 0.8f, -26, 0, -6 }, { 1, 0 } },
        },
        [Figure.Body] =
        {
            Turn = { { 0, 0 }, { 0.14f, 8 }, { 0.3f, -13 }, { 0.8f, -11 }, { 1, 0 } },
            Size = { { 0, 1 }, { 0.14f, 1.06f, 0.9f, 1.06f }, { 0.32f, 0.96f, 1.08f, 0.96f }, { 0.5f, 1 } },
        },
        [Figure.ArmLeft] =
        {
            Turn =
            {
                { 0, FreeArm }, { 0.32f, -125, 0, -25, Ease.OutBack }, { 0.8f, -118, 0, -22 }, { 1, FreeArm },
            },
        },
        [Figure.ArmRight] =
        {
            Turn = { { 0, ToolArm }, { 0.34f, -40, 0, 48, Ease.OutBack }, { 0.8f, -36, 0, 44 }, { 1, ToolArm } },
        },
    };
}
