using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.Buildings;

/// <summary>Calls back when a building unlocks a feature.</summary>
public sealed class FeatureUnlockEvents(SignalBus signalBus, IFeatureUnlockController features)
{
    /// <summary>
    /// Calls back once when the feature is unlocked, but not if it already is. Must not be called before <see
    /// cref="SignalLevelStart"/>, as buildings get their saved levels until then.
    /// </summary>
    public IDisposable OnUnlock(EFeatureUnlockType feature, Action<FeatureUnlockData> call)
    {
        if (!features.IsFeatureEnable(feature) || !features.ConditionSubscribe(feature)
            || features.GetFeatureUnlock(feature) is not { } rule)
            return Disposable.Empty;
        var subscription = new SingleAssignmentDisposable();
        subscription.Disposable = signalBus.Subscribe<SignalBuildingLevelUp>(signal =>
        {
            if (signal.Building.BuildingData.Id != rule.ReqBuilding || signal.Building.Level < rule.ReqBuildingLv)
                return;
            subscription.Dispose();
            if (!signal.IsRestore)
                call(rule);
        });
        return subscription;
    }
}
