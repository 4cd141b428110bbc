using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>One thing of the hero's, and what can be done with it.</summary>
public sealed class UiCharacterItemInfoView : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCloseBack { get; set; } = null!;

    /// <summary>The hero tries the thing.</summary>
    public Image ImageHero { get; set; } = null!;

    public Text Caption { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    /// <summary>The frame of its rank.</summary>
    public Image ImageRarity { get; set; } = null!;

    public Text TextRarity { get; set; } = null!;

    /// <summary>With the highest one.</summary>
    public Text TextLevelCaption { get; set; } = null!;

    /// <summary>What it does for him, in plain words.</summary>
    public Text TextWorth { get; set; } = null!;

    public Text TextDescription { get; set; } = null!;

    public UiStatMainValueView UiStatMainValueView { get; set; } = null!;

    public UiCollection<UiSpecialBonusItemView> CollectionSpecialBonusItem { get; set; } = null!;

    public UiCollection<UiCurrencyView> CollectionCurrencyViewUpgrade { get; set; } = null!;

    public Color ColorEnough { get; init; }

    public Color ColorNotEnough { get; init; }

    public Button ButtonEquip { get; set; } = null!;

    public Button ButtonUnEquip { get; set; } = null!;

    /// <summary>All about making it better.</summary>
    public SceneObject RootUpgrade { get; set; } = null!;

    /// <summary>Several levels at once.</summary>
    public SceneObject RootUpgradeMax { get; set; } = null!;

    public Button ButtonUpgrade { get; set; } = null!;

    /// <summary>As many levels as the player can pay for.</summary>
    public Button ButtonUpgradeMaxLvl { get; set; } = null!;

    /// <summary>On that button: the level that he would reach.</summary>
    public Text TextUpgradeMaxLvl { get; set; } = null!;

    public UiCollection<UiCurrencyView> CollectionCurrencyViewUpgradeMax { get; set; } = null!;

    public Button ButtonDisassemble { get; set; } = null!;
}

/// <summary>What the thing is worn for.</summary>
public sealed class UiStatMainValueView : UiView
{
    public SceneObject IconStatDamage { get; set; } = null!;

    public SceneObject IconStatHealth { get; set; } = null!;

    public SceneObject IconStatSpeed { get; set; } = null!;

    public SceneObject IconStatDefault { get; set; } = null!;

    public Text TextValue { get; set; } = null!;

    /// <summary>After the next level, while there is one.</summary>
    public Text TextNext { get; set; } = null!;

    public SceneObject RootNext { get; set; } = null!;

    public void PlayFxUpgrade() => TextValue.Transform.PunchScale(0.2f, 0.3f).Unscaled();
}

/// <summary>A bonus that comes with a rank.</summary>
public sealed class UiSpecialBonusItemView : UiView
{
    public Text Caption { get; set; } = null!;

    /// <summary>In the colour of the rank.</summary>
    public Image ImageStatusFrame { get; set; } = null!;

    public SceneObject StatusUnlockedRoot { get; set; } = null!;

    /// <summary>Only a higher rank brings it.</summary>
    public SceneObject StatusLockedRoot { get; set; } = null!;

    public Color ColorDefault { get; init; }

    public Color ColorNotAvailable { get; init; }

    public void SetLocked(bool value)
    {
        (StatusLockedRoot.Active, StatusUnlockedRoot.Active) = (value, !value);
        Caption.Color = value ? ColorNotAvailable : ColorDefault;
    }
}
