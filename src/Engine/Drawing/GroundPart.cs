namespace Engine.Drawing;

/// <summary>What a mesh is to the ground.</summary>
public enum GroundPart
{
    None,

    /// <summary>The surface on which shadows fall: never twice above the same place.</summary>
    Land,

    /// <summary>Small things that grow or lie on the land and throw no shadow.</summary>
    Cover,
}
