using Content.Theme;
using Game.World;

namespace Content.Places;

/// <summary>
/// Finds a position for the board of a stone. Preferably it is on the stone, otherwise in front of or beside it, where it
/// doesn't cover the hero, a building, a face or anything that he could read.
/// </summary>
/// <param name="sheet">Transform of the board, which is parallel to the screen.</param>
internal sealed class BoardSpot(GameLoop loop, GroundSign sign, Transform sheet)
{
    /// <summary>Distance between the stone and its board, in UI units.</summary>
    private const float BoardDistance = 24;

    /// <summary>Radius of the stone, in UI units.</summary>
    private const float StoneRadius = 0.96f / Canvas.WorldScale;

    /// <summary>Distance from the stone to the ground that a board beside it covers, in world units.</summary>
    private const float CoveredDistance = 1.6f;

    /// <summary>Position of the front edge of the stone on the sheet, in UI units.</summary>
    private const float FrontEdge = -ZoneKinds.Size / 2 / Canvas.WorldScale;

    /// <summary>
    /// Distance to the hero that a better position must have, in pixels. Otherwise the board would jump back and forth while
    /// he turns on the spot.
    /// </summary>
    private const float HeroClearance = 16;

    /// <summary>
    /// Maximum distance by which a board is moved to stay on the screen, as a fraction of its size. It may then overlap its
    /// own stone.
    /// </summary>
    private const float MaxScreenShift = 0.9f;

    /// <summary>Pixels between a board and the edge of the screen.</summary>
    private const float ScreenMargin = 6;

    /// <summary>
    /// Thirtieths of a second between two searches for a better position. PERF: each search tests many objects.
    /// </summary>
    private const int SearchInterval = 8;

    private static readonly Vector2 InFrontOfStone = -Vector2.UnitY;

    private static readonly Vector2[] Directions =
        [default, InFrontOfStone, new(1, -1), new(-1, -1), Vector2.UnitX, -Vector2.UnitX];

    /// <summary>Speed below which the hero counts as standing, in world units per second.</summary>
    private const float StandingSpeed = 0.1f;

    private Vector2 _direction;
    private Vector3 _lastHeroPosition;

    /// <summary>Screen area of the board, in pixels.</summary>
    public Rect BoardArea { get; private set; }

    public bool IsOnStone => _direction == default;

    /// <summary>Puts the board back on the stone. Called when the board has just appeared.</summary>
    public void Begin() => _direction = default;

