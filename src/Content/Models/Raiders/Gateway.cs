using Engine.Drawing;

namespace Content.Models.Raiders;

/// <summary>A way through a wall.</summary>
/// <param name="Towers">At both sides, with all that stands on the ground.</param>
/// <param name="Lintel">What hangs over the way, in its place between the towers.</param>
public sealed record Gateway(Mesh Towers, Mesh Lintel);
