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

        // The hero may have come before the step began. He would have to leave the zone and come back.
        if (zone.IsActive)
        {
            Complete();
            return;
        }

        PointTo(zone.Transform);
        zone.OnActivate.Subscribe(_ => Complete()).AddTo(Disposable);
    }
}
