using Content.Units;
using Game.World;

namespace Content.Levels;

/// <summary>
/// A hen that pecks at its place, flees from the hero and his companion, and comes to a person who throws grain.
/// </summary>
/// <param name="home">Position to which the hen returns.</param>
/// <param name="phase">Shifts its movements in time, in seconds, so that the hens don't move in step.</param>
/// <param name="allHens">All hens of the level, to which it keeps a distance.</param>
internal sealed class Hen(Landscape land, Vector2 home, float phase, List<Hen> allHens) : SceneComponent
{
    /// <summary>Distance to the hero at which a hen flees, in world units.</summary>
    private const float FleeDistance = 1.7f;

    /// <summary>Distance to the hero at which a hen returns, in world units.</summary>
    private const float ReturnDistance = 4;

    /// <summary>Distance at which a hen flees from the hero's companion, such as his dog, in world units.</summary>
    private const float CompanionDistance = 0.9f;

    private const float Size = 0.5f;

    /// <summary>Minimum distance between two hens, in world units.</summary>
    private const float MinHenDistance = 0.6f;

    /// <summary>In units per second, like the other speeds.</summary>
    private const float FleeSpeed = 4.6f;

    private const float FeedSpeed = 3.4f;
    private const float WalkSpeed = 0.8f;

    /// <summary>Minimum distance from the grain to the person who throws it, in world units.</summary>
    private const float MinGrainDistance = 0.95f;

    /// <summary>Maximum random addition to that distance.</summary>
    private const float GrainDistanceRange = 0.5f;

    /// <summary>How far the person who throws grain may move before the hens stop eating, in world units.</summary>
    private const float MaxFeederMovement = 0.3f;

    /// <summary>Distance to the grain at which a hen pecks, in world units.</summary>
    private const float PeckDistance = 0.15f;

    private SmallFriends? _smallFriends;
    private Vector2? _feeder;
    private Vector2 _grain;
    private Vector2 _position;
    private float _turn;

    protected override void OnStart()
    {
        _position = home;
        _turn = Transform.LocalEulerAngles.Y;
        _smallFriends = Object.Stage.Find<SmallFriends>();
    }

    protected override void OnUpdate()
    {
        var time = (float)Clock.Time + phase;
        var hero = GetHeroPosition();
        if (_feeder is { } feeder && Vector2.Distance(feeder, hero) > MaxFeederMovement)
            _feeder = null;

        var hop = Move(_position - hero, time);
        KeepApart(hero);
        Transform.LocalPosition = land.OnGround(_position) + new Vector3(0, hop, 0);
    }

    /// <summary>Lets the hen come to a person who throws grain.</summary>
    /// <param name="fraction">Position within the half circle around the person that faces the camera, from 0 to 1.</param>
    public void ComeTo(Vector2 feeder, float fraction)
    {
        var toPlayer = Loop.Module<MainCamera>().View.Position - new Vector3(feeder.X, 0, feeder.Y);
        var (sin, cos) = MathF.SinCos(MathF.Atan2(toPlayer.X, toPlayer.Z) + (fraction - 0.5f) * MathF.PI * 1.2f);
        _feeder = feeder;
        var randomFraction = phase * 5 % 1;
        var distance = MinGrainDistance + GrainDistanceRange * randomFraction;
        _grain = FindFreePosition(feeder + new Vector2(sin, cos) * distance);
    }

    /// <param name="fromHero">From the hero to the hen.</param>
    /// <returns>The height of its hop.</returns>
    private float Move(Vector2 fromHero, float time)
    {
        if (_feeder is not null)
        {
            Feed(fromHero, time);
            return 0;
        }

        var distance = fromHero.Length();
        if (distance < FleeDistance)
            return Flee(fromHero, time);
        if (_smallFriends?.CompanionPosition is { } companion && Vector2.Distance(_position, companion) < CompanionDistance)
            return Flee(_position - companion, time);

        if (FindUncoveringDirection(_position) is { } direction)
            Walk(new Vector2(direction.X, direction.Z), WalkSpeed);
        else if (distance > ReturnDistance && FindReturnPosition() is { } goal)
            Walk(Vector2.Normalize(goal - _position), WalkSpeed);
        else
            Peck(time);
        return 0;
    }

