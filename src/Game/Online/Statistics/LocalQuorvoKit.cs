using R3;
using static Game.Online.AdPlacement;

namespace Game.Online;

/// <summary>
/// The publisher's services without advertisements. This class alone decides what replaces an advertisement that would be
/// rewarded: some rewards are free, speeding up a workshop takes a short rest, and all others require a ticket.
/// </summary>
public sealed class LocalQuorvoKit(UiBreakView uiBreakView, GameLoop loop, ServiceSettings serviceSettings, EventLog eventLog)
    : DesktopQuorvoKit(loop, serviceSettings, eventLog)
{
    private const float RestSeconds = 5;

    /// <summary>
    /// Places whose rewards are free: objects and helpers that are found on the map, and goods that the player's own workers
    /// have produced.
    /// </summary>
    private static readonly HashSet<string> FreePlaces =
    [
        AdRewardedChest, AdRewardedCart, AdRewardedUiOfferGetCurrency, AdRewardedHarvestBuffStart, AdRewardedUiHarvestBoost,
        AdRewardedHireTransporter, AdRewardedGetResFromKeeps, AdRewardedRecruitHireStart, AdRewardedCombatBuffStart,
    ];

    public override bool IsRewardedOffered(string place) =>
        IsRewardedFree(place) || place is AdRewardedMegaSpeed or AdRewardedDebugTest;

    public override bool IsRewardedFree(string place) => FreePlaces.Contains(place);

    public override bool IsRewardedAvailable(string place) => IsRewardedOffered(place) && !uiBreakView.Object.Active;

    protected override void Watch(string place, Action<bool> onClosed) =>
        uiBreakView.Begin(RestSeconds).Take(1).Subscribe(onClosed);
}
