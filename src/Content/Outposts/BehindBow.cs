namespace Content.Outposts;

/// <summary>
/// Whoever aims a ballista stands behind it: it, its crew and their comrades are in the foreground, and what they strike lies
/// beyond.
/// </summary>
/// <remarks>It belongs to the object that stands where the ballista does.</remarks>
internal sealed class BehindBow : SceneComponent
{
    private const float FieldOfView = 50, Pitch = 20;

    /// <summary>Units from the ballista to the player: high enough to look over walls.</summary>
    private const float Back = 15.5f, Up = 10;

    /// <summary>
    /// Of the way from the middle of the island to the ballista: from here the army, which fights there, is seen as well.
    /// </summary>
    private const float Aside = 0.45f;

    /// <summary>Of the way round to the marker: the keep in the north stays in the picture.</summary>
    private const float Round = 0.6f;

    /// <summary>Seconds in which two thirds of a turn are done: the marker runs ahead.</summary>
    private const float Calm = 0.5f;

    private float? _heading;

    public static VirtualCamera MakeCamera() => new SceneObject("Aiming camera")
    {
        Components = { new VirtualCamera { FieldOfView = FieldOfView, Priority = 5 }, new BehindBow() },
    }.Get<VirtualCamera>()!;

    protected override void OnEnabled() => _heading = null;

    protected override void OnLateUpdate()
    {
        var camera = Get<VirtualCamera>()!;
        if (camera.Follow is not { Position: var marker })
            return;
        var ballista = Object.Parent!.Transform.Position;
        var middle = ballista with { X = Aside * ballista.X };
        var way = marker - middle;
        var wanted = Round * Rotations.Along(new Vector2(way.X, way.Z));
        _heading += MathF.IEEERemainder(wanted - _heading.GetValueOrDefault(), 360) * Eases.Follow(Clock.UnscaledDelta, Calm);
        _heading ??= wanted;
        Transform.Rotation = Rotations.Euler(Pitch, _heading.Value, 0);
        camera.Offset = middle - marker
            + Vector3.Transform(new Vector3(0, Up, -Back), Rotations.Euler(0, _heading.Value, 0));
    }
}