    /// <summary>Walks to the grain and pecks it, facing the person who has thrown it.</summary>
    private void Feed(Vector2 fromHero, float time)
    {
        if (Vector2.Distance(_position, _grain) > PeckDistance)
        {
            Walk(Vector2.Normalize(_grain - _position), FeedSpeed);
            return;
        }

        _turn = Rotations.YawOf(-fromHero);
        Peck(time);
    }

    /// <summary>Returns a free position at home. Null if the hen is there already, or would be in the way there.</summary>
    private Vector2? FindReturnPosition()
    {
        var goal = FindFreePosition(home);
        var isAway = Vector2.Distance(_position, goal) > 0.3f;
        return isAway && FindUncoveringDirection(goal) is null ? goal : null;
    }

    /// <summary>
    /// Keeps the hens apart, since fleeing ones run into each other, and hungry ones may choose the same grain. Also moves
    /// them out of trees and rocks that have grown around them.
    /// </summary>
    private void KeepApart(Vector2 hero)
    {
        var oldPosition = _position;
        foreach (var other in allHens)
            KeepAwayFrom(other._position, MinHenDistance);
        KeepAwayFrom(hero, MinGrainDistance);
        var freePosition = FindFreePosition(_position);
        if (freePosition != _position)
            TryStep(Vector2.Normalize(freePosition - _position) * FeedSpeed);

        // A hen that was pushed aside finds grain there as well.
        if (_position != oldPosition && Vector2.Distance(_position, _grain) < MinHenDistance)
            _grain = _position;
    }

    private void KeepAwayFrom(Vector2 other, float distance)
    {
        var direction = _position - other;
        if (direction.LengthSquared() > 0 && direction.LengthSquared() < distance * distance)
            TryStep(Vector2.Normalize(direction) * FeedSpeed);
    }

    /// <returns>The height of its hop.</returns>
    private float Flee(Vector2 direction, float time)
    {
        // The hen flees slightly to the side. Otherwise the whole flock would run in a line in front of the hero.
        var sideways = new Vector2(direction.Y, -direction.X) * MathF.Sin(phase * 5);
        Walk(Vector2.Normalize(direction + sideways), FleeSpeed);
        return 0.3f * MathF.Abs(MathF.Sin(time * 13));
    }

    private void Peck(float time)
    {
        var isPecking = _feeder is not null || time % 4.2f < 1.8f;
        var lowering = isPecking ? MathF.Max(0, MathF.Sin(time * 9)) : 0;
        Transform.LocalEulerAngles = new Vector3(38 * lowering, _turn + 50 * MathF.Sin(time * 0.4f), 0);
    }

    /// <summary>Returns the nearest position that isn't inside a tree, rock or building.</summary>
    private Vector2 FindFreePosition(Vector2 position)
    {
        var wayOut = Loop.Module<WalkableGround>().FindWayOut(new Vector3(position.X, 0, position.Y));
        return position + new Vector2(wayOut.X, wayOut.Z);
    }

    /// <summary>Returns the direction in which the hen stops covering the hero. Null if it doesn't cover him.</summary>
    private Vector3? FindUncoveringDirection(Vector2 position) =>
        Loop.Module<HeroClearance>().WayOut(new Vector3(position.X, 0, position.Y), Size);

    private Vector2 GetHeroPosition() => Loop.Module<HeroLocator>().Hero is { } hero
        ? new(hero.Transform.Position.X, hero.Transform.Position.Z)
        : new(float.MaxValue);

    private void Walk(Vector2 direction, float speed)
    {
        if (!TryStep(direction * speed))
            return;

        _turn = Rotations.YawOf(direction);
        Transform.LocalEulerAngles = new Vector3(0, _turn, 0);
    }

    /// <returns>Whether it could move. Hens don't go into the sea.</returns>
    private bool TryStep(Vector2 velocity)
    {
        var nextPosition = _position + velocity * Clock.Delta;
        if (land.Shore.At(nextPosition.X, nextPosition.Y) < 1)
            return false;

        _position = nextPosition;
        return true;
    }
}
