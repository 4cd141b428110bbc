using Game.Rewards;
using R3;
using static Game.Rewards.AdPlacement;

namespace Game.Online;

/// <summary>
/// Nobody advertises on a desktop, so nothing interrupts the game. What this means for the rewards of advertisements is
/// said here alone: some cost nothing, some a moment of rest, and others aren't offered.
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

    /// <summary>
    /// Nobody is paid for looking away from his holm: work takes its time, and a reward is what it is. What waits on an island
    /// the hero has to fetch himself.
    /// </summary>
    private static readonly HashSet<string> NeverForRest =
    [
        AdRewardedRewardScreen, AdRewardedRewardLevelUpScreen, AdRewardedUpgradesAddGold, AdRewardedUpgradeBuildingLevel,
        AdRewardedBuildingGetCoins, AdRewardedUpgradeTechnologiesSkip, AdRewardedTimeSkipUpgrade, AdRewardedTimeSkipRecipes,
        AdRewardedTimeSkipBuild, AdRewardedGetSkin, AdRewardedGetEnergy, AdRewardedBallistaRefresh, AdRewardedContextGetOffer,
        AdRewardedRecruitHireDefeat, AdRewardedCombatBuffDeath,
    ];

    public override bool IsRewardedOffered(string place) => !NeverForRest.Contains(place);

    public override bool IsRewardedFree(string place) => Finds.Contains(place);

    public override bool IsRewardedAvailable(string place) => IsRewardedOffered(place) && !uiRestView.Object.Active;

    protected override void Watch(string place, Action<bool> closed) =>
        uiRestView.Begin(RestSeconds).Take(1).Subscribe(closed);
}
