namespace Engine.Scenes;

/// <summary>
/// Position, rotation and scale of an object. X points right, Y up and Z forward. Angles are in degrees, clockwise as
/// seen from the tip of their axis: 90 about Y turns forward into right. Matrices are for row vectors.
/// </summary>
public class Transform
{
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _world = Matrix4x4.Identity;
    private Quaternion _worldRotation = Quaternion.Identity;
    private bool _isStale = true;

    public SceneObject Object { get; internal set; } = null!;

    public Transform? Parent => Object.Parent?.Transform;

    /// <summary>Increases when <see cref="WorldMatrix"/> may have changed since it was last read.</summary>
    public int ChangeCount { get; private set; }

    public Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            if (_localPosition == value)
                return;

            _localPosition = value;
            MarkChanged();
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            if (_localRotation == value)
                return;

            _localRotation = value;
            MarkChanged();
        }
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale == value)
                return;

            _localScale = value;
            MarkChanged();
        }
    }

    /// <summary>Degrees about X, Y and Z. Z is applied first, then X, then Y.</summary>
    public Vector3 LocalEulerAngles
    {
        get => Rotations.ToEuler(_localRotation);
        set => LocalRotation = Rotations.Euler(value);
    }

    public Vector3 Position
    {
        get => WorldMatrix.Translation;
        set => LocalPosition = Parent is { } parent ? parent.InverseTransformPoint(value) : value;
    }

    public Quaternion Rotation
    {
        get
        {
            Refresh();
            return _worldRotation;
        }
        set => LocalRotation = Parent is { } parent
            ? Quaternion.Normalize(Quaternion.Inverse(parent.Rotation) * value)
            : value;
    }

    public Vector3 EulerAngles
    {
        get => Rotations.ToEuler(Rotation);
        set => Rotation = Rotations.Euler(value);
    }

    /// <summary>Scale in the world. It is exact unless a parent is both rotated and scaled unevenly.</summary>
    public Vector3 WorldScale => Parent is { } parent ? parent.WorldScale * _localScale : _localScale;

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Rotations.Look(value, Vector3.UnitY);
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public ref readonly Matrix4x4 WorldMatrix
    {
        get
        {
            Refresh();
            return ref _world;
        }
    }

    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, WorldMatrix);

    public Vector3 InverseTransformPoint(Vector3 world) =>
        Matrix4x4.Invert(WorldMatrix, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    /// <summary>Converts a direction to world space without changing its length.</summary>
    public Vector3 TransformDirection(Vector3 local) => Vector3.Transform(local, Rotation);

    public Vector3 InverseTransformDirection(Vector3 world) =>
        Vector3.Transform(world, Quaternion.Inverse(Rotation));

    /// <summary>Rotates about the object's own axes, in degrees.</summary>
    public void Rotate(Vector3 eulerAngles) => LocalRotation = _localRotation * Rotations.Euler(eulerAngles);

    public void LookAt(Vector3 point) => Forward = point - Position;

    internal void MarkChanged()
    {
        ChangeCount++;
        OnChanged();

        // Updating a child updates its parents as well. So if this one is stale, all below it are.
        if (_isStale)
            return;

        _isStale = true;
        if (Object is null)
            return;

        foreach (var child in Object.Children)
            child.Transform.MarkChanged();
    }

    protected virtual void OnChanged()
    {
    }

    /// <summary>Called when a child was added, removed, reordered, activated or deactivated.</summary>
    protected internal virtual void OnChildrenChanged()
    {
    }

    private void Refresh()
    {
        if (!_isStale)
            return;

        _world = Matrix4x4.CreateScale(_localScale) * Matrix4x4.CreateFromQuaternion(_localRotation);
        _world.Translation = _localPosition;
        _worldRotation = _localRotation;
        if (Parent is { } parent)
        {
            _world *= parent.WorldMatrix;
            _worldRotation = parent.Rotation * _localRotation;
        }

        _isStale = false;
    }
}
