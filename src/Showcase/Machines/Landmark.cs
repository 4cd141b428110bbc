using Game.Buildings;

namespace Showcase.Machines;

/// <summary>The dearest house. The camera goes far out to see it grow.</summary>
public sealed class Landmark : MachineExhibit
{
    protected override IEnumerable<(string Id, Vector2 Place, int Level)> Places => [("BuildingHouse4", new(0, 4), 1)];

    public override IEnumerable<ExhibitStep> Steps() => [new("Grow", Grow, 6)];

    private void Grow() => Owner.Services.Get<SignalBus>()
        .Fire(new SignalStartBuildingUpgrade(Role<OcUpgradeTrigger>("BuildingHouse4").Entity, DisableEffects: false));
}
