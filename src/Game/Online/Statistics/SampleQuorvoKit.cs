using Game.Ui;
using R3;

namespace Game.Online;

/// <summary>The publisher's services with sample advertisements, to test everything that depends on real ones.</summary>
/// <remarks>The game requests an advertisement at every opportunity. This class decides how often one is available.</remarks>
public sealed class SampleQuorvoKit(
    UiSampleAdView uiSampleAdView,
    ILocalizationProvider localizationProvider,
    AdsData adsData,
    GameLoop loop,
    ServiceSettings serviceSettings,
    EventLog eventLog) : DesktopQuorvoKit(loop, serviceSettings, eventLog)
{
    private const float DurationSeconds = 5;

    private readonly Clock _clock = loop.Clock;
    private double _nextInterstitialTime;

    public override bool HasInterstitials => true;

    public override bool IsInterstitialAvailable(string place) =>
        !uiSampleAdView.Object.Active && _clock.Time >= _nextInterstitialTime;

    public override bool ShowInterstitial(string place, Action onCloseCallback)
    {
        if (!IsInterstitialAvailable(place))
            return base.ShowInterstitial(place, onCloseCallback);

        Watch(place, _ => onCloseCallback());
        return true;
    }

    public override bool IsRewardedOffered(string place) => true;

    public override bool IsRewardedFree(string place) => false;

    public override bool IsRewardedAvailable(string place) => !uiSampleAdView.Object.Active;

    /// <summary>Pauses the game while the advertisement is shown.</summary>
    protected override void Watch(string place, Action<bool> onClosed)
    {
        var pause = _clock.Hold();
        uiSampleAdView.TextCaption.Value = localizationProvider.Get("ui_ad_sample");
        uiSampleAdView.TextPlace.Value = place;
        uiSampleAdView.Begin(DurationSeconds).Take(1).Subscribe(isWatched =>
        {
            pause.Dispose();
            _nextInterstitialTime = _clock.Time + adsData.AdEventDelayTime;
            onClosed(isWatched);
        });
    }
}
