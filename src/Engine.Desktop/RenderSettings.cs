namespace Engine.Desktop;

/// <summary>Settings for rendering with a graphics card or, without one, on the processor.</summary>
internal sealed record RenderSettings
{
    public static readonly RenderSettings OfCards = new() { ShadowPixels = 3072, CloseShadowPixels = 2048 };

    /// <summary>For software rendering, where every pixel costs time, and so does waiting for the renderer.</summary>
    public static readonly RenderSettings OfProcessors = new()
    {
        ShadowPixels = 1536,
        CloseShadowPixels = 1024,
        CullsTriangles = true,
        DrawsAhead = true,
        EnlargesViewport = true,
        CachesStaticParts = true,
        SmoothsPictures = true,
        LimitsTextureSize = true,
    };

    /// <summary>Width and height of the shadow map.</summary>
    public int ShadowPixels { get; private init; }

    /// <summary>Width and height of the shadow map for close-ups.</summary>
    public int CloseShadowPixels { get; private init; }

    /// <summary>Leaves out objects and triangles that the camera can't see before the renderer gets them.</summary>
    public bool CullsTriangles { get; private init; }

    /// <summary>Shows the world one frame later than the UI, so that other cores can draw it in the meantime.</summary>
    public bool DrawsAhead { get; private init; }

    /// <summary>
    /// Makes the viewport three times as wide and as high as the frame. Software renderers take much longer for meshes that
    /// cross the border of the viewport, while they just skip pixels outside the frame.
    /// </summary>
    public bool EnlargesViewport { get; private init; }

    /// <summary>Caches an image of everything that doesn't change.</summary>
    public bool CachesStaticParts { get; private init; }

    /// <summary>Smooths edges in a post-processing pass instead of by multisampling.</summary>
    public bool SmoothsPictures { get; private init; }

    /// <summary>Renders no texture larger than it is shown.</summary>
    public bool LimitsTextureSize { get; private init; }
}
