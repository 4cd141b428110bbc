using Engine.Composition;
using Game.Buildings;
using Game.World;

namespace Game.Rewards;

/// <summary>Beginners are not interrupted before they can buy themselves free.</summary>
public sealed class BlockShowInterstitialNoadOfferBlockInters(SignalBus signalBus, IAdController adController,
    IFeatureUnlockController features, IPlayerService playerService) : IInitialize
{
    private const int LastBeginnerLevel = 3;

    public void Initialize() => signalBus.Subscribe<SignalLevelPrepareComplete>(LevelStart);

    private void LevelStart()
    {
        if (playerService.Player.Level.CurrentValue > LastBeginnerLevel
            || !features.IsFeatureEnable(EFeatureUnlockType.NoadOfferBlockInters)
            || features.GetFeatureUnlock(EFeatureUnlockType.NoadOfferBlockInters) is not { } rule)
            return;
        signalBus.Subscribe<SignalBuildingLevelUp>(signal =>
        {
            if (signal.Building.BuildingData.Id == rule.ReqBuilding && signal.Building.Level == rule.ReqBuildingLv)
                CheckBlock();
        });
        CheckBlock();
    }

    private void CheckBlock() =>
        adController.BlockShowInterstitialGlobal(!features.IsFeatureActive(EFeatureUnlockType.NoadOfferBlockInters));
}
