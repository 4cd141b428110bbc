using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The details of an item, with the buttons to equip, upgrade or reset it.</summary>
public sealed class UiCharacterItemInfoView : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCloseBack { get; set; } = null!;

    /// <summary>Shows the hero with the item.</summary>
    public Image ImageHero { get; set; } = null!;

    public Text Caption { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    /// <summary>Frame that shows the rarity.</summary>
    public Image ImageRarity { get; set; } = null!;

    public Text TextRarity { get; set; } = null!;

    /// <summary>The current and the highest level.</summary>
    public Text TextLevelCaption { get; set; } = null!;

    /// <summary>Describes what the item does for the hero.</summary>
    public Text TextWorth { get; set; } = null!;

    public Text TextDescription { get; set; } = null!;

    public UiStatMainValueView UiStatMainValueView { get; set; } = null!;

    public UiCollection<UiSpecialBonusItemView> CollectionSpecialBonusItem { get; set; } = null!;

    public UiCollection<UiCurrencyView> CollectionCurrencyViewUpgrade { get; set; } = null!;

    public Color ColorEnough { get; init; }

    public Color ColorNotEnough { get; init; }

    public Button ButtonEquip { get; set; } = null!;

    public Button ButtonUnEquip { get; set; } = null!;

    /// <summary>Parent of everything about upgrades.</summary>
    public SceneObject RootUpgrade { get; set; } = null!;

    /// <summary>Parent of the controls for several upgrades at once.</summary>
    public SceneObject RootUpgradeMax { get; set; } = null!;

    public Button ButtonUpgrade { get; set; } = null!;

    public UiMissingButton ButtonMissing { get; set; } = null!;

    /// <summary>Upgrades the item as often as the player can pay for.</summary>
    public Button ButtonUpgradeMaxLvl { get; set; } = null!;

    /// <summary>Text of <see cref="ButtonUpgradeMaxLvl"/>, with the level that would be reached.</summary>
    public Text TextUpgradeMaxLvl { get; set; } = null!;

    public UiCollection<UiCurrencyView> CollectionCurrencyViewUpgradeMax { get; set; } = null!;

    public Button ButtonDisassemble { get; set; } = null!;
}

/// <summary>The main stat of the item.</summary>
public sealed class UiStatMainValueView : UiView
{
    public SceneObject IconStatDamage { get; set; } = null!;

    public SceneObject IconStatHealth { get; set; } = null!;

    public SceneObject IconStatSpeed { get; set; } = null!;

    public SceneObject IconStatDefault { get; set; } = null!;

    public Text TextValue { get; set; } = null!;

    /// <summary>Value at the next level. Hidden at the highest level.</summary>
    public Text TextNext { get; set; } = null!;

    public SceneObject RootNext { get; set; } = null!;

    public void PlayFxUpgrade() => TextValue.Transform.DoPunchScaleAnimation();
}

/// <summary>A bonus that comes with a certain rarity.</summary>
public sealed class UiSpecialBonusItemView : UiView
{
    public Text Caption { get; set; } = null!;

    /// <summary>Frame in the colour of the rarity that gives the bonus.</summary>
    public Image ImageStatusFrame { get; set; } = null!;

    public SceneObject StatusUnlockedRoot { get; set; } = null!;

    /// <summary>Shown if the item's rarity is too low for the bonus.</summary>
    public SceneObject StatusLockedRoot { get; set; } = null!;

    public Color ColorDefault { get; init; }

    public Color ColorNotAvailable { get; init; }

    public void SetLocked(bool isLocked)
    {
        StatusLockedRoot.Active = isLocked;
        StatusUnlockedRoot.Active = !isLocked;
        Caption.Color = isLocked ? ColorNotAvailable : ColorDefault;
    }
}
