using System.Reflection;

namespace AppVersion;

public interface IAppVersionService
{
    Version Version { get; }
}

public sealed class AppVersionService : IAppVersionService
{
    /// <summary>The version of the game, which is set in Directory.Build.props.</summary>
    public static string Text { get; } = typeof(AppVersionService).Assembly
        .GetCustomAttribute<AssemblyInformationalVersionAttribute>()!.InformationalVersion;

    public Version Version => Version.Parse(Text);
}
