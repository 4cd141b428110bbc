namespace Logger.Utils;

public static class StringExtensions
{
    public static string Clamp(this string s, int maxLength) => s.Length <= maxLength ? s : s[..maxLength];
}
