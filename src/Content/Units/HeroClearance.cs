using Game.Units;
using Game.World;
using static Content.Units.HeroSightLine;

namespace Content.Units;

/// <summary>
/// Keeps the hero clearly visible: people step aside if they would cover him or be seen directly beside or behind him. Those
/// around him also keep apart from each other, and fighters get more space. People also step away from <see cref="Sign"/>.
/// </summary>
internal sealed class HeroClearance : LoopModule
{
    /// <summary>Half the width of other people, in world units.</summary>
    public const float HalfWidth = 0.42f;

    /// <summary>
    /// Distance that others keep from the side of the hero, in world units. It leaves space for tools and loads.
    /// </summary>
    private const float HeroGap = 0.65f;

    /// <summary>Distance that enemies keep from the side of the hero, in world units. They come closer than others.</summary>
    private const float EnemyGap = 0.3f;

    /// <summary>Additional distance between two people if one of them fights, in world units.</summary>
    private const float FighterGap = 0.32f;

    /// <summary>Radius around the hero in which fighters keep apart, in world units.</summary>
    private const float FightRadius = 7;

    /// <summary>
    /// Distance behind the hero from which people belong to the background and don't step aside, in world units. Animals
    /// always do, since they would seem to sit on his hat.
    /// </summary>
    private const float BackgroundDistance = 4;

    /// <summary>Distance to the side of the hero within which people keep apart, in world units.</summary>
    private const float MaxSideDistance = 3.5f;

    /// <summary>Minimum distance between two people who stand one behind the other, in world units.</summary>
    private const float RowDistance = 1.1f;

    /// <summary>Distances to step away from the camera: none, to the row behind, and to the row in front.</summary>
    private static readonly float[] Rows = [0, RowDistance, -RowDistance];

    /// <summary>
    /// Cost of each world unit by which the hero's opponent is closer to the camera or farther from it than the hero.
    /// </summary>
    private const float RowWeight = 2;

    /// <summary>Maximum distance to step aside, in world units.</summary>
    private const float MaxStepDistance = 1.8f;

    /// <summary>
    /// Sideways speed in world units per second, above which the hero passes people so quickly that they don't move to his
    /// side.
    /// </summary>
    private const float PassingSpeed = 2.5f;

    /// <summary>Time before the hero passes them at which people make way, in seconds.</summary>
    private const float ReactionSeconds = 0.7f;

    /// <summary>
    /// Overlap up to which a person, for example an arm or a cape, doesn't count as covering the hero. In world units.
    /// </summary>
    private const float Tolerance = 0.15f;

    /// <summary>
    /// Overlap at which a person who covered the hero in the last frame no longer does, in world units. It is lower, so that
    /// this doesn't alternate.
    /// </summary>
    private const float EndTolerance = -0.05f;

    /// <summary>Factor for the width of fighters, because of their weapons.</summary>
    private const float FighterWidth = 2;

    /// <summary>Height up to which the hero may be covered, in world units.</summary>
    private const float BootsHeight = 0.35f;

    /// <summary>Half the width of <see cref="Sign"/>, in world units.</summary>
    private const float SignHalfWidth = 1;

    private readonly List<StepsAside> _people = [];
    private readonly List<Neighbour> _neighbours = [];
    private readonly HeroSightLine _sightLine = new();
    private StepGround _ground = null!;
    private CharacterView? _opponent;

    /// <inheritdoc cref="HeroSightLine.HeroVelocity"/>
    public Vector3 HeroVelocity => _sightLine.HeroVelocity;

    public IReadOnlyList<StepsAside> People => _people;

    /// <summary>A sign on the ground that nobody may cover, or null.</summary>
    public Transform? Sign { get; set; }

    public void Add(StepsAside person) => _people.Add(person);

    public void Remove(StepsAside person) => _people.Remove(person);

    /// <summary>
    /// Returns how an animal gets out of the hero's space. Animals move freely, and not only their visible bodies.
    /// </summary>
    /// <param name="size">Height of the animal, and half its width.</param>
    /// <returns>Direction of the shortest way out. Null if the animal isn't in the hero's space on the screen.</returns>
    public Vector3? WayOut(Vector3 position, float size)
    {
        var viewPosition = _sightLine.ToView(position);
        if (_sightLine.HeroPosition is null || !_sightLine.CanOverlapHero(viewPosition.Y, size))
            return null;

        var isInHeroSpace = MathF.Abs(viewPosition.X) < _sightLine.GetMinSideDistance(viewPosition.Y, size, HeroGap);
        return isInHeroSpace ? _sightLine.Right * (viewPosition.X < 0 ? -1 : 1) : null;
    }

