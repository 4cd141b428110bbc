/*
 * Holds a global block on interstitials from level preparation until the feature unlocks. Players
 * above the beginner level are left alone.
 */
using Game.Buildings;
using Game.Online;
using Game.Ui;
using Game.World;

namespace Game.Rewards;

/// <summary>Blocks interstitials for new players until the offer that removes them is unlocked.</summary>
public sealed class BlockShowInterstitialNoadOfferBlockInters(
    SignalBus signalBus,
    IAdController adController,
    IFeatureUnlockController featureUnlockController,
    FeatureUnlockEvents featureUnlockEvents,
    IPlayerService playerService) : IInitialize
{
    private const int LastBeginnerLevel = 3;

    public void Initialize() => signalBus.Subscribe<SignalLevelPrepareComplete>(BlockInterstitials);

    private void BlockInterstitials()
    {
        // A feature that is disabled, has no unlock entry or is already active leaves no unlock to
        // wait for, so no block is taken.
        if (playerService.Player.Level.CurrentValue > LastBeginnerLevel
            || !featureUnlockController.IsFeatureEnable(EFeatureUnlockType.NoadOfferBlockInters)
            || featureUnlockController.GetFeatureUnlock(EFeatureUnlockType.NoadOfferBlockInters) is null
            || featureUnlockController.IsFeatureActive(EFeatureUnlockType.NoadOfferBlockInters))
        {
            return;
        }

        // The player's level is checked only before this: passing level 3 later doesn't lift the
        // block, only the unlock does.
        var block = adController.BlockShowInterstitialGlobal();
        featureUnlockEvents.OnUnlock(EFeatureUnlockType.NoadOfferBlockInters, _ => block.Dispose());
    }
}
