using Content.Units;
using Engine.Animation;

namespace Content.Clips;

/// <summary>How sheep move: mostly like cushions.</summary>
public static class SheepClips
{
    public static readonly Clip Graze = new("Graze", 3.2f, loops: true)
    {
        [Sheep.Head] =
        {
            Turn =
            {
                { 0, 0 }, { 0.12f, 52 }, { 0.2f, 44 }, { 0.28f, 54 }, { 0.36f, 44 }, { 0.44f, 54 }, { 0.56f, -4 },
                    { 0.75f, 0, 22, 0 },
                { 0.9f, 0, -10, 4 }, { 1, 0 },
            },
        },
        [Sheep.Body] = { Size = { { 0, 1 }, { 0.5f, 1.025f, 1.04f, 1.02f }, { 1, 1 } } },
    };

    public static readonly Clip Trot = new("Walk", 0.5f, loops: true)
    {
        [Sheep.Body] =
        {
            Move = { { 0, 0 }, { 0.25f, 0.08f }, { 0.5f, 0 }, { 0.75f, 0.08f }, { 1, 0 } },
            Turn = { { 0, 5, 0, 4 }, { 0.5f, -5, 0, -4 }, { 1, 5, 0, 4 } },
        },
        [Sheep.Head] = { Turn = { { 0, 8 }, { 0.25f, -6 }, { 0.5f, 8 }, { 0.75f, -6 }, { 1, 8 } } },
        [Sheep.FrontLeft] = { Turn = { { 0, 36 }, { 0.5f, -36 }, { 1, 36 } } },
        [Sheep.BackRight] = { Turn = { { 0, 36 }, { 0.5f, -36 }, { 1, 36 } } },
        [Sheep.FrontRight] = { Turn = { { 0, -36 }, { 0.5f, 36 }, { 1, -36 } } },
        [Sheep.BackLeft] = { Turn = { { 0, -36 }, { 0.5f, 36 }, { 1, -36 } } },
    };

    /// <summary>A snip of the scissors, and a jump of surprise.</summary>
    public static readonly Clip Shorn = new("Object Hit", 0.5f)
    {
        [Sheep.Body] =
        {
            Move = { { 0, 0 }, { 0.35f, 0.22f }, { 0.65f, 0 } },
            Size = { { 0, 1 }, { 0.12f, 1.16f, 0.78f, 1.12f }, { 0.35f, 0.92f, 1.14f, 0.92f },
                { 0.7f, 1.1f, 0.88f, 1.08f }, { 1, 1 } },
        },
        [Sheep.Head] = { Turn = { { 0, 0 }, { 0.3f, -26 }, { 1, 0 } } },
    };
}
