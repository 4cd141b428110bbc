using System.Security.Cryptography;
using System.Text;

namespace Game.Online;

/// <summary>
/// Two ids of this installation: a public one for support requests, and a secret one that opens its account on the game
/// server.
/// </summary>
public sealed class DeviceIdentity(GameLoop loop)
{
    private const string IdKey = "Device.Id";
    private const int SecretBytes = 24;

    /// <summary>Minimum number of characters in the file. With fewer, it is damaged and gets a new secret.</summary>
    private const int MinStoredLength = 24;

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
    /// The secret id, or an empty string if it can't be stored. Its file is next to the data folder instead of in it, so that
    /// a copy of the saved games doesn't give access to the account.
    /// </summary>
    public string Secret => _secret ??= LoadSecret(SecretPath);

    private string SecretPath => loop.Module<DataFolder>().Path.TrimEnd(Path.DirectorySeparatorChar) + ".device";

    private static string LoadSecret(string path)
    {
        try
        {
            var storedSecret = File.Exists(path) ? File.ReadAllText(path).Trim() : "";
            if (storedSecret.Length >= MinStoredLength)
                return storedSecret;

            var secret = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(SecretBytes));
            SafeFile.Write(path, Encoding.ASCII.GetBytes(secret));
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
