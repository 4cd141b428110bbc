using Content.Moments;
using Content.Places;
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Game.Models.AttackSettings;
using Game.Models.GameZones;
using Game.ObjectComponents.Buildings;

namespace Content.Outposts;

/// <summary>It opens a gate that swords hardly dent. Soldiers don't know what it is for: only the hero turns it.</summary>
public sealed class Winch : SceneComponent
{
    private readonly TriggerZone _zone;
    private readonly OcBuildingTarget _gate;

    private Winch(TriggerZone zone, OcBuildingTarget gate) => (_zone, _gate) = (zone, gate);

    /// <param name="gate">What it opens.</param>
    public static SceneObject Build(Mesh model, OcBuildingTarget gate)
    {
        var zone = ZoneKinds.Of(Signs.Lock, Tone.Reward, "Winch zone");
        var winch = new SceneObject("Winch")
        {
            Components = { new Winch(zone, gate) },
            Children = { Outpost.Solid(model), zone.Object.At(0, -2.1f) },
        };
        zone.OnActivateEvent = () =>
        {
            winch.Sound("ChestOpen");
            gate.ApplyDamage(new DamageData(gate.MaxHealth, null), isBaseTarget: true);
        };
        return winch;
    }

    /// <summary>Somebody may also have broken the gate.</summary>
    protected override void OnUpdate()
    {
        if (_gate.Exists() && _gate.CurrentHealth > 0)
            return;
        _zone.Show(false);
        Enabled = false;
    }
}
