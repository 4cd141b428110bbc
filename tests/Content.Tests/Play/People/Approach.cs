namespace Content.Tests.Play;

/// <summary>How one comes to something large.</summary>
public static class Approach
{
    /// <summary>From here one strikes at a tent or a tower.</summary>
    public const float ArmsLength = 2.2f;

    /// <summary>Nobody walks into a tent, and its nearest neighbour may be the rim of a rock.</summary>
    public static Vector3 Beside(this HomePlayer player, Vector3 target)
    {
        if (player.CanReach(target, within: 1.2f))
            return target;
        return Enumerable.Range(0, 8).Select(step => MathF.SinCos(step * MathF.PI / 4))
            .Select(way => target + new Vector3(way.Sin, 0, way.Cos) * ArmsLength)
            .Where(place => player.CanReach(place, within: 0.5f))
            .OrderBy(place => Vector3.Distance(place, player.Hero.Transform.Position)).FirstOrDefault(target);
    }
}
