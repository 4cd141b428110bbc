using System.Numerics;
using Content.Theme;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Loop;
using Engine.Scenes;
using Engine.Ui;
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

    /// <summary>
    /// Pixels from the hero to a better place, and by which he may hide what is to be pressed: nothing goes to and fro while he
    /// turns on the spot.
    /// </summary>
    private const float Clearance = 16;

    /// <summary>PERF: all things are asked whether they would be hidden.</summary>
    private const int FramesBetween = 8;

    private static readonly Vector2 Before = -Vector2.UnitY;

    private static readonly Vector2[] Ways = [default, Before, new(1, -1), new(-1, -1), Vector2.UnitX, -Vector2.UnitX];

    /// <summary>Seconds in which the hero comes to a halt: nobody presses anything yet.</summary>
    private const double Arriving = 0.8;

    private Vector2 _way;
    private double _arrival;

    /// <summary>In pixels.</summary>
    public Rect Place { get; private set; }

    public bool IsOnStone => _way == default;

    /// <summary>The board has just been put up.</summary>
    public void Begin() => (_way, _arrival) = (default, loop.Clock.UnscaledTime + Arriving);

    /// <summary>
    /// On the stone or before it is best; beside it, it stays only until there is room. Before somebody who may press it, it
    /// stays as long as it can.
    /// </summary>
    /// <param name="middle">Of the sheet, while that is on the stone.</param>
    /// <param name="area">What the board covers, from there.</param>
    /// <returns>How far it is moved in the plane of the sheet.</returns>
    public Vector2 Find(Vector3 middle, Rect area, bool isPressed)
    {
        var view = loop.Module<MainCamera>().View;
        var hero = loop.Module<HeroOnStage>().SeenBy(view);
        isPressed &= loop.Clock.UnscaledTime > _arrival;
        if (isPressed ? HidesHero(_way) : !IsFree(_way))
        {
            // Rather before somebody than cut off by the picture's edge.
            var free = Ways.Where(way => IsFree(way));
            _way = free.Where(way => !HidesMore(way)).Concat(free).Append(Before).First();
        }
        else if (!isPressed && loop.Clock.Frame % FramesBetween == 0)
        {
            _way = Ways.TakeWhile(way => way != _way).Where(way => IsFree(way, Clearance) && !HidesMore(way))
                .DefaultIfEmpty(_way).First();
        }

        Place = Seen(_way);
        // The picture still moves on while he comes to a halt. Where the camera leaves him, the board leaves the picture.
        var inside = Vector2.Clamp(loop.Module<HudAreas>().WayOut(Place) ?? Vector2.Zero, -Place.Size, Place.Size);
        Place = Place with { Min = Place.Min + inside };
        return Shift(_way) + inside * (area.Width / Place.Width);

        bool HidesHero(Vector2 way)
        {
            var place = Seen(way);
            return !place.Inset(MathF.Min(Clearance, place.Height / 4)).Overlap(hero).IsEmpty;
        }

        bool IsFree(Vector2 way, float clearance = 0)
        {
            var place = Seen(way).Inset(-clearance);
            return place.Overlap(hero).IsEmpty && loop.Module<HudAreas>().WayOut(place) == Vector2.Zero;
        }

        bool HidesMore(Vector2 way)
        {
            var place = Seen(way);
            if (loop.Module<Faces>().Overlap(place))
                return true;
            foreach (var other in loop.Module<GroundSigns>().All)
            {
                if (other != stone && !other.Place.Overlap(place).IsEmpty)
                    return true;
            }

            var ground = Vector3.Transform(new Vector3(way.X, 0, way.Y) * Beside, view.Heading);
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

        Rect Seen(Vector2 way) => Rect.FromCorners(view.WorldToScreen(At(area.Min + Shift(way))),
            view.WorldToScreen(At(area.Max + Shift(way))));
    }
}
