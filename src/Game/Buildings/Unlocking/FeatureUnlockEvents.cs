using Game.Online;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.Buildings;

/// <summary>
/// Calls back when a building unlocks a feature. Must not be used before <see cref="SignalLevelStart"/>, as buildings get
/// their saved levels until then.
/// </summary>
public sealed class FeatureUnlockEvents(
    SignalBus signalBus,
    IFeatureUnlockController featureUnlockController,
    Introductions introductions,
    PresentationQueue presentationQueue,
    IAdController adController)
{
    /// <summary>Calls back once when the feature is unlocked, but not if it already is.</summary>
    public IDisposable OnUnlock(EFeatureUnlockType feature, Action<FeatureUnlockData> callback)
    {
        if (!featureUnlockController.GetLockedFeatures([feature]).Any()
            || featureUnlockController.GetFeatureUnlock(feature) is not { } rule)
        {
            return Disposable.Empty;
        }

        var subscription = new SingleAssignmentDisposable();
        subscription.Disposable = signalBus.Subscribe<SignalBuildingLevelUp>(signal =>
        {
            if (signal.Building.BuildingData.Id != rule.ReqBuilding || signal.Building.Level < rule.ReqBuildingLv)
                return;

            subscription.Dispose();
            if (!signal.IsRestore)
                callback(rule);
        });
        return subscription;
    }

    /// <summary>
    /// Calls back when the feature is unlocked and nothing else is being shown, so that it can be introduced to the player.
    /// It may also have been unlocked in an earlier session. The caller has to add it to the <see cref="Introductions"/>.
    /// </summary>
    public IDisposable OnIntroduce(EFeatureUnlockType feature, Action<FeatureUnlockData> callback)
    {
        var isUnlocked = featureUnlockController.IsFeatureEnable(feature)
            && !featureUnlockController.ConditionSubscribe(feature);
        if (isUnlocked && !introductions.Contains(feature))
            Introduce(featureUnlockController.GetFeatureUnlock(feature)!);

        return OnUnlock(feature, Introduce);

        void Introduce(FeatureUnlockData rule)
        {
            adController.LockShowInterstitialAndAutoUnLock();
            presentationQueue.Add(Presentation.Feature, () => callback(rule));
        }
    }
}
