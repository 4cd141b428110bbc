using Engine.Scenes;
using Engine.Tweens;

namespace Engine.Cameras;

/// <summary>
/// A possible view of the scene. The enabled camera with the highest priority is shown; among equals, the one that was
/// enabled last. Changes are blended.
/// </summary>
public sealed class VirtualCamera : SceneComponent
{
    /// <summary>
    /// The natural logarithm of 100: with a lag of one second, the camera covers 99 % of the distance in one second.
    /// </summary>
    private const float LagFactor = 4.60517f;

    /// <summary>
    /// Distance to the target at which the camera stops, in world units. Smaller movements are invisible, but the scene
    /// would have to be redrawn.
    /// </summary>
    private const float ArrivalDistance = 0.002f;

    private Vector3 _followedPoint;
    private bool _hasFollowedPoint;

    public int Priority { get; set; }

    /// <summary>The object that the camera follows. Without one, it stays at its own object.</summary>
    public Transform? Follow { get; set; }

    /// <summary>Position relative to the followed point, for a camera that looks north.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>
    /// Returns the camera's direction around the followed point, depending on the position of that point. In degrees,
    /// clockwise from north.
    /// </summary>
    public Func<Vector3, float> Heading { get; set; } = static _ => 0;

    /// <summary>Delay with which the camera follows, in seconds, along its own right, up and forward axes.</summary>
    public Vector3 Lag { get; set; }

    /// <summary>Vertical field of view in degrees.</summary>
    public float FieldOfView { get; set; } = 35;

    /// <summary>Temporarily added to <see cref="FieldOfView"/>, in degrees.</summary>
    public float Widening { get; set; }

    /// <summary>
    /// How far the camera lags behind the followed object. When the object has stopped, the camera still moves by that.
    /// </summary>
    public Vector3 RemainingOffset => Follow.Exists() && _hasFollowedPoint ? Follow.Position - _followedPoint : Vector3.Zero;

    /// <summary>Amplitude of a constant swaying in world units, as on a ship.</summary>
    public float Sway { get; set; }

    public float SwayFrequency { get; set; } = 1;

    /// <summary>
    /// Minimum duration of transitions to and from this camera, for those that should be slower than usual.
    /// </summary>
    public float MinBlendSeconds { get; set; }

    /// <summary>Number of cameras that had been enabled when this one was, itself included.</summary>
    internal long EnableOrder { get; private set; }

    /// <summary>Moves the camera to its target at once. Needed after the target has jumped.</summary>
    public void Snap() => _hasFollowedPoint = false;

    internal CameraPose Advance(float seconds)
    {
        var isFollowing = Follow.Exists();
        var target = isFollowing ? Follow!.Position : Transform.Position;
        if (!_hasFollowedPoint)
        {
            _followedPoint = target;
            _hasFollowedPoint = true;
        }

        var turn = isFollowing ? Rotations.Euler(0, Heading(_followedPoint), 0) : Quaternion.Identity;
        var rotation = turn * Transform.Rotation;

        // The lag differs between the camera's own axes.
        var distance = Vector3.Transform(target - _followedPoint, Quaternion.Inverse(rotation));
        var step = new Vector3(
            distance.X * GetStepFraction(Lag.X, seconds),
            distance.Y * GetStepFraction(Lag.Y, seconds),
            distance.Z * GetStepFraction(Lag.Z, seconds));
        _followedPoint += Vector3.Transform(step, rotation);
        if (Vector3.DistanceSquared(_followedPoint, target) < ArrivalDistance * ArrivalDistance)
            _followedPoint = target;

        var eye = isFollowing ? _followedPoint + Vector3.Transform(Offset, turn) : _followedPoint;
        var sway = Sway == 0 ? Vector3.Zero : CameraNoise.At(Clock.Time * SwayFrequency) * Sway;
        return new CameraPose(eye + Vector3.Transform(sway, rotation), rotation, FieldOfView + Widening);
    }

    protected override void OnEnabled()
    {
        Snap();
        EnableOrder = Loop.Module<CameraDirector>().Add(this);
    }

    protected override void OnDisabled() => Loop.Module<CameraDirector>().Remove(this);

    private static float GetStepFraction(float lag, float seconds) =>
        lag <= 0 ? 1 : Eases.SmoothingFactor(seconds, lag / LagFactor);
}
