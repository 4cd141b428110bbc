using Game.Units;

namespace Content.Units;

/// <summary>
/// The hero stands free in the picture: nobody is seen before him, nor so close beside him that the two look like one. Those
/// round him keep clear of one another, too, and who fights has an arm's length to himself.
/// </summary>
internal sealed class RoomForHero : LoopModule
{
    /// <summary>Units from the middle of the hero to an elbow.</summary>
    private const float HisElbow = 0.5f;

    /// <summary>Units from the middle of anybody else to an elbow.</summary>
    public const float Elbow = 0.42f;

    /// <summary>Units between his elbow and the next: tools and loads reach into it. Foes come nearer.</summary>
    private const float WideGap = 0.65f, GapInFight = 0.3f;

    /// <summary>Units between two who swing their weapons, and from the hero to the farthest of them.</summary>
    private const float Arm = 0.32f, Fray = 7;

    /// <summary>Units from the ground to the top of a head.</summary>
    public const float Tall = 1.85f;

    /// <summary>
    /// Units behind him: from there on people are part of the background. Beasts aren't: they would sit on his hat.
    /// </summary>
    private const float Background = 4;

    /// <summary>Units to his side within which people look after one another, and between two in one row.</summary>
    private const float Company = 3.5f, Row = 1.1f;

    /// <summary>Units away from the player: in his own row, behind the others, or before them.</summary>
    private static readonly float[] Rows = [0, Row, -Row];

    /// <summary>Steps that it is worth to whom the hero fights to come a step nearer to his row.</summary>
    private const float FaceToFace = 2;

    /// <summary>Units: nobody goes farther out of his way.</summary>
    private const float Farthest = 1.8f;

    /// <summary>
    /// Units off the ground that is walked on, where a foot still finds hold, and from one such place to the next.
    /// </summary>
    private const float Foothold = 0.36f;

    /// <summary>The same where he stays: any farther, and he would stand in a fire or a beam.</summary>
    private const float FirmFoothold = 0.2f;

    /// <summary>Units round somebody who always stands in one place: there the ground is closed to others.</summary>
    private const float StandingRoom = 0.76f;

    /// <summary>Units a second: whoever runs past is gone before he has got to the hero's side.</summary>
    private const float Running = 2.5f;

    /// <summary>Seconds before they would meet in which he sees it coming.</summary>
    private const float Foresight = 0.7f;

    /// <summary>Units by which somebody may be before him, an arm or a cape, and with which that ends.</summary>
    private const float Touch = 0.15f, TouchOfGone = -0.05f;

    /// <summary>Times as far as his elbow somebody's weapon reaches.</summary>
    private const float Weapon = 2;

    /// <summary>Units from the ground: nobody misses his boots.</summary>
    private const float Boots = 0.35f;

    private readonly List<MakesRoom> _people = [];
    private readonly List<Neighbour> _near = [];
    private WalkableGround _ground = null!;
    private Vector3? _hero;
    private CharacterView? _rival;
    private Vector3 _eye;
    private Vector3 _right;
    private Vector3 _away;
    private float _distance;

    /// <summary>Units a second.</summary>
    public Vector3 HeroVelocity { get; private set; }

    public IReadOnlyList<MakesRoom> People => _people;

    public void Add(MakesRoom person) => _people.Add(person);

    public void Remove(MakesRoom person) => _people.Remove(person);

    /// <summary>For beasts, which go wherever they like.</summary>
    /// <param name="size">Its height, and half its width.</param>
    /// <returns>The shortest way out of his room in the picture; null for what isn't in it.</returns>
    public Vector3? WayOut(Vector3 place, float size)
    {
        var seen = Seen(place);
        return _hero is not null && IsBeforeOrBehind(seen.Y, size) && MathF.Abs(seen.X) < Room(seen.Y, size, WideGap)
            ? _right * (seen.X < 0 ? -1 : 1)
            : null;
    }

    /// <summary>Whether anybody is seen before him.</summary>
    /// <param name="isStill">Somebody was a moment ago.</param>
    public bool IsCovered(bool isStill) => _hero is { } hero && _people.Exists(person =>
    {
        var place = person.Transform.Position + person.Aside;
        var seen = Seen(place);
        return seen.Y < _distance && IsBeforeOrBehind(seen.Y, place.Y - hero.Y + Tall * person.Transform.LocalScale.Y - Boots)
            && MathF.Abs(seen.X) < Room(seen.Y, Elbow * person.Breadth * (person.IsFighting ? Weapon : 1), gap: 0)
                - (isStill ? TouchOfGone : Touch);
    });

