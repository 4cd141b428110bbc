using Content.Moments;
using Content.Places;
using Content.Theme;
using Game.Battle;
using Game.Units;

namespace Content.Outposts;

/// <summary>A winch that opens a gate. It stands behind the gate, so the hero has to reach it on another path.</summary>
public static class GateWinch
{
    public static SceneObject Build(Mesh model, OcBuildingTarget gate)
    {
        var zone = ZoneKinds.Of(UiIcons.Wheel, Tone.Reward, "Winch zone");
        var winch = new SceneObject("Winch")
        {
            Components = { new Winch { TriggerZone = zone, Gate = gate } },
            Children = { Outpost.Solid(model), zone.Object.At(0, -2.1f) },
        };
        zone.OnActivateEvent += () => winch.PlaySound("ChestOpen");
        return winch;
    }
}
