/*
 * Holds the controls of the two equipment pages. The base class has what they share, so one tab
 * class can drive both, and each subclass adds its own stat texts and exposes them through Stats.
 */
using Game.Saves;
using Game.Ui;

namespace Game.UiViews;

/// <summary>Base class of the pages with equipment: the hero's slots, his stats and the items that aren't equipped.</summary>
public abstract class UiTabEquipmentView : UiView
{
    public List<EquippedSlotView> SlotsEquipped { get; } = [];

    public UiCollection<UiInventoryCell> CollectionInventoryCells { get; set; } = null!;

    public Button ButtonMerge { get; set; } = null!;

    public AttentionState AttentionMerge { get; set; } = null!;

    /// <summary>Shown if there are no other items. Tells where they come from.</summary>
    public SceneObject NoItemsCaptionRoot { get; set; } = null!;

    /// <summary>
    /// Pairs each statistic with the text that shows it, so that a caller can fill them in a loop
    /// without knowing which page it has.
    /// </summary>
    public abstract IEnumerable<(EUpgradeSequenceType Type, Text Text)> Stats { get; }
}

public sealed class UiTabWeaponView : UiTabEquipmentView
{
    public Text TextStatAttack { get; set; } = null!;

    public Text TextStatHealth { get; set; } = null!;

    /// <summary>
    /// Built at each access, so it contains the text that is assigned at that time.
    /// </summary>
    public override IEnumerable<(EUpgradeSequenceType Type, Text Text)> Stats =>
        [(EUpgradeSequenceType.Damage, TextStatAttack), (EUpgradeSequenceType.Health, TextStatHealth)];
}

public sealed class UiTabToolsView : UiTabEquipmentView
{
    public Text TextStatAxe { get; set; } = null!;

    public Text TextStatPickaxe { get; set; } = null!;

    public Text TextStatScissors { get; set; } = null!;

    public Text TextStatFishingRod { get; set; } = null!;

    /// <summary>
    /// A new tool statistic needs both a text property and an entry here.
    /// </summary>
    public override IEnumerable<(EUpgradeSequenceType Type, Text Text)> Stats =>
    [
        (EUpgradeSequenceType.ObjectsDamageItemTypeAxe, TextStatAxe),
        (EUpgradeSequenceType.ObjectsDamageItemTypePickaxe, TextStatPickaxe),
        (EUpgradeSequenceType.ObjectsDamageItemTypeScissors, TextStatScissors),
        (EUpgradeSequenceType.ObjectsDamageItemTypeFishingRod, TextStatFishingRod),
    ];
}
