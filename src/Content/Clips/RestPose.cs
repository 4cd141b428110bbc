namespace Content.Clips;

/// <summary>
/// The rotations of arms and tools at rest. Clips that start and end with them can follow each other without a jump.
/// </summary>
internal static class RestPose
{
    /// <summary>The right arm, with or without a tool.</summary>
    public static Vector3 ToolArm => new(-24, 0, 17);

    /// <summary>The left arm.</summary>
    public static Vector3 FreeArm => new(0, 0, -10);

    /// <summary>The rotation of a tool that is held upright in front of the shoulder.</summary>
    public static Vector3 UprightTool => new(-36, 0, -27);
}
