using Content.Models;
using Content.Units;

namespace Showcase.Units;

/// <summary>The hero in all skins, with his tools.</summary>
public sealed class Heroes() : UnitRow(Figures.Warden, Figures.Fisher, Figures.Knight, Figures.Ranger, Figures.Jester)
{
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Axe", () => Use(Tools.Axe, "chop"), 0.8f),
        new("Pickaxe", () => Use(Tools.Pickaxe, "mine")),
        new("Scissors", () => Use(Tools.Scissors, "shear")),
        new("Fishing rod", () => Use(Tools.Rod, "fishCast"), 0.8f),
        new("Wait for a fish", () => Trigger("fishWait"), 2),
        new("Pull it out", () => Trigger("fishPull"), 0.8f),
        new("Sword", () => Use(Tools.Sword, "strike"), 0.7f),
        .. base.Steps(),
    ];

    private void Use(Engine.Drawing.Mesh tool, string trigger)
    {
        Hold(tool);
        Trigger(trigger);
    }
}
