namespace Content.Buildings;

/// <summary>
/// Areas around each kind of building that must stay free for signs, goods and waiting units, relative to the centre of the
/// plot.
/// </summary>
internal static class ReservedAreas
{
    /// <summary>Half the width of a ground sign with a small margin, in world units.</summary>
    private const float HalfSignWidth = 1.2f;

    public static readonly Area[] Castle = [Box(-2.6f, 2.6f, -8, -4)];

    public static readonly Area[] Anvil = [Sign(0, -3.2f)];

    /// <summary>Only a sign, which is further to the side during construction.</summary>
    public static readonly Area[] House = [Box(-3, 3, -5.4f, -2.8f)];

    /// <summary>A sign with goods beside it.</summary>
    public static readonly Area[] Hut = [Box(-1.3f, 4.4f, -5.4f, -1.9f)];

    public static readonly Area[] Workshop = [Box(-4, 4.4f, -5.4f, -1.9f)];

    public static readonly Area[] Store = [Box(-4, 2.3f, -5.4f, -1.9f)];

    public static readonly Area[] Stall = [Box(-5.2f, 7.1f, -6.4f, -1), Sign(-4.6f, 0.7f)];

    public static readonly Area[] Cashier = [Box(-4.8f, 7.1f, -5.6f, -1)];

    public static readonly Area[] MarketHall =
        [Box(-3, 3, -6.4f, -2), Sign(5.2f, -3.8f), Box(-3.2f, 3.2f, 2.5f, 7)];

    /// <summary>A sign, and the muster ground beside the building.</summary>
    public static readonly Area[] Barracks = [Sign(0, -4.2f), MusterGround];

    /// <summary>Position of the sign of a tower. In front of the tower, the hero would stand where it hides the castle.</summary>
    public static readonly Vector3 BesideTower = new(-4.5f, 0, -1.1f);

    public static readonly Area[] Tower = [Sign(BesideTower.X, BesideTower.Z), MusterGround];

    private static Area MusterGround => Box(2.9f, 7.9f, -1.3f, 2.4f);

    public static Area Sign(float x, float z) =>
        Box(x - HalfSignWidth, x + HalfSignWidth, z - HalfSignWidth, z + HalfSignWidth + 0.2f);

    public static Area Box(float left, float right, float front, float back) =>
        new(new Vector2(left + right, front + back) / 2, new Vector2(right - left, back - front) / 2);
}
