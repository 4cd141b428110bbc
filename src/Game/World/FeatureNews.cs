using Game.Buildings;
using Game.Tables;
using R3;

namespace Game.World;

/// <summary>Tells when a building opens a part of the game.</summary>
public sealed class FeatureNews(SignalBus signalBus, IFeatureUnlockController features)
{
    /// <summary>
    /// Calls once, in the moment in which the building is large enough, and never for what is open already. Ask from
    /// <see cref="SignalLevelStart"/> on: before, buildings rise to where the saved game left them.
    /// </summary>
    public IDisposable WhenOpened(EFeatureUnlockType feature, Action<FeatureUnlockData> call)
    {
        if (!features.IsFeatureEnable(feature) || !features.ConditionSubscribe(feature)
            || features.GetFeatureUnlock(feature) is not { } rule)
            return Disposable.Empty;
        var waiting = new SingleAssignmentDisposable();
        waiting.Disposable = signalBus.Subscribe<SignalBuildingLevelUp>(signal =>
        {
            if (signal.Building.BuildingData.Id != rule.ReqBuilding || signal.Building.Level < rule.ReqBuildingLv)
                return;
            waiting.Dispose();
            if (!signal.IsRestore)
                call(rule);
        });
        return waiting;
    }
}