    /// <summary>
    /// Finds a position for the board. Those on the stone and in front of it are preferred. The board returns to one of them
    /// as soon as there is space.
    /// </summary>
    /// <param name="middle">World position of the sheet when the board is on the stone.</param>
    /// <param name="area">Area that the board covers, relative to the sheet.</param>
    /// <param name="usedStone">Position of the stone if the hero is on it, otherwise null.</param>
    /// <returns>The offset of the board in the plane of the sheet.</returns>
    public Vector2 Find(Vector3 middle, Rect area, Vector3? usedStone)
    {
        var currentView = loop.Module<MainCamera>().View;

        // The camera still follows the hero, so the board has to fit into the view that it will have when he stands.
        var cameraOffset = Vector3.Zero;
        var heroMovement = Vector3.Zero;
        if (usedStone is { } stonePosition)
        {
            cameraOffset = loop.Module<CameraDirector>().Live?.RemainingOffset ?? Vector3.Zero;
            heroMovement = PredictMovement(stonePosition);
        }

        var heroArea = loop.Module<HeroLocator>().GetScreenArea(MoveView(currentView, cameraOffset));
        var finalView = MoveView(currentView, cameraOffset + heroMovement);
        if (!IsFree(_direction))
        {
            // Covering other objects is better than being cut off by the edge of the screen.
            var freeDirections = Directions.Where(direction => IsFree(direction));
            _direction = freeDirections.Where(direction => !IsObstructed(direction))
                .Concat(freeDirections).Append(InFrontOfStone).First();
        }
        else if (loop.Clock.EveryThirtieths(SearchInterval))
        {
            _direction = Directions.TakeWhile(direction => direction != _direction)
                .Where(direction => IsFree(direction, HeroClearance) && !IsObstructed(direction))
                .DefaultIfEmpty(_direction).First();
        }

        // If the stone is further outside the screen than the size of the board, the board leaves the screen too.
        BoardArea = MoveOntoScreen(ScreenAreaAt(_direction, finalView), maxShift: 1);
        var currentArea = ScreenAreaAt(_direction, currentView);
        return OffsetTo(_direction) + (BoardArea.Min - currentArea.Min) * (area.Width / currentArea.Width);

        bool IsFree(Vector2 direction, float clearance = 0)
        {
            var boardArea = MoveOntoScreen(ScreenAreaAt(direction, finalView), MaxScreenShift).Inset(-clearance);
            return boardArea.Overlap(heroArea).IsEmpty && loop.Module<HudAreas>().FindFreeOffset(boardArea) == Vector2.Zero;
        }

        // Whether the board would cover a face or another stone, or would be hidden itself.
        bool IsObstructed(Vector2 direction)
        {
            var boardArea = MoveOntoScreen(ScreenAreaAt(direction, currentView), MaxScreenShift);
            if (loop.Module<Faces>().Overlaps(boardArea))
                return true;

            var groundOffset = Vector3.Transform(new Vector3(direction.X, 0, direction.Y) * CoveredDistance, finalView.Heading);
            var coveredGround = sign.Transform.Position + groundOffset;
            foreach (var other in loop.Module<GroundSigns>().All)
            {
                if (other == sign)
                    continue;

                // Stones without text must stay visible too, as the items to buy or take are on them.
                var isStoneCovered = other is GroundSign otherStone
                    && Vector3.Distance(otherStone.Transform.Position, coveredGround) < CoveredDistance;
                if (isStoneCovered || !other.Bounds.Overlap(boardArea).IsEmpty)
                    return true;
            }

            return loop.Module<Occluders>().IsHidden(middle + groundOffset);
        }

        Vector2 OffsetTo(Vector2 direction) => direction switch
        {
            { Y: < 0 } => new Vector2(direction.X * (BoardDistance + area.Width / 2), FrontEdge - BoardDistance - area.Max.Y),
            { X: > 0 } => new Vector2(StoneRadius + BoardDistance - area.Min.X, 0),
            { X: < 0 } => new Vector2(-StoneRadius - BoardDistance - area.Max.X, 0),
            _ => default,
        };

        Vector3 WorldPositionOf(Vector2 point) =>
            middle + Vector3.Transform(new Vector3(point, 0) * Canvas.WorldScale * WorldBoards.Scale, sheet.Rotation);

        Rect ScreenAreaAt(Vector2 direction, CameraView view)
        {
            var offset = OffsetTo(direction);
            return Rect.FromCorners(
                view.WorldToScreen(WorldPositionOf(area.Min + offset)),
                view.WorldToScreen(WorldPositionOf(area.Max + offset)));
        }
    }

    /// <param name="maxShift">Maximum distance by which it is moved to stay on the screen, as a multiple of its size.</param>
    private Rect MoveOntoScreen(Rect boardArea, float maxShift)
    {
        var offset = loop.Module<HudAreas>().FindFreeOffset(boardArea.Inset(-ScreenMargin)) ?? Vector2.Zero;
        var shift = Vector2.Clamp(offset, -maxShift * boardArea.Size, maxShift * boardArea.Size);
        return boardArea with { Min = boardArea.Min + shift };
    }

    private static CameraView MoveView(CameraView view, Vector3 offset) =>
        new(view.Position + offset, view.Rotation, view.FieldOfView, view.ScreenSize);

    /// <summary>
    /// Returns the distance that the hero will probably still walk: to the centre of the stone, or none if he is standing.
    /// </summary>
    private Vector3 PredictMovement(Vector3 stonePosition)
    {
        if (loop.Module<HeroLocator>().Hero is not { } hero)
            return Vector3.Zero;

        var step = Vector3.Distance(hero.Transform.Position, _lastHeroPosition);
        _lastHeroPosition = hero.Transform.Position;
        var isWalking = step > StandingSpeed * loop.Clock.Delta;
        return isWalking ? stonePosition - _lastHeroPosition : Vector3.Zero;
    }
}
