using System.Numerics;
using Engine.Scenes;
using Engine.Tweens;

namespace Content.Levels;

/// <summary>
/// Turns a camera to the side of a fight, from where nobody who fights stands before another. It never turns the keep out
/// of the picture, nor at all while the hero walks: whoever steers goes where he wants to go.
/// </summary>
internal sealed class SideOfFight
{
    /// <summary>Degrees at most by which it goes round: whoever steers still knows where north is.</summary>
    private const float Round = 42;

    /// <summary>The same when somebody strikes from before the hero, and would hide him.</summary>
    private const float RoundBack = 55;

    /// <summary>Degrees by which the other side has to be better: it doesn't swing to and fro.</summary>
    private const float WorthATurn = 20;

    /// <summary>Degrees from the middle of the picture up to which the keep is well seen, and to the edge.</summary>
    private const float InView = 18, ToEdge = 26;

    /// <summary>Degrees between the player's look and a blow from which on one sees both fighters.</summary>
    private const float Apart = 25;

    /// <summary>Seconds for which one has seen little before it turns: rivals come from everywhere.</summary>
    private const float Patience = 1;

    /// <summary>Degrees a second.</summary>
    private const float Fastest = 20;

    /// <summary>Seconds in which a turn begins and ends.</summary>
    private const float Gentle = 0.6f;

    private float _speed;
    private float _goal;
    private float _wrong;
    private bool _isEast;

    /// <summary>Degrees from the north, where it looks without a fight.</summary>
    public float Heading { get; private set; }

    /// <param name="blow">From the hero to whom he strikes; null if there is no fight.</param>
    /// <param name="keep">From him to their keep.</param>
    /// <param name="behind">Units between him and the camera.</param>
    /// <param name="seconds">That have passed.</param>
    public void Turn(Vector3? blow, Vector3 keep, float behind, bool isWalking, float seconds)
    {
        var isWrong = blow is { } way ? IsInLine(Degrees(way) - _goal) : _goal != 0;
        _wrong = isWrong ? _wrong + seconds : 0;
        if (_wrong > Patience)
            (_goal, _wrong) = (blow is { } ahead ? Beside(Degrees(ahead), keep, behind) : 0, 0);
        var speed = isWalking ? 0 : Math.Clamp((_goal - Heading) / Gentle, -Fastest, Fastest);
        _speed += (speed - _speed) * Eases.Follow(seconds, Gentle / 2);
        Heading += _speed * seconds;
    }

    private static bool IsInLine(float degrees) => MathF.Abs(MathF.IEEERemainder(degrees, 180)) < Apart;

    private float Beside(float blow, Vector3 keep, float behind)
    {
        var (round, inView) = MathF.Abs(blow) > 90 + Round ? (RoundBack, ToEdge) : (Round, InView);
        var (toKeep, beside) = (Degrees(keep), MostBeside(inView, keep.Length(), behind));
        var (least, farthest) = (Math.Clamp(toKeep - beside, -round, 0), Math.Clamp(toKeep + beside, 0, round));
        var (east, west) = (MathF.IEEERemainder(blow - 90, 360), MathF.IEEERemainder(blow + 90, 360));
        var (fromEast, fromWest) = (Math.Clamp(east, least, farthest), Math.Clamp(west, least, farthest));
        _isEast = MathF.Abs(east - fromEast) < MathF.Abs(west - fromWest) + (_isEast ? WorthATurn : -WorthATurn);
        return _isEast ? fromEast : fromWest;
    }

    /// <returns>
    /// Degrees at most between the way to the keep and that of the camera, which stands behind the hero and sees more.
    /// </returns>
    private static float MostBeside(float inView, float toKeep, float behind)
    {
        var aside = behind * MathF.Sin(float.DegreesToRadians(inView));
        return inView + float.RadiansToDegrees(MathF.Asin(MathF.Min(1, aside / MathF.Max(toKeep, 1))));
    }

    private static float Degrees(Vector3 way) => Rotations.Along(new Vector2(way.X, way.Z));
}
