using System.Runtime.CompilerServices;
using Content.Levels;
using Content.Models;

namespace Content.Islands;

/// <summary>What a season makes of a colour.</summary>
/// <param name="up">How far its face looks up, from -1 to 1.</param>
public delegate Color Dye(Color color, float up);

/// <summary>
/// What an island is like when the hero sails there again: the light and the sea of another day, and something that lies
/// over its ground, its plants and its roofs. Models and land are the same; only their colours are made anew, once.
/// </summary>
public sealed record Season(Weather Weather, Dye Dye)
{
    /// <summary>Painted models, as long as the plain ones are kept.</summary>
    private readonly ConditionalWeakTable<Mesh, Mesh> _dressed = [];

    /// <summary>Colours of the ground. Those that aren't named are dyed like all else.</summary>
    public string? Grass { get; init; }

    public string? DarkGrass { get; init; }

    public string? Path { get; init; }

    public string? Sand { get; init; }

    public string? Rock { get; init; }

    public string? SeaBed { get; init; }

    /// <summary>The share of small plants and stones that is still seen.</summary>
    public float Growth { get; init; } = 1;

    /// <summary>Light that falls onto the ground, beside that of the fires.</summary>
    public IReadOnlyList<GroundLight> Lights { get; init; } = [];

    /// <summary>What drifts and falls.</summary>
    public Action<IslandBuilder> Air { get; init; } = static _ => { };

    public Mesh Dress(Mesh mesh) => _dressed.GetValue(mesh, plain => plain.Painted(Paint));

    /// <summary>What it makes of any meadow and any beach: the island as it is seen from afar.</summary>
    public (Color Grass, Color Sand) Land => (Lay(Grass, Palette.Grass), Lay(Sand, Palette.Sand));

    internal LandscapeStyle Dress(LandscapeStyle style) => style with
    {
        Grass = Lay(Grass, style.Grass),
        DarkGrass = Lay(DarkGrass, style.DarkGrass),
        Path = Lay(Path, style.Path),
        Sand = Lay(Sand, style.Sand),
        Rock = Lay(Rock, style.Rock, 0.3f),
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

    private Color Lay(string? named, Color usual, float up = 1) => named is null ? Dye(usual, up) : Color.Hex(named);

    private Color Paint(Color color, Vector3 normal) => Dye(color, normal.Y) with { A = color.A };
}