    /// <summary>Whether anybody covers the hero.</summary>
    /// <param name="wasCovered">Whether this was the case in the last frame.</param>
    public bool IsCovered(bool wasCovered) =>
        _sightLine.HeroPosition is { } heroPosition && _people.Exists(person => CoversHero(person, heroPosition, wasCovered));

    private bool CoversHero(StepsAside person, Vector3 heroPosition, bool wasCovered)
    {
        var position = person.Transform.Position + person.Offset;
        var viewPosition = _sightLine.ToView(position);
        var height = position.Y - heroPosition.Y + PersonHeight * person.Transform.LocalScale.Y - BootsHeight;
        var isInFront = viewPosition.Y < _sightLine.HeroDepth;
        if (!isInFront || !_sightLine.CanOverlapHero(viewPosition.Y, height))
            return false;

        var halfWidth = HalfWidth * person.Breadth * (person.IsFighting ? FighterWidth : 1);
        var tolerance = wasCovered ? EndTolerance : Tolerance;
        return MathF.Abs(viewPosition.X) < _sightLine.GetMinSideDistance(viewPosition.Y, halfWidth, gap: 0) - tolerance;
    }

    /// <summary>
    /// Whether somebody stands at the position, or will return there when the hero has gone.
    /// </summary>
    /// <param name="ignored">Person who isn't considered.</param>
    public bool IsTaken(Vector3 position, SceneObject ignored)
    {
        foreach (var person in _people)
        {
            if (person.Object == ignored || person.Velocity != default)
                continue;

            if (IsClose(person.Transform.Position) || IsClose(person.Transform.Position + person.Offset))
                return true;
        }

        return false;

        bool IsClose(Vector3 feet) => Vector2.Distance(new(feet.X, feet.Z), new(position.X, position.Z)) < 2 * HalfWidth;
    }

    protected override void OnAttached()
    {
        _ground = new StepGround(Loop.Module<WalkableGround>());
        Loop.On(LoopPhase.Agents, Step);
    }

    private void Step()
    {
        if (Loop.Clock.Delta <= 0)
            return;

        var hero = Loop.Module<HeroLocator>().Hero;
        _opponent = hero?.Get<CharacterView>()?.AttackedUnit;
        _sightLine.Update(Loop, hero);

        _neighbours.Clear();
        foreach (var person in _people)
        {
            var viewPosition = _sightLine.ToView(person.Transform.Position);
            var isFighting = person.IsFighting;
            if (_sightLine.HeroPosition is not null && IsPassing(person))
            {
                var usualOffset = IsNear(viewPosition, isFighting) ? person.Offset : default;
                person.StepTo(FindPassingStep(person, viewPosition) ?? usualOffset);
            }
            else if (!IsNear(viewPosition, isFighting))
            {
                person.StepTo(default);
            }
            else
            {
                var isOpponent = _opponent is not null && person.Unit == _opponent;
                var shownPosition = viewPosition + _sightLine.ToViewOffset(person.Offset);
                _neighbours.Add(new Neighbour(person, viewPosition, shownPosition, isOpponent, isFighting));
            }
        }

        MoveNeighbours();
    }

    private void MoveNeighbours()
    {
        // Those close to the hero choose first, so that the others find space beside them.
        _neighbours.Sort(static (one, other) => one.Order.CompareTo(other.Order));
        var countWithOpponent = 0;
        for (var i = 0; i < _neighbours.Count; i++)
        {
            var neighbour = _neighbours[i];

            // In a crowd, there may be no free position. Then only the hero and his opponent are considered, and if
            // necessary the hero alone.
            var offset = neighbour.Person.NeverStepsAside
                ? default
                : FindOffset(i, neighbourCount: i)
                    ?? FindOffset(i, neighbourCount: countWithOpponent)
                    ?? FindOffset(i, neighbourCount: 0)
                    ?? default;
            _neighbours[i] = neighbour with { ShownPosition = neighbour.Position + _sightLine.ToViewOffset(offset) };
            if (neighbour.IsOpponent)
                countWithOpponent = i + 1;
            neighbour.Person.StepTo(offset);
        }
    }

