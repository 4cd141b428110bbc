/*
 * Turns one log record into JSON properties for the server. RemoteLogger fills the record and
 * calls WriteTo inside an object that it has opened, then appends its custom properties and closes
 * the object. Details of the system are read here, while the session, source, device id and
 * resolution are passed in.
 */
using System.Runtime.InteropServices;
using AppVersion;
using Logger.Utils;
using Newtonsoft.Json;

namespace Logger;

/// <summary>A log record in the form in which it is sent, with information about the computer.</summary>
internal readonly record struct LogMessage(
    string Level,
    string ShortMessage,
    string StackTrace,
    string Session,
    string Source,
    string DeviceUid,
    string Resolution)
{
    private const int MaxMessageLength = 1024;
    private const int MaxStackTraceLength = 4096;

    private static readonly string Platform = GetPlatform();

    /// <summary>
    /// Shifting by 20 bits turns bytes into mebibytes: 17179869184 becomes 16384.
    /// </summary>
    private static readonly string MemorySize = $"{GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20}";

    public void WriteTo(JsonWriter writer)
    {
        Write("level", Level);
        // Cut only on writing, so the record itself keeps the full text.
        Write("shortMessage", ShortMessage.Clamp(MaxMessageLength));
        Write("stackTrace", StackTrace.Clamp(MaxStackTraceLength));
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

    private static string GetPlatform()
    {
        if (OperatingSystem.IsWindows())
            return "Windows";

        // Any system other than Windows and macOS is reported as Linux.
        return OperatingSystem.IsMacOS() ? "macOS" : "Linux";
    }
}
