using Game.World;
using R3;

namespace Game.Guide;

/// <summary>Tutorial step: activate a zone by standing in it.</summary>
public sealed class TsTriggerZoneActivate : TutorialStep
{
    public TriggerZone? TriggerZone { get; init; }

    protected override void ActivateStep()
    {
        if (TriggerZone is not { } zone)
        {
            Log.Warning("problem in TsTriggerZoneActivate triggerZone is null", this);
            Complete();
            return;
        }

        // A hero who stands there already has to fetch something first. The arrow of the mission leads to it.
        if (!zone.IsActive)
            PointTo(zone.Transform);
        zone.OnActivate.Subscribe(_ => Complete()).AddTo(Disposable);
    }
}
