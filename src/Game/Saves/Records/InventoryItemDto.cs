/*
 * Holds one inventory item of a saved game. The writing method emits bare properties, so the
 * caller has to open and close the object around them.
 */
using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class InventoryItemDto : IToJsonWithOutObject
{
    public string Guid { get; set; } = "";

    public string Id { get; set; } = "";

    public int Level { get; set; }

    public bool IsEquip { get; set; }

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        Guid.ToJson(nameof(Guid), writer);
        Id.ToJson(nameof(Id), writer);
        Level.ToJson(nameof(Level), writer);
        IsEquip.ToJson(nameof(IsEquip), writer);
    }
}
