namespace Engine.Drawing;

public enum GroundPart
{
    None,

    /// <summary>
    /// The surface that receives shadows. It must never lie over itself, as the shadows are stored in a texture seen from above.
    /// </summary>
    Land,

    /// <summary>Small things that grow or lie on the land and cast no shadow.</summary>
    Cover,
}