    /// <summary>Whether somebody else stands there, or comes back there when the hero has gone.</summary>
    public bool IsTaken(Vector3 place, SceneObject asking)
    {
        foreach (var person in _people)
        {
            if (person.Object != asking && person.Velocity == default
                && (IsClose(person.Transform.Position) || IsClose(person.Transform.Position + person.Aside)))
                return true;
        }

        return false;

        bool IsClose(Vector3 feet) => Vector2.Distance(new(feet.X, feet.Z), new(place.X, place.Z)) < 2 * Elbow;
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
        Look();
        _near.Clear();
        foreach (var person in _people)
        {
            var seen = Seen(person.Transform.Position);
            if (_hero is not null && IsPassing(person))
                person.StepTo(Pass(person, seen) ?? (IsNear(person, seen) ? person.Aside : default));
            else if (!IsNear(person, seen))
                person.StepTo(default);
            else
                _near.Add(new Neighbour(person, seen, seen + Shown(person.Aside), _rival is not null && person.Unit == _rival));
        }

        // From the hero outwards, so that whoever makes room finds it behind those who have theirs.
        _near.Sort(static (one, other) => one.Order.CompareTo(other.Order));
        var first = 0;
        for (var i = 0; i < _near.Count; i++)
        {
            var (person, seen, _, isRival) = _near[i];
            // Between many there may be room for nobody: then at least the hero and his rival are free.
            var aside = person.StandsFirm ? default
                : Find(i, neighbours: i) ?? Find(i, neighbours: first) ?? Find(i, neighbours: 0) ?? default;
            _near[i] = new Neighbour(person, seen, seen + Shown(aside), isRival);
            if (isRival)
                first = i + 1;
            person.StepTo(aside);
        }
    }

    private bool IsNear(MakesRoom person, Vector2 seen) => _hero is not null
        && ((MathF.Abs(seen.X) <= Company && IsInHisWay(seen.Y))
            || (person.IsFighting && Vector2.Distance(seen, new Vector2(0, _distance)) < Fray));

    private bool IsInHisWay(float away) => away <= _distance + Background && IsBeforeOrBehind(away, Tall);

    private bool IsPassing(MakesRoom person) => MathF.Abs(Vector3.Dot(HeroVelocity, _right)) > Running
        && MathF.Abs(Vector3.Dot(person.Velocity - HeroVelocity, _right)) > Running;

    /// <summary>Right behind the hero, or so far before him that no more than his boots are hidden.</summary>
    /// <returns>Null while nobody has to step anywhere.</returns>
    private Vector3? Pass(MakesRoom person, Vector2 seen)
    {
        var speed = Shown(person.Velocity - HeroVelocity);
        var time = -seen.X / speed.X;
        // Whoever goes along with him has his place already.
        if (person.StandsFirm || time is < 0 or > Foresight || MathF.Abs(seen.X) < HisElbow + Elbow)
            return null;
        var away = seen.Y + speed.Y * time - _distance;
        var before = -_distance * (Tall - Boots) / (_eye.Y - _hero!.Value.Y);
        if (away <= before || away >= Row)
            return null;
        var (behind, ahead) = (_away * (Row - away), _away * (before - away));
        var isBehindNearer = Vector3.Distance(behind, person.Aside) < Vector3.Distance(ahead, person.Aside);
        var (first, second) = isBehindNearer ? (behind, ahead) : (ahead, behind);
        return IsOpen(person, first) ? OnGround(person, first) : IsOpen(person, second) ? OnGround(person, second) : null;
    }

    /// <summary>Where the hero and the player are by now.</summary>
    private void Look()
    {
        var before = _hero;
        var unit = Loop.Module<HeroOnStage>().Hero;
        (_hero, _rival) = (unit?.Transform.Position, unit?.Get<CharacterView>()?.Rival);
        if (_hero is not { } hero)
            return;
        HeroVelocity = (hero - (before ?? hero)) / Loop.Clock.Delta;
        _eye = Loop.Module<MainCamera>().View.Position;
        var way = (hero - _eye) with { Y = 0 };
        _distance = MathF.Max(way.Length(), 1);
        _away = way / _distance;
        _right = Vector3.Cross(Vector3.UnitY, _away);
    }

