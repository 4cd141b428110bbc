namespace Utils;

public static class EnumExtensions
{
    /// <summary>Returns the name of a value without reflection. Only for enums whose values count up from 0.</summary>
    public static string ToName<T>(this T value) where T : struct, Enum =>
        EnumCache<T>.Names[Convert.ToInt32(value, null)];

    private static class EnumCache<T> where T : struct, Enum
    {
        public static readonly string[] Names = Enum.GetNames<T>();
    }
}

public static class FlagUtils
{
    /// <summary>Whether both have at least one flag in common.</summary>
    public static bool Has<T>(this T flags, T value) where T : struct, Enum =>
        (Convert.ToInt64(flags, null) & Convert.ToInt64(value, null)) != 0;

    public static int GetCountZeroBitsOnTheRight(int value) => BitOperations.TrailingZeroCount(value);
}
