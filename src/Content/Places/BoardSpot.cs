using Content.Theme;
using Game.Guide;
using Game.Units;

namespace Content.Places;

/// <summary>
/// Where the board of a stone stands: on it, or else low before or beside it, so that it hides neither the hero nor what he
/// could read, no house and nobody's face.
/// </summary>
/// <param name="sheet">Of the board; it lies in the plane of the picture.</param>
internal sealed class BoardSpot(GameLoop loop, ShownWhole stone, Transform sheet)
{
    /// <summary>Between the stone and its board, in units of the UI.</summary>
    private const float Gap = 24;

    /// <summary>Of the stone, from its middle.</summary>
    private const float Reach = 0.96f / Canvas.WorldScale;

    /// <summary>From the middle of the stone to what would be hidden beside it, in units of the world.</summary>
    private const float Beside = 1.6f;

    /// <summary>Of the sheet, from its middle: there the stone ends towards the player.</summary>
    private const float Front = -ZoneKinds.Size / 2 / Canvas.WorldScale;

    /// <summary>Pixels from the hero to a better place: nothing goes to and fro while he turns on the spot.</summary>
    private const float Clearance = 16;

    /// <summary>Share of a board that may lie over its own stone, where that is at the picture's edge.</summary>
    private const float Overlapping = 0.9f;

    /// <summary>Pixels between a board and the edge of the picture.</summary>
    private const float Edge = 6;

    /// <summary>PERF: all things are asked whether they would be hidden.</summary>
    private const int FramesBetween = 8;

    private static readonly Vector2 Before = -Vector2.UnitY;

    private static readonly Vector2[] Ways = [default, Before, new(1, -1), new(-1, -1), Vector2.UnitX, -Vector2.UnitX];

    /// <summary>Units a second at which he counts as standing.</summary>
    private const float Standing = 0.1f;

    private Vector2 _way;
    private Vector3 _before;

    /// <summary>In pixels.</summary>
    public Rect Place { get; private set; }

    public bool IsOnStone => _way == default;

    /// <summary>The board has just been put up.</summary>
    public void Begin() => _way = default;

    /// <summary>On the stone or before it is best; beside it, it stays only until there is room.</summary>
    /// <param name="middle">Of the sheet, while that is on the stone.</param>
    /// <param name="area">What the board covers, from there.</param>
    /// <param name="foot">Of the stone, if the hero is on it.</param>
    /// <returns>How far it is moved in the plane of the sheet.</returns>
    public Vector2 Find(Vector3 middle, Rect area, Vector3? foot)
    {
        var now = loop.Module<MainCamera>().View;
        var behind = foot is null ? Vector3.Zero : loop.Module<CameraDirector>().Live?.Behind ?? Vector3.Zero;
        var hero = loop.Module<HeroOnStage>().SeenBy(Moved(now, behind));
        var view = Moved(now, behind + (foot is { } end ? LeftOfWay(end) : Vector3.Zero));
        if (!IsFree(_way))
        {
            // Rather before somebody than cut off by the picture's edge.
            var free = Ways.Where(way => IsFree(way));
            _way = free.Where(way => !HidesMore(way)).Concat(free).Append(Before).First();
        }
        else if (loop.Clock.Frame % FramesBetween == 0)
        {
            _way = Ways.TakeWhile(way => way != _way).Where(way => IsFree(way, Clearance) && !HidesMore(way))
                .DefaultIfEmpty(_way).First();
        }

        // Where the camera leaves him, the board leaves the picture.
        Place = Inside(Seen(_way, view), most: 1);
        var seen = Seen(_way, now);
        return Shift(_way) + (Place.Min - seen.Min) * (area.Width / seen.Width);

        bool IsFree(Vector2 way, float clearance = 0)
        {
            var place = Inside(Seen(way, view), Overlapping).Inset(-clearance);
            return place.Overlap(hero).IsEmpty && loop.Module<HudAreas>().WayOut(place) == Vector2.Zero;
        }

        bool HidesMore(Vector2 way)
        {
            var place = Inside(Seen(way, now), Overlapping);
            if (loop.Module<Faces>().Overlap(place))
                return true;
            var ground = Vector3.Transform(new Vector3(way.X, 0, way.Y) * Beside, view.Heading);
            foreach (var other in loop.Module<GroundSigns>().All)
            {
                // On a bare stone lies what one buys or takes.
                if (other != stone && (!other.Place.Overlap(place).IsEmpty || (other is ShownWhole next
                    && Vector3.Distance(next.Transform.Position, stone.Transform.Position + ground) < Beside)))
                    return true;
            }

            return loop.Module<ThingsInTheWay>().Hide(middle + ground);
        }

        Vector2 Shift(Vector2 way) => way switch
        {
            { Y: < 0 } => new Vector2(way.X * (Gap + area.Width / 2), Front - Gap - area.Max.Y),
            { X: > 0 } => new Vector2(Reach + Gap - area.Min.X, 0),
            { X: < 0 } => new Vector2(-Reach - Gap - area.Max.X, 0),
            _ => default,
        };

        Vector3 At(Vector2 point) =>
            middle + Vector3.Transform(new Vector3(point, 0) * Canvas.WorldScale * Tags.Scale, sheet.Rotation);

        Rect Seen(Vector2 way, CameraView from) => Rect.FromCorners(from.WorldToScreen(At(area.Min + Shift(way))),
            from.WorldToScreen(At(area.Max + Shift(way))));
    }

    /// <param name="most">Times its size by which it moves to be seen as a whole.</param>
    private Rect Inside(Rect place, float most)
    {
        var way = loop.Module<HudAreas>().WayOut(place.Inset(-Edge)) ?? Vector2.Zero;
        return place with { Min = place.Min + Vector2.Clamp(way, -most * place.Size, most * place.Size) };
    }

    private static CameraView Moved(CameraView view, Vector3 way) =>
        new(view.Position + way, view.Rotation, view.FieldOfView, view.ScreenSize);

    /// <summary>Who comes to a stone goes to its middle, and who stands there stays.</summary>
    private Vector3 LeftOfWay(Vector3 foot)
    {
        if (loop.Module<HeroOnStage>().Hero is not { } hero)
            return Vector3.Zero;
        var step = Vector3.Distance(hero.Transform.Position, _before);
        _before = hero.Transform.Position;
        return step > Standing * loop.Clock.Delta ? foot - _before : Vector3.Zero;
    }
}