    /// <returns>X from the line between the player and the hero to the right, and in Y how far away.</returns>
    private Vector2 Seen(Vector3 place) => Shown(place - _eye);

    private Vector2 Shown(Vector3 way) => new(Vector3.Dot(way, _right), Vector3.Dot(way, _away));

    /// <summary>What is nearer to the player or farther away is seen below or above him.</summary>
    private bool IsBeforeOrBehind(float away, float height)
    {
        var eye = _eye.Y - _hero!.Value.Y;
        return away > _distance * (eye - height) / eye && away * (eye - Tall) < _distance * eye;
    }

    private float Room(float away, float elbow, float gap) => HisElbow * away / _distance + elbow + gap;

    private float Room(float away, MakesRoom person) =>
        Room(away, Elbow * person.Breadth, person.Unit is { IsEnemy: true } ? GapInFight : WideGap);

    /// <param name="neighbours">So many of them have their places already.</param>
    /// <returns>The nearest place with room for somebody, seen from where he belongs; null if there is none.</returns>
    private Vector3? Find(int index, int neighbours)
    {
        var (person, seen, _, isRival) = _near[index];
        var (best, least) = ((Vector3?)null, float.MaxValue);
        foreach (var row in Rows)
        {
            for (var side = -1; side <= 1; side += 2)
            {
                var way = WayTo(index, side, row, neighbours);
                // Between two places he stays with the one that he has.
                var effort = way.Length() + Vector3.Distance(way, person.Aside);
                // Face to face with the hero both are seen from the side.
                if (isRival)
                    effort += FaceToFace * MathF.Abs(seen.Y + row - _distance);
                if (effort < least && IsOpen(person, way))
                    (best, least) = (way, effort);
            }
        }

        return best is { } found ? OnGround(person, found) : null;
    }

    private Vector3 OnGround(MakesRoom person, Vector3 way) => way with
    {
        Y = _ground.HeightAt(person.Transform.Position + way) - _ground.HeightAt(person.Transform.Position),
    };

    /// <param name="row">Units away from the player.</param>
    private Vector3 WayTo(int index, int side, float row, int neighbours)
    {
        var (person, seen, _, _) = _near[index];
        var away = seen.Y + row;
        var place = side * seen.X;
        if (IsInHisWay(away))
            place = MathF.Max(place, Room(away, person));
        for (var i = 0; i < neighbours; i++)
        {
            var other = _near[i];
            var both = Elbow * (person.Breadth + other.Person.Breadth)
                + (person.IsFighting || other.Person.IsFighting ? Arm : 0);
            // Before the hero's rival he would hide him, however far before.
            var isBefore = other.IsRival && away < other.Shown.Y && IsBeforeOrBehind(away, Tall);
            var middle = side * other.Shown.X * (isBefore ? away / other.Shown.Y : 1);
            if ((!isBefore && MathF.Abs(other.Shown.Y - away) >= Row) || MathF.Abs(middle - place) > both - Touch / 2)
                continue;
            // There somebody may stand whom he has passed already.
            place = middle + both;
            i = -1;
        }

        return _right * (side * place - seen.X) + _away * row;
    }

    private bool IsOpen(MakesRoom person, Vector3 way)
    {
        var length = way.Length();
        if (length < Touch)
            return true;
        // Who passes waits beside him, and then hurries on to his other side.
        if (length > (person.Velocity == default ? Farthest * person.Breadth : Room(_distance, person)))
            return false;
        var feet = person.Transform.Position;
        var hold = FirmFoothold;
        for (var gone = MathF.Max(length, StandingRoom); gone > Foothold; gone -= Foothold)
        {
            if (!_ground.TryNearest(feet + way * (gone / length), hold, WalkableGround.AllAreas, out _))
                return false;
            hold = Foothold;
        }

        return true;
    }

    /// <param name="Seen">Where he belongs, as the player sees it.</param>
    /// <param name="Shown">Where he is by now.</param>
    /// <param name="IsRival">The hero fights him: he is to be seen as well.</param>
    private readonly record struct Neighbour(MakesRoom Person, Vector2 Seen, Vector2 Shown, bool IsRival)
    {
        public float Order => Person.StandsFirm ? -2 : IsRival ? -1 : MathF.Abs(Shown.X);
    }
}
