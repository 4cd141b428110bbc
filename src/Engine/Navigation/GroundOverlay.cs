/*
 * Turns the borders of two kinds of ground and the agents' paths into flat quads, which are added
 * to the frame on each draw. The borders are kept between frames and fetched again only when the
 * version of the ground differs from the stored one, while paths are read anew each time. Borders
 * and paths both end up in AddLine, which lifts them off the ground.
 */
using Engine.Drawing;

namespace Engine.Navigation;

/// <summary>Debug overlay that shows where units can walk, and the paths that they follow.</summary>
public sealed class GroundOverlay : Visual
{
    private static readonly Color UnitBorderColor = Color.Hex("#FFFFFF");
    private static readonly Color FormationBorderColor = Color.Hex("#F6C445");
    private static readonly Color PathColor = Color.Hex("#3F7FE0");
    private static readonly Color PartialPathColor = Color.Hex("#E7574C");

    private List<Vector3> _unitBorder = [];
    private List<Vector3> _formationBorder = [];
    private int _version = -1;

    public override void Draw(FrameContent frame)
    {
        var ground = Loop.Module<WalkableGround>();
        if (_version != ground.Version)
        {
            _version = ground.Version;
            _unitBorder = ground.FindBorder(WalkableGround.AreaMask("Walkable"));
            _formationBorder = ground.FindBorder(WalkableGround.AreaMask("WalkableFormation"));
        }

        AddSegments(frame, _formationBorder, FormationBorderColor);
        AddSegments(frame, _unitBorder, UnitBorderColor);
        foreach (var agent in Loop.Module<AgentCrowd>().Agents)
            AddPath(frame, ground, agent);
    }

    /// <param name="points">Two for each line segment.</param>
    private static void AddSegments(FrameContent frame, List<Vector3> points, Color color)
    {
        // Takes points in pairs, so an odd number of them would read past the end of the list.
        for (var i = 0; i < points.Count; i += 2)
            AddLine(frame, points[i], points[i + 1], 0.05f, color);
    }

    private static void AddPath(FrameContent frame, WalkableGround ground, NavigationAgent agent)
    {
        var corners = agent.Path.Corners;
        var color = agent.Path.Status == PathStatus.Partial ? PartialPathColor : PathColor;
        for (var i = 1; i < corners.Count; i++)
        {
            // In short segments, or rising ground would hide the line.
            var from = corners[i - 1];
            // The cast cuts the distance before it is doubled: 3.7 units give 3 * 2 + 1 = 7
            // segments. The added 1 keeps the divisor below above 0 when two corners coincide.
            var segmentCount = (int)Vector3.Distance(corners[i - 1], corners[i]) * 2 + 1;
            for (var segment = 1; segment <= segmentCount; segment++)
            {
                var to = Vector3.Lerp(corners[i - 1], corners[i], segment / (float)segmentCount);
                // Lerp gives the height of the straight line between the corners, so it is
                // replaced by that of the ground.
                to.Y = ground.HeightAt(to);
                AddLine(frame, from, to, 0.07f, color);
                from = to;
            }
        }

        // Also marks a path with a single corner, for which the loop draws nothing.
        if (corners.Count > 0)
            AddDot(frame, corners[^1], 0.22f, color);
    }

    /// <summary>A flat line slightly above the ground.</summary>
    private static void AddLine(FrameContent frame, Vector3 from, Vector3 to, float halfWidth, Color color)
    {
        var quad = frame.Soft.AddQuad();
        if (quad.IsEmpty)
            return;

        var direction = to - from;

        // The tiny offset keeps the length of the vectors above 0.
        var side = Vector3.Normalize(new Vector3(direction.Z, 0, -direction.X) + new Vector3(0, 0, 1e-6f)) * halfWidth;
        // Lengthens the line by half its width at both ends, so that consecutive segments overlap
        // where they meet.
        var end = Vector3.Normalize(direction + new Vector3(0, 0, 1e-6f)) * halfWidth;
        var up = new Vector3(0, 0.12f, 0);
        var rgba = color.ToRgba8();
        var rim = new SoftRim(Softness: 0.3f, Shine: 0, Star: 0);

        // The first coordinate runs from -1 to 1 across the line and the second stays 0, so the
        // rim doesn't vary along its length.
        quad[0] = new SoftVertex(from - end - side + up, new Vector2(-1, 0), rim, rgba);
        quad[1] = new SoftVertex(from - end + side + up, new Vector2(1, 0), rim, rgba);
        quad[2] = new SoftVertex(to + end + side + up, new Vector2(1, 0), rim, rgba);
        quad[3] = new SoftVertex(to + end - side + up, new Vector2(-1, 0), rim, rgba);
    }

    /// <summary>
    /// Lifted by 0.13 instead of the 0.12 of the lines, so that the dot lies just above the end of
    /// its path.
    /// </summary>
    private static void AddDot(FrameContent frame, Vector3 center, float radius, Color color) =>
        frame.AddDisc(center + new Vector3(0, 0.13f, 0), Vector3.UnitX * radius, Vector3.UnitZ * radius, color,
            new SoftRim(Softness: 0.2f, Shine: 0, Star: 0));
}
