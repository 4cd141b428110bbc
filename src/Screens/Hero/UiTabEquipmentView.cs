using Game.Ui;
using Game.Upgrades;

namespace Game.UiViews;

/// <summary>
/// A page of things to wear: the slots around the hero, what that makes of him, and all that lies in the bag.
/// </summary>
public abstract class UiTabEquipmentView : UiView
{
    public List<EquippedSlotView> SlotsEquipped { get; } = [];

    public UiCollection<UiInventoryCell> CollectionInventoryCells { get; set; } = null!;

    public Button ButtonMerge { get; set; } = null!;

    public AttentionState AttentionMerge { get; set; } = null!;

    /// <summary>Pale while nothing can be merged.</summary>
    public FadeGroup MergeLook { get; } = new();

    /// <summary>While the bag is empty: what could lie there, and where such things come from.</summary>
    public SceneObject NoItemsCaptionRoot { get; set; } = null!;

    public abstract IEnumerable<(EUpgradeSequenceType Type, Text Text)> Stats { get; }
}

public sealed class UiTabWeaponView : UiTabEquipmentView
{
    public Text TextStatAttack { get; set; } = null!;

    public Text TextStatHealth { get; set; } = null!;

    public override IEnumerable<(EUpgradeSequenceType Type, Text Text)> Stats =>
        [(EUpgradeSequenceType.Damage, TextStatAttack), (EUpgradeSequenceType.Health, TextStatHealth)];
}

public sealed class UiTabToolsView : UiTabEquipmentView
{
    public Text TextStatAxe { get; set; } = null!;

    public Text TextStatPickaxe { get; set; } = null!;

    public Text TextStatScissors { get; set; } = null!;

    public Text TextStatFishingRod { get; set; } = null!;

    public override IEnumerable<(EUpgradeSequenceType Type, Text Text)> Stats =>
    [
        (EUpgradeSequenceType.ObjectsDamageItemTypeAxe, TextStatAxe),
        (EUpgradeSequenceType.ObjectsDamageItemTypePickaxe, TextStatPickaxe),
        (EUpgradeSequenceType.ObjectsDamageItemTypeScissors, TextStatScissors),
        (EUpgradeSequenceType.ObjectsDamageItemTypeFishingRod, TextStatFishingRod),
    ];
}
