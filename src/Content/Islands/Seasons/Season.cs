using System.Runtime.CompilerServices;
using Content.Levels;
using Content.Models;

namespace Content.Islands;

/// <summary>Returns the colour that a surface has in a season.</summary>
/// <param name="up">Vertical part of the surface normal, from -1 for down to 1 for up.</param>
public delegate Color ColorChange(Color color, float up);

/// <summary>
/// Appearance of an island on the second visit: other weather, and changed colours of ground, plants and buildings. The
/// models are the same. Their colours are calculated once.
/// </summary>
public sealed record Season(Weather Weather, ColorChange Dye)
{
    /// <summary>Recoloured models. They are released with the originals.</summary>
    private readonly ConditionalWeakTable<Mesh, Mesh> _recolouredMeshes = [];

    // Colours of the ground. Where they are null, the normal colour is dyed.
    public string? Grass { get; init; }

    public string? DarkGrass { get; init; }

    public string? Path { get; init; }

    public string? Sand { get; init; }

    public string? Rock { get; init; }

    public string? SeaBed { get; init; }

    /// <summary>Fraction of small plants and stones that remain.</summary>
    public float Growth { get; init; } = 1;

    /// <summary>Additional lights on the ground.</summary>
    public IReadOnlyList<GroundLight> Lights { get; init; } = [];

    /// <summary>Adds effects in the air, such as snow.</summary>
    public Action<IslandBuilder> AddAirEffects { get; init; } = static _ => { };

    public Mesh Dress(Mesh mesh) => _recolouredMeshes.GetValue(mesh, plain => plain.Painted(Paint));

    /// <summary>Colours of meadows and beaches on the map.</summary>
    public (Color Grass, Color Sand) Land => (GroundColor(Grass, Palette.Grass), GroundColor(Sand, Palette.Sand));

    internal LandscapeStyle Dress(LandscapeStyle style) => style with
    {
        Grass = GroundColor(Grass, style.Grass),
        DarkGrass = GroundColor(DarkGrass, style.DarkGrass),
        Path = GroundColor(Path, style.Path),
        Sand = GroundColor(Sand, style.Sand),
        Rock = GroundColor(Rock, style.Rock, 0.3f),
        SeaBed = SeaBed is null ? style.SeaBed : Color.Hex(SeaBed),
        Lights = [.. style.Lights, .. Lights],
        Covers =
        [
            .. style.Covers.Select(cover => cover with
            {
                Pieces = [.. cover.Pieces.Select(piece => piece.Copy().Repaint(Paint))],
                PerCell = cover.PerCell * Growth,
            }),
        ],
    };

    private Color GroundColor(string? replacement, Color normalColor, float up = 1) =>
        replacement is null ? Dye(normalColor, up) : Color.Hex(replacement);

    private Color Paint(Color color, Vector3 normal) => Dye(color, normal.Y) with { A = color.A };
}
