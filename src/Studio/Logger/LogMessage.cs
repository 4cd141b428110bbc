using System.Runtime.InteropServices;
using AppVersion;
using Newtonsoft.Json;

namespace Logger;

/// <summary>One record as it is sent, with what one wants to know about the machine.</summary>
internal readonly record struct LogMessage(string Level, string ShortMessage, string StackTrace, string Session,
    string Source, string DeviceUid, string Resolution)
{
    private const int LongestMessage = 1024;
    private const int LongestStackTrace = 4096;

    private static readonly string Platform = OperatingSystem.IsWindows() ? "Windows"
        : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

    private static readonly string MemorySize = $"{GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20}";

    public void WriteTo(JsonWriter writer)
    {
        Write("level", Level);
        Write("shortMessage", Clamp(ShortMessage, LongestMessage));
        Write("stackTrace", Clamp(StackTrace, LongestStackTrace));
        Write("session", Session);
        Write("source", Source);
        Write("platform", Platform);
        Write("os", RuntimeInformation.OSDescription);
        Write("device", "Desktop");
        Write("deviceUid", DeviceUid);
        Write("resolution", Resolution);
        Write("appVersion", AppVersionService.Text);
        Write("cpu", $"{RuntimeInformation.ProcessArchitecture}, {Environment.ProcessorCount} cores");
        Write("opengl", "OpenGL 3.3");
        Write("memorySize", MemorySize);
        Write("gpuMemorySize", "");

        void Write(string name, string value)
        {
            writer.WritePropertyName(name);
            writer.WriteValue(value);
        }
    }

    private static string Clamp(string text, int longest) => text.Length <= longest ? text : text[..longest];
}
