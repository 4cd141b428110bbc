using Game.Equipment;
using Game.Tables;
using Game.Ui;

namespace Game.UiViews;

/// <summary>An item in a frame that shows its rarity.</summary>
public class UiInventoryCellSlot : UiView
{
    public Image Icon { get; set; } = null!;

    public Text Amount { get; set; } = null!;

    public Image Frame { get; set; } = null!;

    /// <summary>Id in the item table, shared by all items of this kind.</summary>
    public string Id { get; set; } = "";

    /// <summary>Unique id of this item.</summary>
    public string Guid { get; set; } = "";

    public string Rarity { get; private set; } = "";

    public void SetRarity(string rarity, GameData gameData)
    {
        var data = gameData.GetRarityData(rarity);
        Frame.Object.Active = data is not null;
        if (data is null)
        {
            Log.Error($"[UiInventoryCell] error not found view for rarity = {rarity}", this);
            return;
        }

        Frame.Picture = data.Skin;
        Rarity = rarity;
    }
}
