/*
 * Builds a dog as a tree of named rigid parts under a rig, with one animator layer on the root
 * that chooses between its clips.
 */
using Content.Clips;
using Content.Models;
using static Content.Units.FourLegs;

namespace Content.Units;

/// <summary>The model of a dog, which can run, sit and jump.</summary>
public static class Dog
{
    public const string Tail = "Tail";

    /// <summary>Trigger for a jump of joy.</summary>
    public const string Leap = "leap";

    public static SceneObject Build() => new("Village dog")
    {
        Components =
        {
            new StateAnimator
            {
                new AnimatorLayer("Body")
                {
                    // Only running depends on speed: at exactly 0.05 its condition is still false,
                    // as it needs more than that.
                    new("sit", DogClips.Sit) { Blend = 0.2f },
                    new("run", DogClips.Run) { While = Condition.Above(FigureAnimator.Speed, 0.05f) },
                    new(Leap, DogClips.Leap),
                },
            },
        },
        Children =
        {
            new SceneObject(Figure.Rig)
            {
                // Head and tail are children of the body and move with it, so their offsets start
                // there: the head is at a height of 0.43 + 0.16 = 0.59. The legs are its siblings
                // and stay put when only the body moves.
                Children =
                {
                    Part(Body, Hound.Body, new(0, 0.43f, 0), Part(Head, Hound.Head, new(0, 0.16f, 0.36f)),
                        Part(Tail, Hound.Tail, new(0, 0.1f, -0.32f))),
                    Part(FrontLeft, Hound.Leg, new(-0.13f, 0.32f, 0.24f)),
                    Part(FrontRight, Hound.Leg, new(0.13f, 0.32f, 0.24f)),
                    Part(BackLeft, Hound.Leg, new(-0.13f, 0.32f, -0.24f)),
                    Part(BackRight, Hound.Leg, new(0.13f, 0.32f, -0.24f)),
                },
            },
        },
    };
}
