namespace Engine.Ui.Painting;

/// <summary>A letter or icon in the distance field atlas.</summary>
/// <param name="Min">Lower left corner of its quad. Letters: in ems, relative to the pen. Icons: from -1 to 1.</param>
/// <param name="Reach">Distance outside the edge that the atlas still contains, in the same units.</param>
public readonly record struct Glyph(Vector2 Min, Vector2 Max, Vector2 TextureMin, Vector2 TextureMax, float Reach);

/// <summary>Provides letters and icons from the distance field atlas.</summary>
public interface IGlyphSource
{
    /// <returns>False for invisible characters such as spaces.</returns>
    bool TryGetGlyph(string font, int character, out Glyph glyph);

    Glyph GetIcon(VectorIcon icon);
}
