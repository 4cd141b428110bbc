using Game.Rewards;
using R3;
using static Game.Rewards.AdPlacement;

namespace Game.Online;

/// <summary>
/// Nobody advertises on a desktop, so nothing interrupts the game. What this means for the rewards of advertisements is
/// said here alone: finds cost nothing, a hurried workshop a moment of rest, and all else can only be had for a ticket.
/// </summary>
public sealed class LocalQuorvoKit(UiRestView uiRestView, GameLoop loop, ServiceSettings settings, EventLog eventLog)
    : DesktopQuorvoKit(loop, settings, eventLog)
{
    private const float RestSeconds = 5;

    /// <summary>
    /// What lies about or offers its help belongs to whoever finds it, and what his own people have made is his: he only
    /// takes it.
    /// </summary>
    private static readonly HashSet<string> Finds =
    [
        AdRewardedChest, AdRewardedCart, AdRewardedUiOfferGetCurrency, AdRewardedHarvestBuffStart, AdRewardedUiHarvestBoost,
        AdRewardedHireTransporter, AdRewardedGetResFromKeeps, AdRewardedRecruitHireStart, AdRewardedCombatBuffStart,
    ];

    public override bool IsRewardedOffered(string place) =>
        IsRewardedFree(place) || place is AdRewardedMegaSpeed or AdRewardedDebugTest;

    public override bool IsRewardedFree(string place) => Finds.Contains(place);

    public override bool IsRewardedAvailable(string place) => IsRewardedOffered(place) && !uiRestView.Object.Active;

    protected override void Watch(string place, Action<bool> closed) =>
        uiRestView.Begin(RestSeconds).Take(1).Subscribe(closed);
}
