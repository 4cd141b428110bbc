using Engine.Drawing;

namespace Engine.Effects;

/// <summary>Draws ribbons that face the camera, for trails and lines.</summary>
internal struct Ribbon(FrameContent frame, SoftRim rim)
{
    private Vector3 _place;
    private Vector3 _side;
    private uint _color;
    private bool _hasBegun;

    /// <param name="direction">Direction of the ribbon at this point. Its length doesn't matter.</param>
    public void Add(Vector3 place, Vector3 direction, float width, Color color)
    {
        var side = Vector3.Cross(direction, frame.View.Position - place);
        side = side.LengthSquared() < 1e-12f ? _side : Vector3.Normalize(side) * (width / 2);
        var rgba = color.ToRgba8();
        if (_hasBegun && frame.Soft.AddQuad() is { IsEmpty: false } corners)
        {
            corners[0] = new SoftVertex(_place - _side, new Vector2(-1, 0), rim, _color);
            corners[1] = new SoftVertex(_place + _side, new Vector2(1, 0), rim, _color);
            corners[2] = new SoftVertex(place + side, new Vector2(1, 0), rim, rgba);
            corners[3] = new SoftVertex(place - side, new Vector2(-1, 0), rim, rgba);
        }

        _place = place;
        _side = side;
        _color = rgba;
        _hasBegun = true;
    }
}
