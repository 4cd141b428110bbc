using System.Runtime.InteropServices;

namespace Engine.Ui.Painting;

/// <summary>What the fragment shader does with a quad. The numbers are those of the shader.</summary>
public enum PaintKind : byte
{
    /// <summary>A piece of a texture.</summary>
    Picture = 0,

    /// <summary>A rounded box, computed from its distance: smooth at every size without multisampling.</summary>
    Box = 1,

    /// <summary>A glyph or sign from the atlas of distances.</summary>
    Glyph = 2,

    /// <summary>The inside of a box, where there is no edge to compute.</summary>
    Plain = 3,
}

/// <summary>A corner of what the UI draws. The layout is that of the shader.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct UiVertex
{
    /// <summary>In clip space.</summary>
    public Vector4 Position;

    /// <summary>Texture coordinates; for boxes the distance from their centre.</summary>
    public Vector2 Place;

    /// <summary>
    /// Boxes: half width, half height, radius, thickness of the ring. Glyphs: the distance of their edge. Pictures: the
    /// colour of their wash.
    /// </summary>
    public Vector4 Shape;

    public uint Color;

    /// <summary>Kind, greyness, softness and, for boxes, the height of the foot, a byte each.</summary>
    public uint Traits;
}

/// <summary>Quads that one draw call can show.</summary>
public struct UiBatch
{
    /// <summary>Null as long as no quad needs a picture.</summary>
    public Drawing.Picture? Picture;

    /// <summary>Hidden by what stands before it in the world.</summary>
    public bool IsInWorld;

    /// <summary>All quads are <see cref="PaintKind.Plain"/>: there is next to nothing to compute.</summary>
    public bool IsPlain;

    /// <summary>All is shown only as far as this rim lets it through.</summary>
    public MaskRim? Rim;

    /// <summary>Drawn into a picture of its own first, which begins empty with each new number; 0 for none.</summary>
    public int Layer;

    /// <summary>A single quad that shows the last layer.</summary>
    public bool ShowsLayer;

    public int FirstQuad;
    public int QuadCount;
}
