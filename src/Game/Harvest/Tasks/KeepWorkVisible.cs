using Game.Units;

namespace Game.Harvest;

/// <summary>
/// Keeps the hero visible while he works. If he turns his back to the camera or is hidden, he walks around the resource to
/// the nearest free position where the player sees his face.
/// </summary>
public sealed class KeepWorkVisible : ActionTask<CharacterView>
{
    /// <summary>
    /// Positions around the resource, the best first. They are angles to the direction of the camera, in radians. In front
    /// of long walls, only the last ones are free.
    /// </summary>
    private static readonly float[] PreferredAngles = [1.65f, 1.3f, 0.9f];

    /// <summary>The hero stays where he is if his angle to the camera is between these, in radians.</summary>
    private const float MinAngle = 1.15f, MaxAngle = 1.95f;

    /// <summary>Heights above the hero's feet, in world units.</summary>
    private const float Knees = 0.4f, Chest = 1.05f, Face = 1.45f;

    /// <summary>Speed of the hero, in world units per second.</summary>
    private const float WalkSpeed = 2.6f;

    /// <summary>
    /// The path around the resource is tested in straight steps. They are a little farther from it than the hero, since they
    /// would otherwise cut through its foot.
    /// </summary>
    private const int StepCount = 4;

    private const float StepDistanceFactor = 1.12f;

    /// <summary>Maximum distance to other resources that the hero could stand in, in world units.</summary>
    private const float NeighbourDistance = 4;

    private readonly List<MeshRenderer> _nearbyMeshes = [];
    private WalkableGround _ground = null!;
    private Vector3 _resourcePosition;
    private float _angle;
    private float _remainingAngle;

    public Parameter<CollectedResource> ResourceObject { get; init; } = Bound<CollectedResource>();

    protected override void OnInit() => _ground = Loop.Module<WalkableGround>();

    protected override void OnExecute()
    {
        _remainingAngle = 0;

        // At a trigger zone the hero stays where he is.
        if (ResourceObject.Value is not { ExtraHarvestDistance: 0 } tree || !Agent.HasToolFor(tree)
            || CharactersHelper.IsAtTriggerZone(Transform.Position))
        {
            return;
        }

        _resourcePosition = tree.Transform.Position;
        _nearbyMeshes.Clear();
        foreach (var neighbour in Loop.Module<ComponentRegistry<CollectedResource>>().Active)
        {
            if (Vector3.Distance(neighbour.Transform.Position, _resourcePosition) < NeighbourDistance)
                _nearbyMeshes.AddRange(neighbour.Object.GetAllInChildren<MeshRenderer>());
        }

        _angle = Angle(Transform.Position - _resourcePosition);
        var toPlayer = Angle(Loop.Module<MainCamera>().View.Position - _resourcePosition);
        var angleToPlayer = MathF.IEEERemainder(_angle - toPlayer, MathF.Tau);
        if (MathF.Abs(angleToPlayer) is > MinAngle and < MaxAngle && IsVisible(Transform.Position))
            return;

        foreach (var place in PreferredAngles)
        {
            var nearer = MathF.CopySign(place, angleToPlayer);
            var shortAngle = nearer - angleToPlayer;
            var longAngle = MathF.IEEERemainder(-nearer - angleToPlayer, MathF.Tau);
            _remainingAngle = IsFree(shortAngle) ? shortAngle : IsFree(longAngle) ? longAngle : 0;
            if (_remainingAngle != 0)
                return;
        }
    }

    protected override void OnUpdate()
    {
        if (_remainingAngle == 0)
        {
            End();
            return;
        }

        var maxStep = WalkSpeed * Clock.Delta / Distance;
        var step = Math.Clamp(_remainingAngle, -maxStep, maxStep);
        _angle = _angle + step;
        _remainingAngle = _remainingAngle - step;
        if (_ground.TryNearest(Place(_angle), 0.5f, CharactersHelper.GetPathMaskWalkable, out var place))
            Transform.Position = place;
    }

    private float Distance => ((Transform.Position - _resourcePosition) with { Y = 0 }).Length();

    private bool IsFree(float angle)
    {
        var at = Transform.Position;
        var to = Place(_angle + angle);
        if (!IsVisible(to) || !_ground.IsOnGround(to, CharactersHelper.GetPathMaskWalkable))
            return false;

        for (var step = 1; step <= StepCount; step++)
        {
            var next = step < StepCount ? Place(_angle + angle * step / StepCount, StepDistanceFactor) : to;
            if (!_ground.IsLineWalkable(at, next, CharactersHelper.GetPathMaskWalkable))
                return false;

            at = next;
        }

        // The hero must not get into a trigger zone by accident.
        return !CharactersHelper.IsAtTriggerZone(to);
    }

    private bool IsVisible(Vector3 place)
    {
        var around = new SeenPlace(place, Width: 0.4f);
        if (Loop.Module<Occluders>().HideAny([place + Vector3.UnitY * Chest, place + Vector3.UnitY * Face], around))
            return false;

        // Low objects don't hide the hero, but he must not stand inside the wall that he is breaking, or inside the next one.
        var eye = Loop.Module<MainCamera>().View.Position;
        return !_nearbyMeshes.Exists(part => part.MarkHidden([false], [place + Vector3.UnitY * Knees], around, eye) > 0);
    }

    private Vector3 Place(float angle, float detour = 1) =>
        _resourcePosition + new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)) * Distance * detour;

    private static float Angle(Vector3 direction) => MathF.Atan2(direction.X, direction.Z);
}
