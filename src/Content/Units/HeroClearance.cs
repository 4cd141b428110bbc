using Game.Units;
using Game.World;

namespace Content.Units;

/// <summary>
/// Keeps the hero clearly visible: people step aside if they would cover him or be seen directly beside or behind him. Those
/// around him also keep apart from each other, and fighters get more space. People also step away from <see cref="Sign"/>.
/// </summary>
internal sealed class HeroClearance : LoopModule
{
    /// <summary>Half the width of the hero, in world units.</summary>
    private const float HeroHalfWidth = 0.5f;

    /// <summary>Half the width of other people, in world units.</summary>
    public const float HalfWidth = 0.42f;

    /// <summary>
    /// Distance that others keep from the side of the hero, in world units. It leaves space for tools and loads. Enemies
    /// come closer.
    /// </summary>
    private const float HeroGap = 0.65f, EnemyGap = 0.3f;

    /// <summary>
    /// Additional distance between two people if one of them fights, and the radius around the hero in which fighters keep
    /// apart. In world units.
    /// </summary>
    private const float FighterGap = 0.32f, FightRadius = 7;

    /// <summary>Height of a person, in world units.</summary>
    public const float PersonHeight = 1.85f;

    /// <summary>
    /// Distance behind the hero from which people belong to the background and don't step aside, in world units. Animals
    /// always do, since they would seem to sit on his hat.
    /// </summary>
    private const float BackgroundDistance = 4;

    /// <summary>
    /// Distance to the side of the hero within which people keep apart, and minimum distance between two who stand one
    /// behind the other. In world units.
    /// </summary>
    private const float MaxSideDistance = 3.5f, Row = 1.1f;

    /// <summary>Distances to step away from the camera: none, to the row behind, and to the row in front.</summary>
    private static readonly float[] Rows = [0, Row, -Row];

    /// <summary>
    /// Cost of each world unit by which the hero's opponent is closer to the camera or farther from it than the hero.
    /// </summary>
    private const float RowWeight = 2;

    /// <summary>Maximum distance to step aside, in world units.</summary>
    private const float MaxStepDistance = 1.8f;

    /// <summary>
    /// Distance between the points at which the ground is checked, and how far each may be from the navigation mesh. In
    /// world units.
    /// </summary>
    private const float GroundTolerance = 0.36f;

    /// <summary>The same for the final position. With a higher value, people would stand in fires or beams.</summary>
    private const float FinalGroundTolerance = 0.2f;

    /// <summary>
    /// Radius of the hole in the navigation mesh around people who always stand in one place, in world units. The ground can
    /// only be checked outside of it.
    /// </summary>
    private const float HoleRadius = 0.76f;

    /// <summary>
    /// Sideways speed in world units per second, above which the hero passes people so quickly that they don't move to his
    /// side.
    /// </summary>
    private const float PassingSpeed = 2.5f;

    /// <summary>Time before the hero passes them at which people make way, in seconds.</summary>
    private const float ReactionSeconds = 0.7f;

    /// <summary>
    /// Overlap up to which a person, for example an arm or a cape, doesn't count as covering the hero, and at which an
    /// existing overlap ends. In world units.
    /// </summary>
    private const float Tolerance = 0.15f, EndTolerance = -0.05f;

    /// <summary>Factor for the width of fighters, because of their weapons.</summary>
    private const float FighterWidth = 2;

    /// <summary>Height up to which the hero may be covered, in world units.</summary>
    private const float BootsHeight = 0.35f;

    /// <summary>Half the width of <see cref="Sign"/>, in world units.</summary>
    private const float SignHalfWidth = 1;

    private readonly List<StepsAside> _people = [];
    private readonly List<Neighbour> _near = [];
    private WalkableGround _ground = null!;
    private Vector3? _hero;
    private CharacterView? _opponent;
    private Vector3 _camera;
    private Vector3 _right;
    private Vector3 _forward;

    /// <summary>Distance between the camera and the hero.</summary>
    private float _heroDepth;

