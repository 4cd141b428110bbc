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

    /// <summary>Minimum angle to the camera at which the hero stays where he is, in radians.</summary>
    private const float MinAngle = 1.15f;

    /// <summary>Maximum angle to the camera at which the hero stays where he is, in radians.</summary>
    private const float MaxAngle = 1.95f;

    // Heights above the hero's feet, in world units.
    private const float KneeHeight = 0.4f;
    private const float ChestHeight = 1.05f;
    private const float FaceHeight = 1.45f;

    /// <summary>Speed of the hero, in world units per second.</summary>
    private const float WalkSpeed = 2.6f;

    /// <summary>Number of straight steps in which the path around the resource is tested.</summary>
    private const int StepCount = 4;

    /// <summary>
    /// Factor for the distance between these steps and the resource. At the distance of the hero, they would cut through the
    /// foot of the resource.
    /// </summary>
    private const float StepDistanceFactor = 1.12f;

    /// <summary>Maximum distance to other resources that the hero could stand in, in world units.</summary>
    private const float NeighbourDistance = 4;

    /// <summary>Maximum distance between the path around the resource and the walkable ground, in world units.</summary>
    private const float MaxGroundDistance = 0.5f;

    private readonly List<MeshRenderer> _nearbyMeshes = [];
    private WalkableGround _ground = null!;
    private Vector3 _resourcePosition;
    private float _angle;
    private float _remainingAngle;

    public Parameter<CollectedResource> ResourceObject { get; init; } = Bound<CollectedResource>();

    /// <summary>Horizontal distance between the hero and the resource.</summary>
    private float Distance => ((Transform.Position - _resourcePosition) with { Y = 0 }).Length();

    protected override void OnInit() => _ground = Loop.Module<WalkableGround>();

    protected override void OnExecute()
    {
        _remainingAngle = 0;

        // At a trigger zone the hero stays where he is.
        if (ResourceObject.Value is not { ExtraHarvestDistance: 0 } resource || !Agent.HasToolFor(resource)
            || CharactersHelper.IsAtTriggerZone(Transform.Position))
        {
            return;
        }

        _resourcePosition = resource.Transform.Position;
        FindNearbyMeshes();

        _angle = GetAngle(Transform.Position - _resourcePosition);
        var cameraAngle = GetAngle(Loop.Module<MainCamera>().View.Position - _resourcePosition);
        var angleToCamera = MathF.IEEERemainder(_angle - cameraAngle, MathF.Tau);
        if (MathF.Abs(angleToCamera) is > MinAngle and < MaxAngle && IsVisible(Transform.Position))
            return;

        foreach (var preferredAngle in PreferredAngles)
        {
            var nearerAngle = MathF.CopySign(preferredAngle, angleToCamera);
            var shortAngle = nearerAngle - angleToCamera;
            var longAngle = MathF.IEEERemainder(-nearerAngle - angleToCamera, MathF.Tau);
            if (IsFree(shortAngle))
                _remainingAngle = shortAngle;
            else if (IsFree(longAngle))
                _remainingAngle = longAngle;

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
        _angle += step;
        _remainingAngle -= step;
        var pathPosition = GetPosition(_angle);
        if (_ground.TryFindNearest(pathPosition, MaxGroundDistance, CharactersHelper.GetPathMaskWalkable, out var position))
            Transform.Position = position;
    }

    private void FindNearbyMeshes()
    {
        _nearbyMeshes.Clear();
        foreach (var neighbour in Loop.Module<ComponentRegistry<CollectedResource>>().Active)
        {
            if (Vector3.Distance(neighbour.Transform.Position, _resourcePosition) < NeighbourDistance)
                _nearbyMeshes.AddRange(neighbour.Object.GetAllInChildren<MeshRenderer>());
        }
    }

    /// <summary>Whether the hero can walk by this angle around the resource, and is visible there.</summary>
    private bool IsFree(float walkAngle)
    {
        var position = Transform.Position;
        var goal = GetPosition(_angle + walkAngle);
        if (!IsVisible(goal) || !_ground.IsOnGround(goal, CharactersHelper.GetPathMaskWalkable))
            return false;

        for (var step = 1; step <= StepCount; step++)
        {
            var nextPosition = step < StepCount
                ? GetPosition(_angle + walkAngle * step / StepCount, StepDistanceFactor)
                : goal;
            if (!_ground.IsLineWalkable(position, nextPosition, CharactersHelper.GetPathMaskWalkable))
                return false;

            position = nextPosition;
        }

        // The hero must not get into a trigger zone by accident.
        return !CharactersHelper.IsAtTriggerZone(goal);
    }

    private bool IsVisible(Vector3 position)
    {
        var heroPlace = new ViewTarget(position, HalfWidth: 0.4f);
        var chest = position + Vector3.UnitY * ChestHeight;
        var face = position + Vector3.UnitY * FaceHeight;
        if (Loop.Module<Occluders>().IsAnyHidden([chest, face], heroPlace))
            return false;

        // Low objects don't hide the hero, but he must not stand inside the wall that he is breaking, or inside the next one.
        var eye = Loop.Module<MainCamera>().View.Position;
        var knees = position + Vector3.UnitY * KneeHeight;
        return !_nearbyMeshes.Exists(mesh => mesh.MarkHidden(isHidden: [false], [knees], heroPlace, eye) > 0);
    }

    /// <summary>Returns a position around the resource.</summary>
    private Vector3 GetPosition(float angle, float distanceFactor = 1) =>
        _resourcePosition + new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)) * Distance * distanceFactor;

    private static float GetAngle(Vector3 direction) => MathF.Atan2(direction.X, direction.Z);
}
