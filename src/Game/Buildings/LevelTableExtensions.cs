namespace Game.Buildings;

internal static class LevelTableExtensions
{
    /// <summary>
    /// Returns the table row for the level of a building. The first row is level 1, and the last one is also used for all
    /// higher levels.
    /// </summary>
    public static T? OfLevel<T>(this IReadOnlyList<T> rows, int level) =>
        level <= 0 || rows.Count == 0 ? default : rows[Math.Min(level, rows.Count) - 1];
}
