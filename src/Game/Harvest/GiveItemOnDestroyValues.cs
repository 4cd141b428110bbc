using Game.Equipment;
using Game.Tables;

namespace Game.Harvest;

public enum ENotificationType
{
    Popup = 0,
    Indicator = 1,
}

/// <summary>The rewards that the player receives when the object is destroyed.</summary>
public sealed class GiveItemOnDestroyValues
{
    public ENotificationType NotificationType { get; init; }

    /// <summary>Position of the indicators. The default is the position of the object.</summary>
    public Transform? IndicatorTransform { get; init; }

    /// <summary>Seconds until the popup opens.</summary>
    public float ShowWindowDelay { get; init; }

    public List<CurrencyAmount> Currencies { get; init; } = [];

    public List<ItemAmount> Skins { get; init; } = [];

    public List<ItemAmount> Items { get; init; } = [];
}
