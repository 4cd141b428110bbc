/*
 * Builds a sheep as a root object with the animator, and separate models for body, head and legs
 * below it. The head hangs on the body and moves with it, at 0.18 + 0.4 = 0.58 units above the
 * root, while the legs hang on the root itself. A shorn sheep differs only in its body model.
 */
using Content.Clips;
using Content.Models;
using static Content.Units.FourLegs;

namespace Content.Units;

/// <summary>The model of a sheep.</summary>
public static class Sheep
{
    /// <summary>
    /// Radius of the sheep with its shadow, in world units. It isn't animated when this area is outside the view.
    /// </summary>
    private const float ViewRadius = 2;

    public static SceneObject Build(bool isShorn = false)
    {
        var sheep = new SceneObject("Sheep")
        {
            Components =
            {
                new StateAnimator
                {
                    new AnimatorLayer("Body")
                    {
                        // Only walking has a condition here: with the speed that Round sets,
                        // velocity / 3.4, it needs more than 0.05 * 3.4 = 0.17 units a second.
                        new("idle", SheepClips.Graze) { Blend = 0.4f },
                        new("walk", SheepClips.Trot) { While = Condition.Above(FigureAnimator.Speed, 0.05f) },
                        new("focus", HarvestClips.Focus),
                        new("objectHit", SheepClips.Shorn),
                        new("objectRespawn", HarvestClips.Respawn) { Blend = 0 },
                        new("hide", HarvestClips.Hide) { Blend = 0, HoldsLastPose = true },
                    },
                },
            },
            Children =
            {
                Part(Body, isShorn ? Nature.ShornSheepBody : Nature.SheepBody, new(0, 0.18f, 0),
                    Part(Head, Nature.SheepHead, new(0, 0.4f, 0.46f))),
                Part(FrontLeft, Nature.SheepLeg, new(-0.17f, 0.26f, 0.24f)),
                Part(FrontRight, Nature.SheepLeg, new(0.17f, 0.26f, 0.24f)),
                Part(BackLeft, Nature.SheepLeg, new(-0.17f, 0.26f, -0.26f)),
                Part(BackRight, Nature.SheepLeg, new(0.17f, 0.26f, -0.26f)),
            },
        };
        // Set afterwards, as a C# initializer can't both list the layers and set a property.
        sheep.Get<StateAnimator>()!.ViewRadius = ViewRadius;
        return sheep;
    }
}
