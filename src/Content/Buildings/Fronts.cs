namespace Content.Buildings;

/// <summary>
/// What lies round buildings of a kind, seen from the middle of their plot: signs, goods, and whoever waits there.
/// </summary>
internal static class Fronts
{
    /// <summary>Half the width of a sign's plate, and a little more.</summary>
    private const float Plate = 1.2f;

    public static readonly Area[] Castle = [Box(-2.6f, 2.6f, -8, -4)];

    public static readonly Area[] Anvil = [Sign(0, -3.2f)];

    /// <summary>Only its sign. While it is being built that lies more to one side.</summary>
    public static readonly Area[] House = [Box(-3, 3, -5.4f, -2.8f)];

    /// <summary>A sign, and its goods beside it.</summary>
    public static readonly Area[] Hut = [Box(-1.3f, 4, -5.4f, -1.9f)];

    public static readonly Area[] Workshop = [Box(-4, 4, -5.4f, -1.9f)];

    public static readonly Area[] Store = [Box(-4, 2.3f, -5.4f, -1.9f)];

    public static readonly Area[] Stall = [Box(-5.2f, 7.1f, -6.4f, -1), Sign(-4.6f, 0.7f)];

    public static readonly Area[] Cashier = [Box(-4.8f, 7.1f, -5.6f, -1)];

    public static readonly Area[] MarketHall =
        [Box(-3, 3, -6.4f, -2), Sign(-5.3f, -1.4f), Box(-3.2f, 3.2f, 2.5f, 7)];

    /// <summary>Recruits are drilled beside it.</summary>
    public static readonly Area[] Barracks = [Sign(0, -4.2f), DrillGround];

    /// <summary>From before it, the tower would hide the castle.</summary>
    public static readonly Vector3 BesideTower = new(-4.5f, 0, -1.1f);

    public static readonly Area[] Tower = [Sign(BesideTower.X, BesideTower.Z), DrillGround];

    private static Area DrillGround => Box(2.9f, 7.9f, -1.3f, 2.4f);

    public static Area Sign(float x, float z) => Box(x - Plate, x + Plate, z - Plate, z + Plate + 0.2f);

    public static Area Box(float left, float right, float front, float back) =>
        new(new Vector2(left + right, front + back) / 2, new Vector2(right - left, back - front) / 2);
}
