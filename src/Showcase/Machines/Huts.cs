using System.Numerics;
using Game.ObjectComponents.Buildings;

namespace Showcase.Machines;

/// <summary>A woodcutter and a shepherd at work, and a quarrier whose pile is full.</summary>
public sealed class Huts : MachineExhibit
{
    protected override IEnumerable<(string Id, Vector2 Place, int Level)> Places =>
        [("BuildingLumberHut", new(-7, -6), 2), ("BuildingQuarryHut", new(3, -6), 2), ("BuildingShepherd", new(13, -6), 2)];

    public override IEnumerable<ExhibitStep> Steps() => [Rise()];

    protected override void Begin() => Owner.PileUp(Role<OcCollectionZone>("BuildingQuarryHut"), "Stone", 400);
}