    /// <summary>In world units per second.</summary>
    public Vector3 HeroVelocity { get; private set; }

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
    public Vector3? WayOut(Vector3 place, float size)
    {
        var seen = ToView(place);
        return _hero is not null && CanOverlapHero(seen.Y, size) && MathF.Abs(seen.X) < GetMinSideDistance(seen.Y, size, HeroGap)
            ? _right * (seen.X < 0 ? -1 : 1)
            : null;
    }

    /// <summary>Whether anybody covers the hero.</summary>
    /// <param name="wasCovered">Whether this was the case in the last frame.</param>
    public bool IsCovered(bool wasCovered) => _hero is { } hero && _people.Exists(person =>
    {
        var place = person.Transform.Position + person.Offset;
        var seen = ToView(place);
        return seen.Y < _heroDepth
            && CanOverlapHero(seen.Y, place.Y - hero.Y + PersonHeight * person.Transform.LocalScale.Y - BootsHeight)
            && MathF.Abs(seen.X) < GetMinSideDistance(seen.Y,
                HalfWidth * person.Breadth * (person.IsFighting ? FighterWidth : 1), gap: 0)
                - (wasCovered ? EndTolerance : Tolerance);
    });

    /// <summary>Whether somebody else stands there, or will return there when the hero has gone.</summary>
    public bool IsTaken(Vector3 place, SceneObject asking)
    {
        foreach (var person in _people)
        {
            if (person.Object != asking && person.Velocity == default
                && (IsClose(person.Transform.Position) || IsClose(person.Transform.Position + person.Offset)))
            {
                return true;
            }
        }

        return false;

        bool IsClose(Vector3 feet) => Vector2.Distance(new(feet.X, feet.Z), new(place.X, place.Z)) < 2 * HalfWidth;
    }

    protected override void OnAttached()
    {
        _ground = Loop.Module<WalkableGround>();
        Loop.On(LoopPhase.Agents, Step);
    }

    private void Step()
    {
        if (Loop.Clock.Delta <= 0)
            return;

        UpdateView();
        _near.Clear();
        foreach (var person in _people)
        {
            var seen = ToView(person.Transform.Position);
            var isFighting = person.IsFighting;
            if (_hero is not null && IsPassing(person))
            {
                person.StepTo(FindPassingStep(person, seen) ?? (IsNear(seen, isFighting) ? person.Offset : default));
            }
            else if (!IsNear(seen, isFighting))
            {
                person.StepTo(default);
            }
            else
            {
                _near.Add(new Neighbour(person, seen, seen + ToViewOffset(person.Offset),
                    _opponent is not null && person.Unit == _opponent, isFighting));
            }
        }

        // Those close to the hero choose first, so that the others find space beside them.
        _near.Sort(static (one, other) => one.Order.CompareTo(other.Order));
        var first = 0;
        for (var i = 0; i < _near.Count; i++)
        {
            var (person, seen, _, isOpponent, _) = _near[i];

            // In a crowd, there may be no free position. Then only the hero and his opponent are considered, and if
            // necessary the hero alone.
            var aside = person.NeverStepsAside
                ? default
                : Find(i, neighbours: i) ?? Find(i, neighbours: first) ?? Find(i, neighbours: 0) ?? default;
            _near[i] = _near[i] with { ShownPosition = seen + ToViewOffset(aside) };
            if (isOpponent)
                first = i + 1;
            person.StepTo(aside);
        }
    }

    private bool IsNear(Vector2 seen, bool isFighting) => _hero is not null
        && ((MathF.Abs(seen.X) <= MaxSideDistance && CanCoverHero(seen.Y))
            || (isFighting && Vector2.Distance(seen, new Vector2(0, _heroDepth)) < FightRadius)
            || (FindSign(seen.Y) is { } sign && MathF.Abs(seen.X - sign.X) <= MaxSideDistance));

