using Game.Equipment;
using Game.Goods;

namespace Game.Harvest;

public enum ENotificationType
{
    Popup = 0,
    Indicator = 1,
}

/// <summary>What the player is given when the object goes.</summary>
public sealed class GiveItemOnDestroyValues
{
    public ENotificationType NotificationType { get; init; }

    /// <summary>Where indicators rise; without one, where the object is.</summary>
    public Transform? IndicatorTransform { get; init; }

    /// <summary>Seconds until the popup.</summary>
    public float ShowWindowDelay { get; init; }

    public List<CurrencyAmount> Currencies { get; init; } = [];

    public List<ItemAmount> Skins { get; init; } = [];

    public List<ItemAmount> Items { get; init; } = [];
}
