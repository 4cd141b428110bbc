using System.Security.Cryptography;

namespace Game.Online;

/// <summary>
/// Two ids of this installation: a public one for support requests, and a secret one that opens its account on the game
/// server.
/// </summary>
public sealed class DeviceIdentity(GameLoop loop)
{
    private const string IdKey = "Device.Id";
    private const int SecretBytes = 24;

    private string? _secret;

    public string Id
    {
        get
        {
            var preferences = loop.Module<Preferences>();
            if (!preferences.Has(IdKey))
                preferences.Set(IdKey, Guid.NewGuid().ToString("N"));
            return preferences.GetString(IdKey);
        }
    }

    /// <summary>
    /// Stored next to the data folder instead of in it, so that a copy of the saved games doesn't give access to the
    /// account.
    /// </summary>
    public string Secret => _secret ??= Load(loop.Module<DataFolder>().Path.TrimEnd(Path.DirectorySeparatorChar) + ".device");

    private static string Load(string path)
    {
        try
        {
            if (File.Exists(path) && File.ReadAllText(path).Trim() is { Length: >= SecretBytes } known)
                return known;

            var secret = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(SecretBytes));
            SafeFile.Write(path, System.Text.Encoding.ASCII.GetBytes(secret));
            if (!OperatingSystem.IsWindows())
                File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserWrite);
            return secret;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Without a stored secret, every start would create another account, so there is none.
            Log.Error($"{path} can't be read or written, so cloud saves are off: {exception.Message}");
            return "";
        }
    }
}
