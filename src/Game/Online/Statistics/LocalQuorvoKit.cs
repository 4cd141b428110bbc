using System.ComponentModel;
using System.Diagnostics;
using AppVersion;
using Engine.Composition;
using Engine.Logging;
using Engine.Loop;
using Engine.Net;
using Game.Rewards;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using R3;

namespace Game.Online;

/// <summary>
/// Nobody advertises on a desktop, so nothing interrupts the game. What an advertisement would earn is earned by a
/// moment of rest: much of the economy hangs on it.
/// </summary>
public sealed class LocalQuorvoKit(UiRestView uiRestView, GameLoop loop, ServiceSettings settings, EventLog eventLog)
    : IQuorvoKit, IInitialize
{
    private const float RestSeconds = 5;
    private const double ConfigPatience = 3;
    private const int LongestVersion = 20;

    public bool IsInitialized { get; private set; } = settings.RemoteConfig.Length == 0;

    public QuorvoKitGameConfig GameConfig { get; private set; } = new();

    public string BuildVersion { get; private set; } = AppVersionService.Text;

    public void Initialize()
    {
        if (!IsInitialized)
            Background.Watch(nameof(LocalQuorvoKit), LoadConfig());
    }

    public bool IsInterstitialAvailable(string place) => false;

    public bool ShowInterstitial(string place, Action onCloseCallback)
    {
        loop.Timers.NextFrame(onCloseCallback);
        return false;
    }

    public bool IsRewardedAvailable(string place) => AdPlacement.IsForRest(place) && !uiRestView.Object.Active;

    public void ShowRewarded(string place, Action<bool> onCloseCallback)
    {
        if (!IsRewardedAvailable(place))
        {
            loop.Timers.NextFrame(() => onCloseCallback(false));
            return;
        }

        if (AdPlacement.IsFind(place))
            loop.Timers.NextFrame(() => onCloseCallback(true));
        else
            uiRestView.Begin(RestSeconds).Take(1).Subscribe(onCloseCallback);
    }

    /// <summary>There is no store in which others could read it.</summary>
    public void ShowRateAppPopup() => Log.Info($"[{nameof(LocalQuorvoKit)}] {nameof(ShowRateAppPopup)}");

    public void ShowCustomRateAppPopup(int rating) =>
        Log.Info($"[{nameof(LocalQuorvoKit)}] {nameof(ShowCustomRateAppPopup)} {rating}");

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
            Log.Error($"[{nameof(LocalQuorvoKit)}] no browser opens the support's page: {exception.Message}");
        }
    }

    public void Track(TrackedEvent tracked) => eventLog.Add(tracked);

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
                Log.Warning($"[{nameof(LocalQuorvoKit)}] no remote configuration: {answer.Status} {answer.Error}");
            }
        }
        catch (JsonException exception)
        {
            Log.Error($"[{nameof(LocalQuorvoKit)}] the remote configuration is unreadable: {exception.Message}");
        }
        finally
        {
            IsInitialized = true;
        }
    }
}
