namespace Game.Buildings;

internal static class LevelRows
{
    /// <summary>The row of a building's level: the first is level 1, and the last one serves all above it.</summary>
    public static T? OfLevel<T>(this IReadOnlyList<T> rows, int level) =>
        level <= 0 || rows.Count == 0 ? default : rows[Math.Min(level, rows.Count) - 1];
}
