using Game.Ui;

namespace Game.Buildings;

/// <summary>Overview of all buildings, with the next level of the castle.</summary>
public sealed class UiTownHallUpgradeView : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCloseBack { get; set; } = null!;

    public Button ButtonUpgrade { get; set; } = null!;

    public Text TextNextLevel { get; set; } = null!;

    public Text TextPrice { get; set; } = null!;

    public Image IconCurrency { get; set; } = null!;

    /// <summary>Shown instead of the button at the maximum level.</summary>
    public SceneObject MaxLevel { get; set; } = null!;

    /// <summary>Shown for a while after each new level.</summary>
    public SceneObject MaxLevelFx { get; set; } = null!;

    public UiCollection<UiTownHallUpgradeItem> CollectionItems { get; set; } = null!;
}

/// <summary>An entry for a building, or a placeholder for a future one.</summary>
public sealed class UiTownHallUpgradeItem : UiView
{
    public Image Icon { get; set; } = null!;

    public Image Frame { get; set; } = null!;

    public Image Back { get; set; } = null!;

    /// <summary>Everything that is hidden for a placeholder.</summary>
    public SceneObject Building { get; set; } = null!;

    public Color FrameLock { get; init; }

    public Color FrameAvailable { get; init; }

    public Color FrameReady { get; init; }

    public Color BackLock { get; init; }

    public Color BackAvailable { get; init; }

    public Color BackReady { get; init; }

    /// <summary>Shows a building that is built.</summary>
    public void SetAvailable(Picture? icon) => Set(icon, FrameAvailable, BackAvailable);

    /// <summary>Shows a building that can be built.</summary>
    public void SetReady(Picture? icon) => Set(icon, FrameReady, BackReady);

    public void SetLock(Picture? icon) => Set(icon, FrameLock, BackLock, desaturation: 0.8f);

    public override void ResetItemState() => Building.Active = true;

    private void Set(Picture? icon, Color frame, Color back, float desaturation = 0)
    {
        Icon.Picture = icon;
        Icon.Desaturation = desaturation;
        Frame.Color = frame;
        Back.Color = back;
    }
}
