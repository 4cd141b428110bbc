namespace Engine.Desktop;

/// <summary>How pictures are made.</summary>
internal sealed record DrawingHabits
{
    /// <summary>A graphics card has pixels in plenty.</summary>
    public static readonly DrawingHabits OfCards = new() { ShadowPixels = 3072, CloseShadowPixels = 2048 };

    /// <summary>Without one each pixel is dear, and whoever waits for one loses time.</summary>
    public static readonly DrawingHabits OfProcessors = new()
    {
        ShadowPixels = 1536,
        CloseShadowPixels = 1024,
        ChoosesFaces = true,
        DrawsAhead = true,
        HasRoomAround = true,
        KeepsPictures = true,
        SmoothsPictures = true,
        SparesPixels = true,
    };

    /// <summary>Along a side of the map of shadows.</summary>
    public int ShadowPixels { get; private init; }

    /// <summary>The same for cameras that are close.</summary>
    public int CloseShadowPixels { get; private init; }

    /// <summary>Faces that are turned away are left out beforehand.</summary>
    public bool ChoosesFaces { get; private init; }

    /// <summary>The world is shown a frame later than the UI, and the cores draw it in the meantime.</summary>
    public bool DrawsAhead { get; private init; }

    /// <summary>
    /// Round the picture is twice as much room as it takes itself. A mesh that the viewport's rim cuts takes much longer, while
    /// what lies beyond the picture is just left out.
    /// </summary>
    public bool HasRoomAround { get; private init; }

    /// <summary>What rests is copied from the last picture.</summary>
    public bool KeepsPictures { get; private init; }

    /// <summary>Edges are smoothed when all is drawn, instead of by multisampling.</summary>
    public bool SmoothsPictures { get; private init; }

    /// <summary>No texture is larger than it is shown.</summary>
    public bool SparesPixels { get; private init; }
}
