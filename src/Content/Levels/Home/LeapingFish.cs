/*
 * Builds a group of a buoy and three fish, in which one animator directs the others. The animator
 * of the group runs through the clips "rest", "in turn" and "together" in a loop, and their nodes
 * start the clip "leap" on the fish and "rock" on the buoy. Each fish and the buoy have their own
 * animator to play these. Clips find their targets by object name and each other by clip name, so
 * a name must be the same wherever it is used. The clips are static and shared by all groups,
 * while the sound belongs to the group that Make returns.
 */
using Content.Effects;
using Content.Models;
using Content.Moments;
using Game.Utils.ZindleAnimatorNodes;
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Levels;

/// <summary>
/// Fish near a buoy. They leap out of the sea one after the other, then all at once, and rest for a while.
/// </summary>
public static class LeapingFish
{
    private const string Body = "Body";
    private const string Buoy = "Buoy";

    /// <summary>Length of a leap, in world units.</summary>
    private const float Distance = 2.2f;

    /// <summary>Height of a leap above the water, in world units.</summary>
    private const float Height = 1.15f;

    /// <summary>Height at which a leap starts and ends, in world units.</summary>
    private const float StartHeight = -0.35f;

    /// <summary>
    /// Also the length of the clip "together" and part of the delay before it, so the group stays
    /// in step with its fish when this changes.
    /// </summary>
    private const float LeapSeconds = 0.95f;
    private const float SecondsBetweenLeaps = 0.4f;
    private const float RestSeconds = 12;

    /// <summary>
    /// Used both to create the fish and to address them in the clips. The index of a name also
    /// determines where its fish starts.
    /// </summary>
    private static readonly string[] Names = ["Fish 1", "Fish 2", "Fish 3"];

    /// <summary>
    /// The body is shown only during a leap. It rises from -0.35 to 1.15 and falls back while its
    /// pitch turns from 60 to -60 degrees. The splashes at 0.1 and 0.9 come when it is near the
    /// surface: with quadratic easing, it is about 0.19 above the water at both times.
    /// </summary>
    private static readonly GroupNode LeapAnimation = new()
    {
        Nodes =
        [
            new SceneObjectSetActiveNode { SceneObjectPaths = [Body] },
            new PositionCurveXYZNode
            {
                TransformPaths = [Body],
                RangeX = (0, Distance),
                CurveY = new() { { 0, StartHeight }, { 0.5f, Height, Ease.OutQuad }, { 1, StartHeight, Ease.InQuad } },
            },
            new RotationXYZNode { TransformPaths = [Body], RangeZ = (60, -60) },
            new CreateVfxEffectNode { Template = WorldEffects.Splash, ParentTransformPath = Body, NormalizedSpawnTime = 0.1f },
            new CreateVfxEffectNode { Template = WorldEffects.Splash, ParentTransformPath = Body, NormalizedSpawnTime = 0.9f },
            new SceneObjectSetActiveNode { SceneObjectPaths = [Body], SetActive = false, NormalizedSpawnTime = 1 },
        ],
    };

    private static readonly ZindleAnimatorClips FishClips = new()
    {
        { "leap", new() { Duration = LeapSeconds, Nodes = { LeapAnimation } } },
    };

    /// <summary>
    /// The last argument of each entry is the clip that follows, which closes the loop. The event
    /// "splash" is raised once at the start of each round of leaps, not once per fish.
    /// </summary>
    private static readonly ZindleAnimatorClips SchoolClips = new("rest")
    {
        { "rest", new() { Duration = RestSeconds }, "in turn" },
        {
            "in turn", new()
            {
                DynamicDuration = true,
                Events = { { "splash", 0 } },
                Nodes =
                {
                    new ZindleAnimatorSequentialNode
                    {
                        // A fish starts 0.4 seconds after the one before, which is then still in
                        // the air for another 0.55 seconds, so leaps overlap.
                        ClipName = "leap",
                        ExecuteDelay = SecondsBetweenLeaps,
                        AllChild = false,
                        ComponentPaths = Names,
                    },
                },
            },
            "together"
        },
        {
            "together", new()
            {
                // Before that, the last fish is still in the air.
                Delay = LeapSeconds + 0.2f,
                Duration = LeapSeconds,
                Events = { { "splash", 0 } },
                Nodes =
                {
                    new ZindleAnimatorEventNodeV2
                        { ClipName = "leap", UseRoot = false, AllChild = false, ComponentPaths = Names },
                    new ZindleAnimatorEventNode { ClipName = "rock", ZindleAnimatorPaths = [Buoy], NormalizedSpawnTime = 0.9f },
                },
            },
            "rest"
        },
    };

    /// <summary>The buoy rocks less and less.</summary>
    private static readonly ZindleAnimatorClips BuoyClips = new()
    {
        {
            "rock", new()
            {
                Duration = 4,
                Nodes =
                {
                    new RotationXYZNode
                    {
                        // Begins and ends upright, so the buoy doesn't jump when the clip starts
                        // again. Over 4 seconds, it tilts to 13 degrees after 0.48 seconds, then
                        // to -9, 6 and -3. The group starts this at 0.9 of the joint leap,
                        // together with the splash of the landing fish.
                        CurveZ = new()
                        {
                            { 0, 0 }, { 0.12f, 13, Ease.InOutSine }, { 0.34f, -9, Ease.InOutSine },
                            { 0.56f, 6, Ease.InOutSine }, { 0.78f, -3, Ease.InOutSine }, { 1, 0, Ease.InOutSine },
                        },
                    },
                },
            }
        },
    };

    /// <param name="turn">Direction in which they leap, in degrees.</param>
    public static SceneObject Make(Vector2 position, float turn)
    {
        var school = new SceneObject("Leaping fish")
        {
            Transform = { LocalPosition = new Vector3(position.X, 0, position.Y), LocalEulerAngles = new Vector3(0, turn, 0) },
            Children =
            {
                new SceneObject(Buoy)
                {
                    Components =
                    {
                        new MeshRenderer(Harbour.Buoy) { IsDynamic = true },
                        new ZindleAnimator { Clips = BuoyClips },
                    },
                },
                Names.Select(CreateFish),
            },
        };
        // Added after the initialiser because the handler uses the variable school, which has no
        // value until the object has been created.
        school.Add(new ZindleAnimator { Clips = SchoolClips, Events = [new("splash", () => school.PlaySound("Splash"))] });
        return school;
    }

    /// <summary>
    /// Fish are staggered, so that they don't leap along the same line: the first starts at (-1.4,
    /// -1.1), the second at (-0.9, -1.85) and the third at (-0.4, -2.6). This object stays in place
    /// and only its body moves, so the leap is relative to that start.
    /// </summary>
    private static SceneObject CreateFish(string name, int number) => new(name)
    {
        Transform = { LocalPosition = new Vector3(-1.4f + 0.5f * number, 0, -1.1f - 0.75f * number) },
        Components = { new ZindleAnimator { Clips = FishClips } },
        Children =
        {
            new SceneObject(Body)
            {
                // Hidden until the first leap, since the group begins with a rest.
                Active = false,
                Transform = { LocalScale = new Vector3(1.3f) },
                Components = { new MeshRenderer(Goods.Fish) { IsDynamic = true } },
            },
        },
    };
}