    /// <param name="depth">Distance from the camera.</param>
    /// <returns>
    /// Where a person at this distance covers the sign: the middle, as in <see cref="ToView(Vector3)"/>, and half the width. Null
    /// if he is seen below or above it.
    /// </returns>
    private (float X, float HalfWidth)? FindSign(float depth)
    {
        if (Sign is null)
            return null;

        var sign = ToView(Sign.Position);
        var eye = _camera.Y - Sign.Position.Y;
        return depth < sign.Y + SignHalfWidth && depth * eye > (sign.Y - SignHalfWidth) * (eye - PersonHeight)
            ? (sign.X * depth / sign.Y, SignHalfWidth * depth / sign.Y)
            : null;
    }

    private bool CanCoverHero(float depth) => depth <= _heroDepth + BackgroundDistance && CanOverlapHero(depth, PersonHeight);

    private bool IsPassing(StepsAside person) => MathF.Abs(Vector3.Dot(HeroVelocity, _right)) > PassingSpeed
        && MathF.Abs(Vector3.Dot(person.Velocity - HeroVelocity, _right)) > PassingSpeed;

    /// <summary>
    /// Returns how a person lets the hero pass: either right behind him, or so far in front that only his boots are covered.
    /// </summary>
    /// <returns>Null if no step is necessary.</returns>
    private Vector3? FindPassingStep(StepsAside person, Vector2 seen)
    {
        var speed = ToViewOffset(person.Velocity - HeroVelocity);
        var time = -seen.X / speed.X;

        // People who walk along with the hero already have a position.
        if (person.NeverStepsAside || time is < 0 or > ReactionSeconds || MathF.Abs(seen.X) < HeroHalfWidth + HalfWidth)
            return null;

        var relativeDepth = seen.Y + speed.Y * time - _heroDepth;
        var minDepth = -_heroDepth * (PersonHeight - BootsHeight) / (_camera.Y - _hero!.Value.Y);
        if (relativeDepth <= minDepth || relativeDepth >= Row)
            return null;

        var behind = _forward * (Row - relativeDepth);
        var ahead = _forward * (minDepth - relativeDepth);
        var isBehindNearer = Vector3.Distance(behind, person.Offset) < Vector3.Distance(ahead, person.Offset);
        var (first, second) = isBehindNearer ? (behind, ahead) : (ahead, behind);
        return CanReach(person, first) ? OnGround(person, first) : CanReach(person, second) ? OnGround(person, second) : null;
    }

    /// <summary>Updates the positions of the hero and the camera.</summary>
    private void UpdateView()
    {
        var before = _hero;
        var unit = Loop.Module<HeroLocator>().Hero;
        _hero = unit?.Transform.Position;
        _opponent = unit?.Get<CharacterView>()?.AttackedUnit;
        if (_hero is not { } hero)
            return;

        HeroVelocity = (hero - (before ?? hero)) / Loop.Clock.Delta;
        _camera = Loop.Module<MainCamera>().View.Position;
        var offset = (hero - _camera) with { Y = 0 };
        _heroDepth = MathF.Max(offset.Length(), 1);
        _forward = offset / _heroDepth;
        _right = Vector3.Cross(Vector3.UnitY, _forward);
    }

    /// <returns>
    /// X is the distance to the right of the line from the camera to the hero, and Y the distance from the camera.
    /// </returns>
    private Vector2 ToView(Vector3 place) => ToViewOffset(place - _camera);

    private Vector2 ToViewOffset(Vector3 offset) => new(Vector3.Dot(offset, _right), Vector3.Dot(offset, _forward));

    /// <summary>
    /// Whether something at this distance from the camera can overlap the hero. Otherwise, it is seen below or above him.
    /// </summary>
    private bool CanOverlapHero(float depth, float height)
    {
        var eye = _camera.Y - _hero!.Value.Y;
        return depth > _heroDepth * (eye - height) / eye && depth * (eye - PersonHeight) < _heroDepth * eye;
    }

    /// <summary>
    /// Returns the distance to the side of the hero at which somebody is seen beside him, with a gap between them.
    /// </summary>
    /// <param name="depth">Distance from the camera.</param>
    private float GetMinSideDistance(float depth, float halfWidth, float gap) =>
        HeroHalfWidth * depth / _heroDepth + halfWidth + gap;

