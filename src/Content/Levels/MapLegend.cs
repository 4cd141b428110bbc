/*
 * Ties letters of the level maps to the kind of ground they stand for.
 */
namespace Content.Levels;

/// <summary>The letters that are used in the maps of all levels.</summary>
public static class MapLegend
{
    public const char Oak = 'O';
    public const char Pine = 'P';
    public const char Blossom = 'B';
    public const char Rock = 'R';

    /// <summary>
    /// Oak and pine yield the same ground as ';', blossom and rock the same as ','. Indexing with
    /// an unlisted letter throws.
    /// </summary>
    public static readonly IReadOnlyDictionary<char, Ground> GroundByLetter = new Dictionary<char, Ground>
    {
        ['~'] = Ground.Sea,
        ['.'] = Ground.Sand,
        [','] = Ground.Grass,
        [';'] = Ground.DarkGrass,
        ['='] = Ground.Path,
        ['^'] = Ground.Cliff,
        [Oak] = Ground.DarkGrass,
        [Pine] = Ground.DarkGrass,
        [Blossom] = Ground.Grass,
        [Rock] = Ground.Grass,
    };
}
