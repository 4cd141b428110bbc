using static Engine.Behaviour.Tasks;

namespace Game.Units;

/// <summary>Turns a unit to a direction. Does nothing for the hero.</summary>
public sealed class RotationToVector : ActionTask<CharacterView>
{
    public Parameter<float> SpeedRotate { get; init; } = Bound<float>();

    public Parameter<Vector3> Vector { get; init; } = Var(BlackBoardNames.SPAWN_POINT_DIRECTION);

    /// <summary>Tolerance in degrees.</summary>
    public Parameter<float> AngleDifference { get; init; } = 5;

    /// <summary>Whether the action runs until the direction is reached. Otherwise, it ends after one step.</summary>
    public bool WaitActionFinish { get; init; }

    protected override void OnUpdate()
    {
        var remainingAngle = Turning.Angle(Transform.Forward, Vector.Value);
        if (Agent.IsMainPlayer || remainingAngle <= AngleDifference.Value)
        {
            End();
            return;
        }

        // Divided by the remaining angle, for a constant speed.
        Turning.Towards(Transform, Vector.Value, Clock.Delta * SpeedRotate.Value / float.DegreesToRadians(remainingAngle));
        if (!WaitActionFinish)
            End();
    }
}

/// <summary>Turns a unit to a position. Does nothing for the hero.</summary>
public sealed class RotationToPoint : ActionTask<CharacterView>
{
    /// <summary>Closer positions have no clear direction. In world units.</summary>
    private const float MinDistance = 0.1f;

    public Parameter<float> SpeedRotate { get; init; } = Bound<float>();

    public Parameter<Vector3> Point { get; init; } = Bound<Vector3>();

    /// <summary>Tolerance in degrees.</summary>
    public Parameter<float> AngleDifference { get; init; } = 5;

    protected override void OnUpdate()
    {
        var direction = Point.Value - Transform.Position;
        if (Agent.IsMainPlayer || CharactersHelper.FlatDistance(Point.Value, Transform.Position) < MinDistance
            || Turning.Angle(Transform.Forward, direction) <= AngleDifference.Value)
        {
            End();
        }
        else
        {
            Turning.Towards(Transform, direction, Clock.Delta * SpeedRotate.Value);
        }
    }
}

/// <summary>Turns a unit to its target, unless the player is steering.</summary>
public sealed class RotationToTarget : ActionTask<CharacterView>
{
    public Parameter<IInputProvider> InputProvider { get; init; } = Bound<IInputProvider>();

    public Parameter<float> SpeedRotate { get; init; } = Bound<float>();

    public Parameter<CharacterView> Target { get; init; } = Bound<CharacterView>();

    public Parameter<SceneComponent> ResourceObject { get; init; } = Bound<SceneComponent>();

    public Parameter<OcBuildingTarget> TargetBuilding { get; init; } = Bound<OcBuildingTarget>();

    protected override void OnUpdate()
    {
        if (InputProvider.Value is { } input && input.InputVector != Vector3.Zero)
            return;

        var target = TargetBuilding.Value ?? Target.Value ?? ResourceObject.Value;
        if (target is not null)
            Turning.Towards(Transform, target.Transform.Position - Transform.Position, Clock.Delta * SpeedRotate.Value);
    }
}

/// <summary>Turns a unit to the direction in which the hero looks.</summary>
public sealed class RotateToLeaderForward : ActionTask
{
    public Parameter<ICharactersController> CharactersController { get; init; } = Bound<ICharactersController>();

    public Parameter<float> SpeedRotate { get; init; } = Bound<float>();

    protected override void OnUpdate()
    {
        if (CharactersController.Value?.PlayerMain is { } hero && hero.Exists())
            Turning.Towards(Transform, hero.Transform.Forward, Clock.Delta * SpeedRotate.Value);
    }
}
