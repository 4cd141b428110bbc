/*
 * Cuts texts to a maximum number of chars, without an ellipsis.
 */
namespace Logger.Utils;

public static class StringExtensions
{
    public static string Clamp(this string text, int maxLength) =>
        text.Length <= maxLength ? text : text[..maxLength];
}
