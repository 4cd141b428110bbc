using Game.Tables;

namespace Game.Units;

public interface IWeaponVisualBase
{
    Picture? GetIcon(string id);

    Template<WeaponView>? GetModel(string id);
}

/// <summary>Finds the icons and the models of weapons by id.</summary>
public sealed class WeaponVisualBase(GameData gameData) : IWeaponVisualBase
{
    public Picture? GetIcon(string id) => gameData.GetWeaponData(id)?.Icon;

    public Template<WeaponView>? GetModel(string id) => gameData.GetWeaponData(id)?.WeaponView;
}