    /// <summary>Whether a person is so close to the hero or to the sign that he may have to step aside.</summary>
    private bool IsNear(Vector2 viewPosition, bool isFighting)
    {
        if (_sightLine.HeroPosition is null)
            return false;
        if (MathF.Abs(viewPosition.X) <= MaxSideDistance && CanCoverHero(viewPosition.Y))
            return true;
        if (isFighting && Vector2.Distance(viewPosition, new Vector2(0, _sightLine.HeroDepth)) < FightRadius)
            return true;

        return FindSign(viewPosition.Y) is { } sign && MathF.Abs(viewPosition.X - sign.X) <= MaxSideDistance;
    }

    /// <param name="depth">Distance from the camera.</param>
    /// <returns>
    /// Where a person at this distance covers the sign: the middle, as in <see cref="HeroSightLine.ToView"/>, and half the
    /// width. Null if he is seen below or above it.
    /// </returns>
    private (float X, float HalfWidth)? FindSign(float depth)
    {
        if (Sign is null)
            return null;

        var sign = _sightLine.ToView(Sign.Position);
        var cameraHeight = _sightLine.CameraPosition.Y - Sign.Position.Y;
        var isAboveLowerEdge = depth < sign.Y + SignHalfWidth;
        var isBelowUpperEdge = depth * cameraHeight > (sign.Y - SignHalfWidth) * (cameraHeight - PersonHeight);
        return isAboveLowerEdge && isBelowUpperEdge
            ? (sign.X * depth / sign.Y, SignHalfWidth * depth / sign.Y)
            : null;
    }

    private bool CanCoverHero(float depth) =>
        depth <= _sightLine.HeroDepth + BackgroundDistance && _sightLine.CanOverlapHero(depth, PersonHeight);

    private bool IsPassing(StepsAside person) => MathF.Abs(Vector3.Dot(HeroVelocity, _sightLine.Right)) > PassingSpeed
        && MathF.Abs(Vector3.Dot(person.Velocity - HeroVelocity, _sightLine.Right)) > PassingSpeed;

    /// <summary>
    /// Returns how a person lets the hero pass: either right behind him, or so far in front that only his boots are covered.
    /// </summary>
    /// <returns>Null if no step is necessary.</returns>
    private Vector3? FindPassingStep(StepsAside person, Vector2 viewPosition)
    {
        var speed = _sightLine.ToViewOffset(person.Velocity - HeroVelocity);
        var time = -viewPosition.X / speed.X;

        // People who are already in front of the hero or behind him keep their offset.
        var isBesideHero = MathF.Abs(viewPosition.X) >= HeroHalfWidth + HalfWidth;
        if (person.NeverStepsAside || time is < 0 or > ReactionSeconds || !isBesideHero)
            return null;

        var relativeDepth = viewPosition.Y + speed.Y * time - _sightLine.HeroDepth;
        var cameraHeight = _sightLine.CameraPosition.Y - _sightLine.HeroPosition!.Value.Y;
        var minDepth = -_sightLine.HeroDepth * (PersonHeight - BootsHeight) / cameraHeight;
        if (relativeDepth <= minDepth || relativeDepth >= RowDistance)
            return null;

        var behind = _sightLine.Forward * (RowDistance - relativeDepth);
        var ahead = _sightLine.Forward * (minDepth - relativeDepth);
        var isBehindNearer = Vector3.Distance(behind, person.Offset) < Vector3.Distance(ahead, person.Offset);
        var (first, second) = isBehindNearer ? (behind, ahead) : (ahead, behind);
        if (CanReach(person, first))
            return _ground.FollowGround(person.Transform.Position, first);

        return CanReach(person, second) ? _ground.FollowGround(person.Transform.Position, second) : null;
    }

    private float GetMinSideDistance(float depth, StepsAside person) =>
        _sightLine.GetMinSideDistance(depth, HalfWidth * person.Breadth, person.Unit is { IsEnemy: true } ? EnemyGap : HeroGap);

