using Engine.Cameras;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>Places the camera of a <see cref="ModelPicture"/> so that the subject fills the picture.</summary>
public sealed class PortraitCamera
{
    /// <summary>In degrees. A long lens keeps small things from looking distorted.</summary>
    private const float FieldOfView = 14;

    /// <summary>
    /// Radius within which a turning subject has to fit, as a fraction of its own. The rest only sticks out for a moment,
    /// while it points to the side.
    /// </summary>
    private const float TurningRadiusFraction = 0.65f;

    private readonly ModelPicture _picture;

    /// <summary>All points that have to fit in, relative to the subject's feet.</summary>
    private readonly List<Vector3> _points = [];

    public PortraitCamera(ModelPicture picture)
    {
        _picture = picture;
        var foot = picture.Subject.Transform.Position;
        foreach (var renderer in picture.Subject.GetAllInChildren<MeshRenderer>())
        {
            foreach (var vertex in renderer.Mesh.Vertices)
                _points.Add(renderer.Transform.TransformPoint(vertex.Position) - foot);
        }

        if (_points.Count == 0)
            _points.Add(Vector3.One);

        Radius = MathF.Sqrt(_points.Max(point => point.LengthSquared()));
        if (picture.Frame is { } frame)
            FitCylinder(frame.X / 2, 0, frame.Y);
        else if (picture.IsLive)
            FitTurningSubject();
    }

    public Vector3 Foot => _picture.Subject.Transform.Position;

    /// <summary>Radius of a sphere around the feet that contains the subject.</summary>
    public float Radius { get; }

    public CameraView View(Vector2 size)
    {
        var rotation = Rotations.Euler(_picture.Pitch, _picture.Yaw + 180, 0);
        var toCamera = Quaternion.Inverse(rotation);
        var low = new Vector3(float.MaxValue);
        var high = new Vector3(float.MinValue);
        foreach (var point in _points)
        {
            var position = Vector3.Transform(point, toCamera);
            low = Vector3.Min(low, position);
            high = Vector3.Max(high, position);
        }

        var middle = (low + high) / 2;
        var tangent = MathF.Tan(FieldOfView * MathF.PI / 360) * _picture.Fill;
        var distance = 0f;
        foreach (var point in _points)
        {
            var offset = Vector3.Transform(point, toCamera) - middle;
            var halfHeight = MathF.Max(MathF.Abs(offset.Y), MathF.Abs(offset.X) * size.Y / size.X);
            distance = MathF.Max(distance, halfHeight / tangent - offset.Z);
        }

        var eye = Foot + Vector3.Transform(middle - Vector3.UnitZ * distance, rotation);
        var near = MathF.Max(distance - Radius * 2, distance * 0.05f);
        var far = distance + Radius * 2;
        return new CameraView(eye, rotation, FieldOfView, size, near, far);
    }

    /// <summary>
    /// A subject that turns is fitted by a cylinder around it. Fitted by its points, it would grow and shrink while it turns.
    /// </summary>
    private void FitTurningSubject()
    {
        var radius = _points.Max(point => new Vector2(point.X, point.Z).Length()) * TurningRadiusFraction;
        FitCylinder(radius, _points.Min(point => point.Y), _points.Max(point => point.Y));
    }

    private void FitCylinder(float radius, float low, float high)
    {
        const int Sides = 12;
        _points.Clear();
        for (var i = 0; i < Sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Sides);
            _points.Add(new Vector3(sin * radius, low, cos * radius));
            _points.Add(new Vector3(sin * radius, high, cos * radius));
        }
    }
}
