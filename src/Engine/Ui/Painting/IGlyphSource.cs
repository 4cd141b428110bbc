namespace Engine.Ui.Painting;

/// <summary>A shape in the atlas of distances.</summary>
/// <param name="Min">Lower left corner of its quad; for glyphs in ems from the pen, for signs from -1 to 1.</param>
/// <param name="Reach">How far outside its edge the atlas still knows the distance, in the same units.</param>
public readonly record struct Glyph(Vector2 Min, Vector2 Max, Vector2 PlaceMin, Vector2 PlaceMax, float Reach);

/// <summary>Where the shapes of letters and signs are kept for drawing.</summary>
public interface IGlyphSource
{
    /// <returns>False for characters that show nothing, such as blanks.</returns>
    bool TryGetGlyph(string font, int character, out Glyph glyph);

    Glyph GetSign(Sign sign);
}
