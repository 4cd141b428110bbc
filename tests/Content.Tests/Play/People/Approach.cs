namespace Content.Tests.Play;

/// <summary>Finds positions beside large targets.</summary>
public static class Approach
{
    /// <summary>Distance from which a tent or a tower can be attacked, in world units.</summary>
    public const float ArmsLength = 2.2f;

    /// <summary>
    /// Returns a reachable position beside the target. Large objects can't be entered, and the walkable point nearest to
    /// their centre may be the edge of a rock.
    /// </summary>
    public static Vector3 Beside(this HomePlayer player, Vector3 target)
    {
        if (player.CanReach(target, within: 1.2f))
            return target;

        return Enumerable.Range(0, 8).Select(static step => MathF.SinCos(step * MathF.PI / 4))
            .Select(direction => target + new Vector3(direction.Sin, 0, direction.Cos) * ArmsLength)
            .Where(position => player.CanReach(position, within: 0.5f))
            .OrderBy(position => Vector3.Distance(position, player.Hero.Transform.Position))
            .FirstOrDefault(target);
    }
}