    private float GetMinSideDistance(float depth, StepsAside person) =>
        GetMinSideDistance(depth, HalfWidth * person.Breadth, person.Unit is { IsEnemy: true } ? EnemyGap : HeroGap);

    /// <param name="neighbours">Number of people in the list who already have a position.</param>
    /// <returns>Offset to the nearest free position. Null if there is none.</returns>
    private Vector3? Find(int index, int neighbours)
    {
        var (person, seen, _, isOpponent, _) = _near[index];
        var best = (Vector3?)null;
        var min = float.MaxValue;
        foreach (var row in Rows)
        {
            for (var side = -1; side <= 1; side += 2)
            {
                var offset = GetOffset(index, side, row, neighbours);

                // The distance from the current position is included, so that people don't alternate between two positions.
                var effort = offset.Length() + Vector3.Distance(offset, person.Offset);

                // If the hero and his opponent are equally far from the camera, both are seen from the side.
                if (isOpponent)
                    effort += RowWeight * MathF.Abs(seen.Y + row - _heroDepth);
                if (effort < min && CanReach(person, offset))
                {
                    best = offset;
                    min = effort;
                }
            }
        }

        return best is { } found ? OnGround(person, found) : null;
    }

    private Vector3 OnGround(StepsAside person, Vector3 offset) => offset with
    {
        Y = _ground.HeightAt(person.Transform.Position + offset) - _ground.HeightAt(person.Transform.Position),
    };

    /// <param name="row">Distance to step away from the camera, in world units.</param>
    private Vector3 GetOffset(int index, int side, float row, int neighbours)
    {
        var (person, seen, _, _, isFighting) = _near[index];
        var depth = seen.Y + row;
        var place = side * seen.X;
        if (CanCoverHero(depth))
            place = MathF.Max(place, GetMinSideDistance(depth, person));
        place = BesideSign(place);
        for (var i = 0; i < neighbours; i++)
        {
            var other = _near[i];
            var both = HalfWidth * (person.Breadth + other.Person.Breadth)
                + (isFighting || other.IsFighting ? FighterGap : 0);

            // Anyone in front of the hero's opponent covers him, at any distance.
            var isBefore = other.IsOpponent && depth < other.ShownPosition.Y && CanOverlapHero(depth, PersonHeight);
            var middle = side * other.ShownPosition.X * (isBefore ? depth / other.ShownPosition.Y : 1);
            if ((!isBefore && MathF.Abs(other.ShownPosition.Y - depth) >= Row)
                || MathF.Abs(middle - place) > both - Tolerance / 2)
            {
                continue;
            }

            // Somebody who was checked before may be at the new position, so all are checked again.
            place = BesideSign(middle + both);
            i = -1;
        }

        return _right * (side * place - seen.X) + _forward * row;

        float BesideSign(float place)
        {
            if (FindSign(depth) is not { } sign)
                return place;

            var middle = side * sign.X;
            var both = HalfWidth * person.Breadth + sign.HalfWidth;
            return MathF.Abs(middle - place) < both ? middle + both : place;
        }
    }

    private bool CanReach(StepsAside person, Vector3 offset)
    {
        var length = offset.Length();
        if (length < Tolerance)
            return true;

        // Those who are walking wait beside the hero and then continue on his other side, so they may be farther away.
        if (length > (person.Velocity == default ? MaxStepDistance * person.Breadth : GetMinSideDistance(_heroDepth, person)))
            return false;

        var feet = person.Transform.Position;
        var tolerance = FinalGroundTolerance;
        for (var distance = MathF.Max(length, HoleRadius); distance > GroundTolerance; distance -= GroundTolerance)
        {
            if (!_ground.TryNearest(feet + offset * (distance / length), tolerance, WalkableGround.AllAreas, out _))
                return false;

            tolerance = GroundTolerance;
        }

        return true;
    }

    /// <param name="Position">Position of the unit, as in <see cref="HeroClearance.ToView(Vector3)"/>.</param>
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
        public float Order => Person.NeverStepsAside ? -2 : IsOpponent ? -1 : MathF.Abs(ShownPosition.X);
    }
}
