using Game.World;

namespace Content.Places;

/// <summary>Finds a position at which a board in the world can be read, as close as possible to its original position.</summary>
/// <param name="contentArea">Area of the board that has content, in the plane of the board.</param>
/// <param name="originalPosition">Original position of the board in the world.</param>
/// <param name="floor">Height of the ground below the board.</param>
internal sealed class HangingSpot(
    HudAreas hud,
    Transform board,
    Rect contentArea,
    Vector3 originalPosition,
    float floor,
    CameraView view)
{
    /// <summary>Cost of moving down, relative to the other directions. Further down, the board would cover its owner.</summary>
    private const float DownCost = 2;

    /// <summary>Cost of moving down for boards that would otherwise reach into the ground.</summary>
    private const float DownCostNearGround = 1000;

    /// <summary>
    /// A board keeps its offset while that is at most this many times longer than necessary. Otherwise it would jump back
    /// and forth.
    /// </summary>
    private const float MaxDetour = 1.5f;

    /// <summary>Screen area at the original position, in pixels.</summary>
    public Rect OriginalArea { get; } = GetScreenArea(view, board, contentArea, originalPosition - board.Position);

    public Rect Shifted(Vector2 pixels) => OriginalArea with { Min = OriginalArea.Min + pixels };

    /// <param name="occupied">Screen areas of the hero and other signs.</param>
    /// <param name="maxOffset">Maximum offset, in the parent's space.</param>
    /// <param name="currentOffset">
    /// The current offset, in pixels. It is kept if possible while the original position is covered.
    /// </param>
    /// <returns>The offset from the original position, in pixels, or null if there is no free space.</returns>
    public Vector2? Find(ReadOnlySpan<Rect> occupied, float maxOffset, Vector2 currentOffset)
    {
        if (hud.FindFreeOffset(OriginalArea, occupied, DownCost) is not { } offset)
            return null;

        if (offset != Vector2.Zero && currentOffset != Vector2.Zero
            && hud.FindFreeOffset(Shifted(currentOffset), occupied, DownCost) is { } correction)
        {
            var keptOffset = currentOffset + correction;
            if (keptOffset.Length() < offset.Length() * MaxDetour && ToParentSpace(keptOffset).Length() <= maxOffset)
                offset = keptOffset;
        }

        if (ReachesIntoGround(offset) && hud.FindFreeOffset(OriginalArea, occupied, DownCostNearGround) is { } higherOffset)
            offset = higherOffset;

        var isCloseEnough = ToParentSpace(offset).Length() <= maxOffset;
        return isCloseEnough && !ReachesIntoGround(offset) ? offset : null;
    }

    /// <summary>Converts an offset in pixels to the space of the parent.</summary>
    public Vector3 ToParentSpace(Vector2 pixels)
    {
        if (pixels == Vector2.Zero)
            return Vector3.Zero;

        var offset = ToWorldOffset(pixels);
        return board.Parent is { } parent
            ? parent.InverseTransformPoint(originalPosition + offset) - parent.InverseTransformPoint(originalPosition)
            : offset;
    }

    /// <param name="shift">Offset from the current position of the board, in world units.</param>
    public static Rect GetScreenArea(CameraView view, Transform board, Rect contentArea, Vector3 shift) => Rect.FromCorners(
        view.WorldToScreen(board.TransformPoint(new Vector3(contentArea.Min, 0)) + shift),
        view.WorldToScreen(board.TransformPoint(new Vector3(contentArea.Max, 0)) + shift));

    private bool ReachesIntoGround(Vector2 pixels)
    {
        if (pixels.Y >= 0)
            return false;

        var lowerEdge = board.TransformPoint(new Vector3(contentArea.Min, 0)) - board.Position + originalPosition
            + ToWorldOffset(pixels);
        return lowerEdge.Y < floor;
    }

    private Vector3 ToWorldOffset(Vector2 pixels) =>
        board.TransformPoint(new Vector3(pixels * contentArea.Width / OriginalArea.Width, 0)) - board.Position;
}
