using System.Numerics;
using Engine.Behaviour;
using Engine.Cameras;
using Engine.Navigation;
using Game.Harvest;
using Game.World;

namespace Game.Units;

/// <summary>
/// The player sees whoever works, and his face: a hero who stands before a tree or behind it goes round it, to the nearer
/// side that is free.
/// </summary>
public sealed class WorkInSight : ActionTask<CharacterView>
{
    /// <summary>Radians from the player's side of the tree: a little behind it one sees more than half of his face.</summary>
    private const float Profile = 1.9f;

    /// <summary>As above: between them it isn't worth a step.</summary>
    private const float Before = 1.35f, Behind = 2.4f;

    /// <summary>Units a second.</summary>
    private const float Pace = 2.6f;

    private WalkableGround _ground = null!;
    private Vector3 _tree;
    private float _angle;
    private float _left;

    public Parameter<CollectedResource> ResourceObject { get; init; } = Bound<CollectedResource>();

    protected override void OnInit() => _ground = Loop.Module<WalkableGround>();

    protected override void OnExecute()
    {
        _left = 0;
        if (ResourceObject.Value is not { FurtherReach: 0 } tree || !Agent.HasToolFor(tree))
            return;
        _tree = tree.Transform.Position;
        _angle = Angle(Transform.Position - _tree);
        var toPlayer = Angle(Loop.Module<MainCamera>().View.Position - _tree);
        var aside = MathF.IEEERemainder(_angle - toPlayer, MathF.Tau);
        if (MathF.Abs(aside) is > Before and < Behind)
            return;
        var nearer = MathF.CopySign(Profile, aside);
        var (way, other) = (nearer - aside, MathF.IEEERemainder(-nearer - aside, MathF.Tau));
        _left = IsFree(way) ? way : IsFree(other) ? other : 0;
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
        var mask = CharactersHelper.GetPathMaskWalkable;
        var (from, half, to) = (Transform.Position, Place(_angle + way / 2), Place(_angle + way));
        return _ground.IsOnGround(to, mask) && _ground.IsStraight(from, half, mask) && _ground.IsStraight(half, to, mask)
            // Nobody comes to pay because he fells a tree.
            && !Object.Stage.FindAll<TriggerZone>().Exists(mark => mark.IsForHeroWhoStops
                && Vector3.Distance(mark.Transform.Position, to) < ClickedWay.Clear);
    }

    private Vector3 Place(float angle) => _tree + new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)) * Distance;

    private static float Angle(Vector3 way) => MathF.Atan2(way.X, way.Z);
}
