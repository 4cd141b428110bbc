using System.ComponentModel;
using System.Diagnostics;
using AppVersion;
using Engine.Net;
using Game.Tables;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Online;

/// <summary>Base class of the publisher's services on desktops. Derived classes add the advertisements.</summary>
public abstract class DesktopQuorvoKit(GameLoop loop, ServiceSettings serviceSettings, EventLog eventLog)
    : IQuorvoKit, IInitialize
{
    private const double ConfigTimeoutSeconds = 3;
    private const int MaxVersionLength = 20;

    public bool IsInitialized { get; private set; } = serviceSettings.RemoteConfig.Length == 0;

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

    /// <summary>Logs the request. There is no store page on desktops where players could rate the game.</summary>
    public void ShowRateAppPopup() => Log.Info(nameof(ShowRateAppPopup));

    public void ShowCustomRateAppPopup(int rating) =>
        Log.Info($"{nameof(ShowCustomRateAppPopup)} {rating}");

    public bool IsGdprApplicable => eventLog.CanBeRefused;

    public void RevokeGdprConsent() => eventLog.Refuse();

    public bool HasSupportPage => serviceSettings.SupportPage.Length > 0;

    public void OpenSupportPage()
    {
        try
        {
            // The settings only contain web addresses, so this can't start another program.
            using var browser = Process.Start(new ProcessStartInfo(serviceSettings.SupportPage) { UseShellExecute = true });
        }
        catch (Exception exception) when (exception is Win32Exception or InvalidOperationException)
        {
            Log.Error($"the support page can't be opened in a browser: {exception.Message}");
        }
    }

    public void Track(TrackedEvent trackedEvent) => eventLog.Add(trackedEvent);

    /// <summary>Shows the rewarded advertisement, or what replaces it.</summary>
    /// <param name="onClosed">Called at the end, with whether the player has watched all of it.</param>
    protected abstract void Watch(string place, Action<bool> onClosed);

    /// <summary>
    /// Loads the remote configuration. <see cref="IsInitialized"/> is set even if that fails, since other services wait for
    /// it.
    /// </summary>
    private async Task LoadConfig()
    {
        var answer = await loop.Module<Http>().Get(serviceSettings.RemoteConfig, ConfigTimeoutSeconds);
        try
        {
            var document = answer.IsOk ? JObject.Parse(answer.Text) : null;
            if (document?["game_settings"]?.ToObject<QuorvoKitGameConfig>() is { } config)
            {
                GameConfig = config;
                var version = (document["version"] as JValue)?.Value as string;
                if (version is { Length: > 0 and <= MaxVersionLength })
                    BuildVersion = version;
            }
            else
            {
                Log.Warning($"the remote configuration can't be loaded or is empty: {answer.Status} {answer.Error}");
            }
        }
        catch (JsonException exception)
        {
            Log.Error($"the remote configuration isn't valid JSON: {exception.Message}");
        }
        finally
        {
            IsInitialized = true;
        }
    }
}
