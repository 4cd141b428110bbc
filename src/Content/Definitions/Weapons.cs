/*
 * Yields 23 weapon records, each filled by Weapon: five tools with four records apiece, the plain
 * one before its variants, and three weapons that have none.
 */
using Engine.Storage;
using Game.Models.Weapons;

namespace Content.Definitions;

/// <summary>Weapons and tools. Better ones are variants of the plain one and fit into the same hand.</summary>
internal sealed class Weapons(Assets assets) : DefinitionList<WeaponData>(assets, "Game/Weapons")
{
    /// <summary>
    /// Suffixes for the variants, in the order of each array: Sword links SwordSteel, SwordGold and
    /// SwordCrown.
    /// </summary>
    private static readonly string[] Better = ["Steel", "Gold", "Crown"];

    protected override IEnumerable<WeaponData> Make()
    {
        yield return Weapon("Default", trigger: "attack", clip: "Punch");
        foreach (var weapon in new[]
        {
            (Name: "Sword", Clip: "Slash"), (Name: "Axe", Clip: "Chop"), (Name: "Pickaxe", Clip: "Mine"),
            (Name: "Scissors", Clip: "Shear"), (Name: "FishingRod", Clip: "Fish"),
        })
        {
            // ToArray runs the query once, so the plain weapon links the same objects that are
            // yielded below.
            var variants = Better.Select(better => Weapon(weapon.Name + better, "attack" + weapon.Name, weapon.Clip)).ToArray();
            yield return Weapon(weapon.Name, "attack" + weapon.Name, weapon.Clip, variants);
            foreach (var variant in variants)
                yield return variant;
        }

        yield return Weapon("Bow", "attackBow", "Shoot");
        yield return Weapon("BallistaBolt", "attack", "Ballista Attack");
    }

    /// <summary>
    /// Without variants, the params array is empty, not null.
    /// </summary>
    private WeaponData Weapon(string name, string trigger, string clip, params WeaponData[] variants) => new()
    {
        Name = name,
        MakeIcon = IconOf(name),
        AnimationTrigger = trigger,
        AnimationClipName = clip,
        WeaponDataVariant = variants,
    };
}
