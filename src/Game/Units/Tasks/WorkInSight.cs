using Game.Harvest;

namespace Game.Units;

/// <summary>
/// The player sees whoever works, his face and what he works at: a hero who stands with his back to him, or behind anything,
/// goes round it to the nearest place that is free.
/// </summary>
public sealed class WorkInSight : ActionTask<CharacterView>
{
    /// <summary>Radians from the player's side of the tree, the best first. Long walls leave room only before them.</summary>
    private static readonly float[] Places = [1.65f, 1.3f, 0.9f];

    /// <summary>Radians from there as well: between them it isn't worth a step.</summary>
    private const float Before = 1.15f, Behind = 1.95f;

    /// <summary>Units from his feet to his knees, his chest and his face.</summary>
    private const float Knees = 0.4f, Chest = 1.05f, Face = 1.45f;

    /// <summary>Units a second.</summary>
    private const float Pace = 2.6f;

    /// <summary>Straight ones, a little farther from the tree than he goes: else they would cut through its foot.</summary>
    private const int Steps = 4;

    private const float Detour = 1.12f;

    /// <summary>Units from there to others that he could work at.</summary>
    private const float Around = 4;

    private readonly List<MeshRenderer> _things = [];
    private WalkableGround _ground = null!;
    private Vector3 _tree;
    private float _angle;
    private float _left;

    public Parameter<CollectedResource> ResourceObject { get; init; } = Bound<CollectedResource>();

    protected override void OnInit() => _ground = Loop.Module<WalkableGround>();

    protected override void OnExecute()
    {
        _left = 0;
        // Who stands at a price stays there, whatever he does meanwhile.
        if (ResourceObject.Value is not { FurtherReach: 0 } tree || !Agent.HasToolFor(tree)
            || CharactersHelper.IsAtMark(Transform.Position))
            return;
        _tree = tree.Transform.Position;
        _things.Clear();
        foreach (var thing in Loop.Module<Roster<CollectedResource>>().Active)
        {
            if (Vector3.Distance(thing.Transform.Position, _tree) < Around)
                _things.AddRange(thing.Object.GetAllInChildren<MeshRenderer>());
        }

        _angle = Angle(Transform.Position - _tree);
        var toPlayer = Angle(Loop.Module<MainCamera>().View.Position - _tree);
        var aside = MathF.IEEERemainder(_angle - toPlayer, MathF.Tau);
        if (MathF.Abs(aside) is > Before and < Behind && IsSeen(Transform.Position))
            return;
        foreach (var place in Places)
        {
            var nearer = MathF.CopySign(place, aside);
            var (way, other) = (nearer - aside, MathF.IEEERemainder(-nearer - aside, MathF.Tau));
            _left = IsFree(way) ? way : IsFree(other) ? other : 0;
            if (_left != 0)
                return;
        }
    }

    protected override void OnUpdate()
    {
        if (_left == 0)
        {
            End();
            return;
        }

        var most = Pace * Clock.Delta / Distance;
        var step = Math.Clamp(_left, -most, most);
        (_angle, _left) = (_angle + step, _left - step);
        if (_ground.TryNearest(Place(_angle), 0.5f, CharactersHelper.GetPathMaskWalkable, out var place))
            Transform.Position = place;
    }

    private float Distance => ((Transform.Position - _tree) with { Y = 0 }).Length();

    private bool IsFree(float way)
    {
        var (at, to) = (Transform.Position, Place(_angle + way));
        if (!IsSeen(to) || !_ground.IsOnGround(to, CharactersHelper.GetPathMaskWalkable))
            return false;
        for (var step = 1; step <= Steps; step++)
        {
            var next = step < Steps ? Place(_angle + way * step / Steps, Detour) : to;
            if (!_ground.IsStraight(at, next, CharactersHelper.GetPathMaskWalkable))
                return false;
            at = next;
        }

        // Nobody comes to pay because he fells a tree.
        return !CharactersHelper.IsAtMark(to);
    }

    private bool IsSeen(Vector3 place)
    {
        var around = new SeenPlace(place, Width: 0.4f);
        if (Loop.Module<ThingsInTheWay>().HideAny([place + Vector3.UnitY * Chest, place + Vector3.UnitY * Face], around))
            return false;
        // Low things don't hide people, but nobody stands in the wall that he breaks, or in the next one.
        var eye = Loop.Module<MainCamera>().View.Position;
        return !_things.Exists(part => part.MarkHidden([false], [place + Vector3.UnitY * Knees], around, eye) > 0);
    }

    private Vector3 Place(float angle, float detour = 1) =>
        _tree + new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)) * Distance * detour;

    private static float Angle(Vector3 way) => MathF.Atan2(way.X, way.Z);
}
