using System.Runtime.InteropServices;

namespace Engine.Ui.Painting;

/// <summary>How the fragment shader draws a quad. The values must match those in the shader.</summary>
public enum PaintKind : byte
{
    Picture = 0,

    /// <summary>A rounded box, computed from a distance function: smooth at every size without multisampling.</summary>
    Box = 1,

    /// <summary>A letter or icon from the distance field atlas.</summary>
    Glyph = 2,

    /// <summary>The inside of a box, without an edge.</summary>
    Plain = 3,
}

/// <summary>A vertex of the UI. Its memory layout must match the shader.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct UiVertex
{
    /// <summary>In clip space.</summary>
    public Vector4 Position;

    /// <summary>Texture coordinates. For boxes, the offset from their centre.</summary>
    public Vector2 TexturePosition;

    /// <summary>
    /// Boxes: half width, half height, corner radius, border thickness. Glyphs: the distance value of their edge.
    /// Pictures: the colour that replaces their own.
    /// </summary>
    public Vector4 Shape;

    public uint Color;

    /// <summary>
    /// One byte each: <see cref="PaintKind"/>, greyness, softness and, for boxes, the height of the strip at the
    /// bottom.
    /// </summary>
    public uint Traits;
}

/// <summary>Quads that are drawn by a single draw call.</summary>
public struct UiBatch
{
    /// <summary>The texture, or null if no quad needs one.</summary>
    public Drawing.Picture? Picture;

    /// <summary>Drawn with a depth test, so that objects in the scene can hide it.</summary>
    public bool IsInWorld;

    /// <summary>All quads are <see cref="PaintKind.Plain"/>, which needs a much cheaper shader.</summary>
    public bool IsPlain;

    /// <summary>The soft edge of a mask that is applied to all quads.</summary>
    public MaskEdge? MaskEdge;

    /// <summary>
    /// Number of the layer texture to draw into, which is cleared for each new number. 0 draws to the screen.
    /// </summary>
    public int Layer;

    /// <summary>The batch is a single quad that draws the last layer to the screen.</summary>
    public bool ShowsLayer;

    public int FirstQuad;
    public int QuadCount;
}
