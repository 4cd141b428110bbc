/*
 * Looks up a weapon's icon and model by its id in one shared dictionary, which is empty unless it
 * is set at creation.
 */
using Engine.Drawing;
using Engine.Scenes;
using Game.Models.Weapons;

namespace Game.Settings;

public interface IWeaponVisualBase
{
    Picture? GetIcon(string id);

    Template<WeaponView>? GetModel(string id);
}

/// <summary>The looks of weapons by their ids.</summary>
public sealed class WeaponVisualBase : IWeaponVisualBase
{
    public IReadOnlyDictionary<string, Visual> Views { get; init; } = new Dictionary<string, Visual>();

    /// <summary>
    /// Null means either that the id is unknown or that its visual has no icon.
    /// </summary>
    public Picture? GetIcon(string id) => Views.GetValueOrDefault(id)?.Icon;

    public Template<WeaponView>? GetModel(string id) => Views.GetValueOrDefault(id)?.Template;

    public sealed record Visual(Picture? Icon, Template<WeaponView>? Template);
}
