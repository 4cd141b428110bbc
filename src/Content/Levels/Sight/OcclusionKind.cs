namespace Content.Levels;

/// <summary>How an object is treated that may hide the hero, and why.</summary>
internal enum OcclusionKind
{
    /// <summary>Hides nothing, or only legs.</summary>
    Harmless,

    /// <summary>The camera is showing this object. It stays as it is.</summary>
    IsShown,

    /// <summary>
    /// A tree, a rock, a pole or a bridge in front of the hero, or any object that isn't a building in front of his
    /// opponent. It stays as it is, and they show through.
    /// </summary>
    ShowsThrough,

    /// <summary>
    /// An object that isn't a building, in front of a place that the camera shows. It is hidden, unless people walk on it.
    /// </summary>
    HidesPlace,

    /// <summary>
    /// The camera is inside it, or it covers much of the screen while its base is below the lower edge. It is hidden. So are
    /// buildings there that hide the ground on which the hero stands at home.
    /// </summary>
    FillsScreen,

    /// <summary>
    /// A building that hides the hero, his opponent or what the camera shows, or another object that hides the hero, such as
    /// a tent or a palisade. If he were drawn over it, he would seem to float.
    /// </summary>
    IsCutOpen,
}