    /// <param name="neighbourCount">Number of people in the list who already have a position.</param>
    /// <returns>Offset to the nearest free position. Null if there is none.</returns>
    private Vector3? FindOffset(int index, int neighbourCount)
    {
        var neighbour = _neighbours[index];
        var person = neighbour.Person;
        Vector3? bestOffset = null;
        var minEffort = float.MaxValue;
        foreach (var row in Rows)
        {
            for (var side = -1; side <= 1; side += 2)
            {
                var offset = GetOffset(index, side, row, neighbourCount);

                // The distance from the current position is included, so that people don't alternate between two positions.
                var effort = offset.Length() + Vector3.Distance(offset, person.Offset);

                // If the hero and his opponent are equally far from the camera, both are seen from the side.
                if (neighbour.IsOpponent)
                    effort += RowWeight * MathF.Abs(neighbour.Position.Y + row - _sightLine.HeroDepth);
                if (effort < minEffort && CanReach(person, offset))
                {
                    bestOffset = offset;
                    minEffort = effort;
                }
            }
        }

        return bestOffset is { } foundOffset ? _ground.FollowGround(person.Transform.Position, foundOffset) : null;
    }

    /// <param name="row">Distance to step away from the camera, in world units.</param>
    private Vector3 GetOffset(int index, int side, float row, int neighbourCount)
    {
        var neighbour = _neighbours[index];
        var person = neighbour.Person;
        var depth = neighbour.Position.Y + row;

        // Distance from the hero, to the side that is tried.
        var sideDistance = side * neighbour.Position.X;
        if (CanCoverHero(depth))
            sideDistance = MathF.Max(sideDistance, GetMinSideDistance(depth, person));
        sideDistance = MoveBesideSign(sideDistance);

        for (var i = 0; i < neighbourCount; i++)
        {
            var other = _neighbours[i];
            var minDistance = HalfWidth * (person.Breadth + other.Person.Breadth)
                + (neighbour.IsFighting || other.IsFighting ? FighterGap : 0);

            // Anyone in front of the hero's opponent covers him, at any distance.
            var isBefore = other.IsOpponent && depth < other.ShownPosition.Y
                && _sightLine.CanOverlapHero(depth, PersonHeight);
            var isInOtherRow = !isBefore && MathF.Abs(other.ShownPosition.Y - depth) >= RowDistance;
            var otherSideDistance = side * other.ShownPosition.X * (isBefore ? depth / other.ShownPosition.Y : 1);
            if (isInOtherRow || MathF.Abs(otherSideDistance - sideDistance) > minDistance - Tolerance / 2)
                continue;

            // Somebody who was checked before may be at the new position, so all are checked again.
            sideDistance = MoveBesideSign(otherSideDistance + minDistance);
            i = -1;
        }

        return _sightLine.Right * (side * sideDistance - neighbour.Position.X) + _sightLine.Forward * row;

        float MoveBesideSign(float distance)
        {
            if (FindSign(depth) is not { } sign)
                return distance;

            var signDistance = side * sign.X;
            var minDistance = HalfWidth * person.Breadth + sign.HalfWidth;
            return MathF.Abs(signDistance - distance) < minDistance ? signDistance + minDistance : distance;
        }
    }

    private bool CanReach(StepsAside person, Vector3 offset)
    {
        var length = offset.Length();
        if (length < Tolerance)
            return true;

        // Those who are walking wait beside the hero and then continue on his other side, so they may be farther away.
        var maxLength = person.Velocity == default
            ? MaxStepDistance * person.Breadth
            : GetMinSideDistance(_sightLine.HeroDepth, person);
        if (length > maxLength)
            return false;

        return _ground.CanStep(person.Transform.Position, offset);
    }

    /// <param name="Position">Position of the unit, as in <see cref="HeroSightLine.ToView"/>.</param>
    /// <param name="ShownPosition">The same for the position where the body is seen.</param>
    /// <param name="IsOpponent">Whether this is the hero's opponent, who has to stay visible as well.</param>
    /// <param name="IsFighting">PERF: compared for each pair, so it is determined only once.</param>
    private readonly record struct Neighbour(
        StepsAside Person,
        Vector2 Position,
        Vector2 ShownPosition,
        bool IsOpponent,
        bool IsFighting)
    {
        /// <summary>Determines who chooses a position first: the person with the lowest value.</summary>
        public float Order
        {
            get
            {
                if (Person.NeverStepsAside)
                    return -2;

                return IsOpponent ? -1 : MathF.Abs(ShownPosition.X);
            }
        }
    }
}
