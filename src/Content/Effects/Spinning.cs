using System.Numerics;
using Engine.Scenes;

namespace Content.Effects;

/// <summary>Turns about its own Z axis, as the sails of a mill do.</summary>
/// <param name="speed">Degrees a second.</param>
public sealed class Spinning(float speed) : SceneComponent
{
    private Quaternion _start;
    private float _turned;

    protected override void OnStart() => _start = Transform.LocalRotation;

    protected override void OnUpdate()
    {
        _turned += speed * Clock.Delta;
        Transform.LocalRotation = _start * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, _turned * MathF.PI / 180);
    }
}
