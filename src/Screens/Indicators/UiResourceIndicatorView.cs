using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>A number that rises from where something happened.</summary>
public sealed class UiResourceIndicatorView : UiView
{
    public Text TextCount { get; set; } = null!;

    public Image ImageIcon { get; set; } = null!;

    public SceneObject PlusGo { get; set; } = null!;

    /// <summary>For which it is seen. On an island nothing else says what he got.</summary>
    public float Seconds { get; init; } = 1.8f;

    /// <summary>How far it rises in the world. Any higher, and nobody would know whose it is.</summary>
    public float OffsetY { get; init; } = 0.5f;

    public Vector3 WorldPosition { get; set; }

    /// <summary>What it stands for, if more of the same may be added.</summary>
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
