using Engine.Drawing;

namespace Engine.Effects;

/// <summary>Draws ribbons that face the camera, for trails and lines.</summary>
internal struct Ribbon(FrameContent frame, SoftRim rim)
{
    private Vector3 _lastPosition;
    private Vector3 _lastSide;
    private uint _lastColor;
    private bool _hasBegun;

    /// <param name="direction">Direction of the ribbon at this point. Its length doesn't matter.</param>
    public void Add(Vector3 position, Vector3 direction, float width, Color color)
    {
        var side = Vector3.Cross(direction, frame.View.Position - position);
        side = side.LengthSquared() < 1e-12f ? _lastSide : Vector3.Normalize(side) * (width / 2);
        var rgba = color.ToRgba8();
        if (_hasBegun)
            AddSegment(position, side, rgba);

        _lastPosition = position;
        _lastSide = side;
        _lastColor = rgba;
        _hasBegun = true;
    }

    /// <summary>Connects the last point with a new one.</summary>
    private readonly void AddSegment(Vector3 position, Vector3 side, uint color)
    {
        var corners = frame.Soft.AddQuad();
        if (corners.IsEmpty)
            return;

        corners[0] = new SoftVertex(_lastPosition - _lastSide, new Vector2(-1, 0), rim, _lastColor);
        corners[1] = new SoftVertex(_lastPosition + _lastSide, new Vector2(1, 0), rim, _lastColor);
        corners[2] = new SoftVertex(position + side, new Vector2(1, 0), rim, color);
        corners[3] = new SoftVertex(position - side, new Vector2(-1, 0), rim, color);
    }
}
