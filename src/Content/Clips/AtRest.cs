namespace Content.Clips;

/// <summary>How arms and tools are turned between two movements: what begins and ends there fits any other.</summary>
internal static class AtRest
{
    /// <summary>The right one, whether it holds something or not.</summary>
    public static Vector3 ToolArm => new(-24, 0, 17);

    public static Vector3 FreeArm => new(0, 0, -10);

    /// <summary>Before the shoulder.</summary>
    public static Vector3 UprightTool => new(-36, 0, -27);
}
