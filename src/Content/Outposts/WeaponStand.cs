using System.Numerics;
using Content.Models;
using Content.Places;
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Storage;
using Game.Equipment;
using Game.Rewards;

namespace Content.Outposts;

/// <summary>A sword in a stone. Who draws it strikes harder and stands longer, as long as he is on the island.</summary>
public static class WeaponStand
{
    public static SceneObject Build(Assets assets)
    {
        var zone = ZoneKinds.Of(Signs.Sword, Tone.Reward, "Weapon zone");
        var look = Outpost.Solid(Props.WeaponStand);
        look.Children.Add(new SceneObject("Sword")
        {
            Transform =
            {
                LocalPosition = new Vector3(0, 1.75f, 0),
                LocalEulerAngles = new Vector3(180, 0, 0),
                LocalScale = new Vector3(1.3f),
            },
            Components = { new MeshRenderer(Gear.Sword[Gear.Sword.Last]) },
        });
        return Outpost.Build("WeaponStand", [look], [new OcRwWeapon
        {
            ActivateTriggerZone = zone,
            WeaponData = assets.Get<WeaponData>("Game/Weapons/SwordCrown"),
        }], [zone.Object.At(0, -2.2f)]);
    }
}
