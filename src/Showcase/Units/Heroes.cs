/*
 * Shows the hero's skins in a row, with steps for his tools before the general ones of UnitRow.
 * Use first puts the tool into each hand and then fires the trigger of its clip. A tool stays in
 * the hand until another replaces it, so the fishing steps after the cast rely on the rod from
 * that step.
 */
using Content.Models;
using Content.Units;
using static Game.Units.UnitAnimations;

namespace Showcase.Units;

/// <summary>The hero in all skins, with his tools.</summary>
public sealed class Heroes() : UnitRow(Figures.Warden, Figures.Fisher, Figures.Knight, Figures.Ranger, Figures.Jester,
    Figures.Gardener, Figures.Sailor)
{
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Axe", () => Use(Gear.Axe[0], Chop), 0.8f),
        new("Pickaxe", () => Use(Gear.Pickaxe[0], Mine)),
        new("Scissors", () => Use(Gear.Scissors[0], Shear)),
        new("Fishing rod", () => Use(Gear.Rod[0], FishCast), 0.8f),
        new("Wait for a fish", () => Trigger(FishWait), 2),
        new("Pull it out", () => Trigger(FishPull), 0.8f),
        new("Sword", () => Use(Gear.Sword[0], Strike), 0.7f),
        new("Axe on the shoulder", () =>
        {
            Hold(Gear.Axe[0]);
            Shoulder(1);
            Set(FigureAnimator.Speed, 1);
        }),
        new("Put it down", () =>
        {
            // The layer's weight and the speed both last beyond a step. Without this reset, the
            // base steps would begin with the axe still on the shoulder.
            Shoulder(0);
            Set(FigureAnimator.Speed, 0);
        }, 0.3f),
        .. base.Steps(),
    ];

    private void Shoulder(float weight) =>
        Bodies.ForEach(body => body.Get<StateAnimator>()!.Layer(FigureAnimator.Shoulder)!.Weight = weight);

    private void Use(Engine.Drawing.Mesh tool, string trigger)
    {
        Hold(tool);
        Trigger(trigger);
    }
}
