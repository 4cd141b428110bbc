/*
 * Defines a dog's running, sitting and leaping as rotations and movements of its body parts over
 * fractions of each clip. Run and Sit loop, so their tracks end in the pose in which they start,
 * while Leap plays once and ends with the body still tilted up. Run has its own tail track; the
 * other two leave the tail out and pass through AddWagging, which writes that track into the clip
 * it is given and returns the same clip.
 */
using Content.Units;

namespace Content.Clips;

/// <summary>How a dog moves. Rotations follow the conventions in <see cref="PeopleClips"/>.</summary>
public static class DogClips
{
    /// <summary>Runs in long bounds.</summary>
    public static readonly Clip Run = new("Dog run", 0.42f, loops: true)
    {
        [Figure.Rig] = { Move = { { 0, 0 }, { 0.3f, 0.2f }, { 0.6f, 0 }, { 0.8f, 0.03f }, { 1, 0 } } },
        [FourLegs.Body] = { Turn = { { 0, -12 }, { 0.3f, -2 }, { 0.6f, 13 }, { 1, -12 } } },
        [FourLegs.Head] = { Turn = { { 0, 6 }, { 0.3f, -8 }, { 0.6f, -14 }, { 1, 6 } } },
        [Dog.Tail] = { Turn = { { 0, -24, 0, 20 }, { 0.5f, -50, 0, -20 }, { 1, -24, 0, 20 } } },
        [FourLegs.FrontLeft] = { Turn = { { 0, -20 }, { 0.3f, -68 }, { 0.6f, -16 }, { 0.8f, 52 }, { 1, -20 } } },
        [FourLegs.FrontRight] = { Turn = { { 0, -6 }, { 0.34f, -62 }, { 0.66f, -10 }, { 0.86f, 52 }, { 1, -6 } } },
        [FourLegs.BackLeft] = { Turn = { { 0, 14 }, { 0.3f, 64 }, { 0.6f, 6 }, { 0.8f, -56 }, { 1, 14 } } },
        [FourLegs.BackRight] = { Turn = { { 0, 6 }, { 0.34f, 58 }, { 0.66f, 0 }, { 0.86f, -56 }, { 1, 6 } } },
    };

    /// <summary>Sits and looks up, with its head tilted to one side and then to the other.</summary>
    public static readonly Clip Sit = AddWagging(new Clip("Dog sit", 3.2f, loops: true)
    {
        [FourLegs.Body] = { Move = { { 0, 0, -0.08f, -0.04f } }, Turn = { { 0, -36 } } },
        [FourLegs.Head] =
        {
            Turn =
            {
                { 0, 20 }, { 0.1f, 14, 0, 16 }, { 0.42f, 14, 0, 16 }, { 0.52f, 20 }, { 0.62f, 14, 0, -16 }, { 0.9f, 14, 0, -16 },
                { 1, 20 },
            },
        },
        [FourLegs.BackLeft] = { Move = { { 0, 0, -0.2f, -0.06f } }, Turn = { { 0, -74, -18, 0 } } },
        [FourLegs.BackRight] = { Move = { { 0, 0, -0.2f, -0.06f } }, Turn = { { 0, -74, 18, 0 } } },
    });

    /// <summary>Stands up on its hind legs twice.</summary>
    public static readonly Clip Leap = AddWagging(new Clip("Dog leap", 1.1f)
    {
        [Figure.Rig] = { Move = { { 0, 0 }, { 0.22f, 0.12f }, { 0.46f, 0 }, { 0.7f, 0.12f }, { 0.94f, 0 } } },
        [FourLegs.Body] = { Turn = { { 0, -20 }, { 0.2f, -52 }, { 0.46f, -24 }, { 0.68f, -52 }, { 1, -30 } } },
        [FourLegs.Head] = { Turn = { { 0, 10 }, { 0.2f, 26 }, { 0.46f, 12 }, { 0.68f, 26 }, { 1, 18 } } },
        [FourLegs.FrontLeft] = { Turn = { { 0, 0 }, { 0.2f, -80 }, { 0.46f, -20 }, { 0.68f, -64 }, { 1, 0 } } },
        [FourLegs.FrontRight] = { Turn = { { 0, 0 }, { 0.2f, -60 }, { 0.46f, -20 }, { 0.68f, -84 }, { 1, 0 } } },
        [FourLegs.BackLeft] = { Turn = { { 0, 0 }, { 0.2f, 30 }, { 0.46f, 0 }, { 0.68f, 30 }, { 1, 0 } } },
        [FourLegs.BackRight] = { Turn = { { 0, 0 }, { 0.2f, 30 }, { 0.46f, 0 }, { 0.68f, 30 }, { 1, 0 } } },
    });

    /// <summary>Adds a tail that wags four times a second.</summary>
    private static Clip AddWagging(Clip clip)
    {
        // Counts whole wags, with two swings each, so the number is even. Sit lasts 3.2 seconds:
        // 12.8 is cut to 12 wags, or 24 swings. Leap gets 4 wags from 4.4. A clip needs at least a
        // quarter of a second, or the division below would be 0 / 0.
        var swings = (int)(clip.Seconds * 4) * 2;
        for (var i = 0; i <= swings; i++)
        {
            // The tail is straight at both ends, so a looping clip repeats without a jump.
            var isInMiddle = i == 0 || i == swings;
            var side = i % 2 == 0 ? 36 : -36;
            // The cast keeps the fraction: in Sit, key 1 is at 1/24 of the clip with -36 degrees,
            // and key 2 at 2/24 with 36.
            clip[Dog.Tail].Turn.Add((float)i / swings, 0, 0, isInMiddle ? 0 : side);
        }

        return clip;
    }
}
