using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>A number that rises from a target or from the place of a gain.</summary>
public sealed class UiResourceIndicatorView : UiView
{
    public Text TextCount { get; set; } = null!;

    public Image ImageIcon { get; set; } = null!;

    public SceneObject PlusGo { get; set; } = null!;

    /// <summary>
    /// Seconds for which the number is visible. Gains need more time, since on islands nothing else shows them.
    /// </summary>
    public float Seconds { get; init; } = 1.8f;

    /// <summary>
    /// Distance that the number rises, in world units. If it were larger, it wouldn't be clear what the number belongs to.
    /// </summary>
    public float OffsetY { get; init; } = 0.5f;

    public Vector3 WorldPosition { get; set; }

    /// <summary>The gain, if further ones of the same kind can be added to the number.</summary>
    public SignalShowItemIndicator? Item { get; set; }

    public long Amount { get; private set; }

    public void Set(string text, Picture? icon, bool showPlus)
    {
        TextCount.Value = text;
        ImageIcon.Picture = icon;
        ImageIcon.Object.Active = icon is not null;
        PlusGo.Active = showPlus;
    }

    public void SetAmount(long amount)
    {
        Amount = amount;
        TextCount.Value = amount.ToFormatNumber();
    }
}
