using System.ComponentModel;
using System.Diagnostics;
using AppVersion;
using Engine.Net;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Online;

/// <summary>What a publisher's service does on a desktop, but for the advertisements.</summary>
public abstract class DesktopQuorvoKit(GameLoop loop, ServiceSettings settings, EventLog eventLog) : IQuorvoKit, IInitialize
{
    private const double ConfigPatience = 3;
    private const int LongestVersion = 20;

    public bool IsInitialized { get; private set; } = settings.RemoteConfig.Length == 0;

    public QuorvoKitGameConfig GameConfig { get; private set; } = new();

    public string BuildVersion { get; private set; } = AppVersionService.Text;

    public void Initialize()
    {
        if (!IsInitialized)
            Background.Watch(nameof(DesktopQuorvoKit), LoadConfig());
    }

    public virtual bool HasInterstitials => false;

    public virtual bool IsInterstitialAvailable(string place) => false;

    public virtual bool ShowInterstitial(string place, Action onCloseCallback)
    {
        loop.Timers.NextFrame(onCloseCallback);
        return false;
    }

    public abstract bool IsRewardedOffered(string place);

    public abstract bool IsRewardedFree(string place);

    public abstract bool IsRewardedAvailable(string place);

    public void ShowRewarded(string place, Action<bool> onCloseCallback)
    {
        var isFree = IsRewardedFree(place);
        if (isFree || !IsRewardedAvailable(place))
            loop.Timers.NextFrame(() => onCloseCallback(isFree));
        else
            Watch(place, onCloseCallback);
    }

    /// <summary>There is no store in which others could read it.</summary>
    public void ShowRateAppPopup() => Log.Info(nameof(ShowRateAppPopup));

    public void ShowCustomRateAppPopup(int rating) =>
        Log.Info($"{nameof(ShowCustomRateAppPopup)} {rating}");

    public bool IsGdprApplicable => eventLog.CanBeRefused;

    public void RevokeGdprConsent() => eventLog.Refuse();

    public bool HasSupportPage => settings.SupportPage.Length > 0;

    public void OpenSupportPage()
    {
        try
        {
            // Only https addresses get into the settings: nothing else can be started by this.
            using var browser = Process.Start(new ProcessStartInfo(settings.SupportPage) { UseShellExecute = true });
        }
        catch (Exception exception) when (exception is Win32Exception or InvalidOperationException)
        {
            Log.Error($"no browser opens the support's page: {exception.Message}");
        }
    }

    public void Track(TrackedEvent tracked) => eventLog.Add(tracked);

    /// <summary>Shows what is available here.</summary>
    /// <param name="closed">Gets whether the player has stayed to the end.</param>
    protected abstract void Watch(string place, Action<bool> closed);

    /// <summary>Ready in any case: much waits for it.</summary>
    private async Task LoadConfig()
    {
        var answer = await loop.Module<Http>().Get(settings.RemoteConfig, ConfigPatience);
        try
        {
            if (answer.IsOk && JObject.Parse(answer.Text) is var document
                && document["game_settings"]?.ToObject<QuorvoKitGameConfig>() is { } config)
            {
                GameConfig = config;
                if (document["version"] is JValue { Type: JTokenType.String, Value: string { Length: > 0 and <= LongestVersion } version })
                    BuildVersion = version;
            }
            else
            {
                Log.Warning($"no remote configuration: {answer.Status} {answer.Error}");
            }
        }
        catch (JsonException exception)
        {
            Log.Error($"the remote configuration is unreadable: {exception.Message}");
        }
        finally
        {
            IsInitialized = true;
        }
    }
}
