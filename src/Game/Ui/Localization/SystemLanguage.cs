using System.Runtime.InteropServices;

namespace Game.Ui;

/// <summary>
/// Finds the language of the operating system. .NET can't tell, since the game runs without culture data, so that numbers in
/// files have the same format everywhere.
/// </summary>
internal static class SystemLanguage
{
    private static readonly string[] LocaleVariables = ["LC_ALL", "LC_MESSAGES", "LANG"];

    /// <summary>The bits of an id on Windows that contain the language. The others contain the region.</summary>
    private const int WindowsLanguageBits = 0x3FF;

    /// <summary>Known languages with their codes in environment variables, and their ids on Windows.</summary>
    private static readonly (string Code, int WindowsId, string Name)[] Languages =
    [
        ("en", 0x09, "English"), ("de", 0x07, "German"), ("fr", 0x0C, "French"), ("es", 0x0A, "Spanish"),
        ("it", 0x10, "Italian"), ("pt", 0x16, "Portuguese"), ("pl", 0x15, "Polish"), ("ru", 0x19, "Russian"),
        ("tr", 0x1F, "Turkish"), ("ja", 0x11, "Japanese"), ("ko", 0x12, "Korean"), ("zh", 0x04, "Chinese"),
    ];

    /// <summary>Name of the language, or an empty string if it isn't known.</summary>
    public static string Name
    {
        get
        {
            if (OperatingSystem.IsWindows())
            {
                var id = GetUserDefaultUILanguage() & WindowsLanguageBits;
                return Languages.FirstOrDefault(language => language.WindowsId == id).Name ?? "";
            }

            var locale = LocaleVariables.Select(Environment.GetEnvironmentVariable)
                .FirstOrDefault(static value => !string.IsNullOrEmpty(value)) ?? "";
            return Languages.FirstOrDefault(language => locale.StartsWith(language.Code, StringComparison.Ordinal)).Name ?? "";
        }
    }

    [DllImport("kernel32.dll")]
    private static extern ushort GetUserDefaultUILanguage();
}
