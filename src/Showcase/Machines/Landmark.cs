using Game.Buildings;

namespace Showcase.Machines;

/// <summary>The most expensive house. The camera zooms out to show its upgrade.</summary>
public sealed class Landmark : HomeBuildingExhibit
{
    protected override IEnumerable<(string Id, Vector2 Position, int Level)> Buildings => [("BuildingHouse4", new(0, 4), 1)];

    public override IEnumerable<ExhibitStep> Steps() => [new("Grow", Grow, 6)];

    private void Grow() => Owner.Services.Get<SignalBus>()
        .Fire(new SignalStartBuildingUpgrade(GetRole<OcUpgradeTrigger>("BuildingHouse4").Entity, DisableEffects: false));
}
