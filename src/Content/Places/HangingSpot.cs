using Game.Guide;

namespace Content.Places;

/// <summary>Where a hanging board can be read: at its own place, or as little aside from it as others need.</summary>
/// <param name="writing">What can be read, in the plane of the board.</param>
/// <param name="rest">Its own place in the world.</param>
/// <param name="floor">The height of the ground below it.</param>
internal sealed class HangingSpot(HudAreas hud, Transform board, Rect writing, Vector3 rest, float floor, CameraView view)
{
    /// <summary>What a way down costs, in ways up or aside: there it would hide whom it belongs to.</summary>
    private const float DownCosts = 2;

    /// <summary>The same where it would sink into the ground.</summary>
    private const float NeverDown = 1000;

    /// <summary>So much farther than it has to be it stays where it is, rather than go to and fro.</summary>
    private const float Detour = 1.5f;

    /// <summary>What it covers at its own place, in pixels.</summary>
    public Rect Own { get; } = Seen(view, board, writing, rest - board.Position);

    public Rect Shifted(Vector2 pixels) => Own with { Min = Own.Min + pixels };

    /// <param name="taken">By the hero and other signs.</param>
    /// <param name="longest">Units of its parent: rather than farther away it isn't shown.</param>
    /// <param name="present">Where it is by now: there it stays while its own place is covered.</param>
    /// <returns>Pixels from its own place; null where there is no room.</returns>
    public Vector2? Find(ReadOnlySpan<Rect> taken, float longest, Vector2 present)
    {
        if (hud.WayOut(Own, taken, DownCosts) is not { } way)
            return null;
        if (way != Vector2.Zero && present != Vector2.Zero
            && hud.WayOut(Shifted(present), taken, DownCosts) is { } more
            && (present + more).Length() < way.Length() * Detour && WayOf(present + more).Length() <= longest)
            way = present + more;
        if (Sinks(way) && hud.WayOut(Own, taken, NeverDown) is { } beside)
            way = beside;
        return WayOf(way).Length() <= longest && !Sinks(way) ? way : null;
    }

    /// <summary>The same way in the space of its parent.</summary>
    public Vector3 WayOf(Vector2 pixels)
    {
        if (pixels == Vector2.Zero)
            return Vector3.Zero;
        var way = InWorld(pixels);
        return board.Parent is { } parent
            ? parent.InverseTransformPoint(rest + way) - parent.InverseTransformPoint(rest)
            : way;
    }

    /// <param name="shift">From where the board hangs now, in the world.</param>
    public static Rect Seen(CameraView view, Transform board, Rect writing, Vector3 shift) => Rect.FromCorners(
        view.WorldToScreen(board.TransformPoint(new Vector3(writing.Min, 0)) + shift),
        view.WorldToScreen(board.TransformPoint(new Vector3(writing.Max, 0)) + shift));

    private bool Sinks(Vector2 pixels) => pixels.Y < 0
        && (board.TransformPoint(new Vector3(writing.Min, 0)) - board.Position + rest + InWorld(pixels)).Y < floor;

    private Vector3 InWorld(Vector2 pixels) =>
        board.TransformPoint(new Vector3(pixels * writing.Width / Own.Width, 0)) - board.Position;
}
