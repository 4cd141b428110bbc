using Engine.Scenes;
using Engine.Tweens;

namespace Engine.Cameras;

/// <summary>
/// One way to look at the scene. Of all running ones the picture shows that with the highest priority, of equals the
/// one switched on last, and blends to it.
/// </summary>
public sealed class VirtualCamera : SceneComponent
{
    /// <summary>A lag of one second closes 99 % of the way in one second.</summary>
    private const float Closeness = 4.60517f;

    /// <summary>From here on nobody sees the rest of the way: the camera stops, and whoever draws may rest.</summary>
    private const float Arrived = 0.002f;

    private Vector3 _place;
    private bool _hasPlace;

    public int Priority { get; set; }

    /// <summary>What the camera keeps in view. Without it the camera stands where its object is.</summary>
    public Transform? Follow { get; set; }

    /// <summary>From the followed point to the camera, while it heads north.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>
    /// Degrees, from north to the east, by which the camera goes round the followed point, wherever that is.
    /// </summary>
    public Func<Vector3, float> Heading { get; set; } = static _ => 0;

    /// <summary>Seconds by which the camera trails behind, along its own right, up and forward axes.</summary>
    public Vector3 Lag { get; set; }

    /// <summary>Degrees from the lower to the upper edge of the picture.</summary>
    public float FieldOfView { get; set; } = 35;

    /// <summary>Degrees by which it sees more for now.</summary>
    public float Widening { get; set; }

    /// <summary>Whom it follows has come so much farther. When he stands, the picture still moves by that.</summary>
    public Vector3 Behind => Follow.Exists() && _hasPlace ? Follow.Position - _place : Vector3.Zero;

    /// <summary>Units by which the camera sways all the time, as on a ship or beside an engine.</summary>
    public float Sway { get; set; }

    public float SwayFrequency { get; set; } = 1;

    /// <summary>Seconds that it takes to come to this camera and to leave it, if it is to be slower than usual.</summary>
    public float Glide { get; set; }

    internal long SwitchedOn { get; private set; }

    /// <summary>The camera takes its place at once, without trailing, after its target has jumped.</summary>
    public void Snap() => _hasPlace = false;

    internal CameraPose Advance(float seconds)
    {
        var isFollowing = Follow.Exists();
        var target = isFollowing ? Follow!.Position : Transform.Position;
        if (!_hasPlace)
            (_place, _hasPlace) = (target, true);
        var turn = isFollowing ? Rotations.Euler(0, Heading(_place), 0) : Quaternion.Identity;
        var rotation = turn * Transform.Rotation;
        var behind = Vector3.Transform(target - _place, Quaternion.Inverse(rotation));
        var step = new Vector3(
            behind.X * Share(Lag.X, seconds), behind.Y * Share(Lag.Y, seconds), behind.Z * Share(Lag.Z, seconds));
        _place += Vector3.Transform(step, rotation);
        if (Vector3.DistanceSquared(_place, target) < Arrived * Arrived)
            _place = target;
        var eye = isFollowing ? _place + Vector3.Transform(Offset, turn) : _place;
        var sway = Sway == 0 ? Vector3.Zero : CameraNoise.At(Clock.Time * SwayFrequency) * Sway;
        return new CameraPose(eye + Vector3.Transform(sway, rotation), rotation, FieldOfView + Widening);
    }

    protected override void OnEnabled()
    {
        Snap();
        SwitchedOn = Loop.Module<CameraDirector>().Add(this);
    }

    protected override void OnDisabled() => Loop.Module<CameraDirector>().Remove(this);

    private static float Share(float lag, float seconds) =>
        lag <= 0 ? 1 : Eases.Follow(seconds, lag / Closeness);
}
