using Game.Ui;
using Game.Upgrades;

namespace Game.UiViews;

/// <summary>Fills the cards of technologies.</summary>
public sealed class TechnologyCards(
    TechnologyPurchases lessons,
    ITechnologiesDataProvider technologies,
    IUpgradeTechnologiesSequenceController research,
    ILocalizationProvider localization,
    SourceVisits visits)
{
    public static void SetUp(TechnoUnlockOrderData entry, UiItemCastleUpgradesCastle item, Picture? icon)
    {
        item.Type = entry.Type;
        item.Label = entry.Label;
        item.Description = entry.Description;
        item.Icon.Picture = icon;
    }

    /// <param name="running">Id of the technology that is being researched, or null.</param>
    public void Show(UiItemCastleUpgradesCastle item, bool isLocked, string? running)
    {
        item.ShowLocked(isLocked);
        if (item.HasUpgradeProcess)
            return;

        // The card of a technology that is complete keeps its text until it is removed.
        if (lessons.IsOffered(item.Type))
            Describe(item);
        item.ShowTime(lessons.TimeOf(item.Type));
        ShowPrice(item, running);
    }

    private void Describe(UiItemCastleUpgradesCastle item)
    {
        ShowName(item, GetLevel(item));

        var nextLevel = lessons.NextOf(item.Type);
        var effect = lessons.EffectOf(item.Type);
        var template = localization.Get(item.Description);
        item.Tweener?.Kill();
        item.Tweener = effect?.GetTemplateTweener(item.TextDescription, nextLevel, item.Type, template);
        if (item.Tweener is null)
            item.TextDescription.Value = effect?.GetTemplateValue(nextLevel, item.Type, template) ?? template;
    }

    public void ShowPrice(UiItemCastleUpgradesCastle item, string? running)
    {
        if (item.HasUpgradeProcess)
            return;

        var price = lessons.NextOf(item.Type).Price;
        if (price is not null)
            item.CurrencyViewUpgradesPrice.Set(price.Currency?.Icon, price.Amount.ToFormatNumber());
        item.ButtonUpgrade.Interactable = lessons.CanPay(item.Type);

        var canBeBought = item.ButtonUpgrade.Object.Active && lessons.IsOffered(item.Type);
        visits.Offer(item.ButtonMissing, price is not null && canBeBought ? [price] : []);

        var isOtherRunning = running is not null && running != item.Type;
        item.ShowWaiting(isOtherRunning && item.ButtonUpgrade.Interactable);
    }

    /// <summary>Animates the value to that of the next level, and then calls <paramref name="then"/>.</summary>
    public void Count(UiItemCastleUpgradesCastle item, Action then)
    {
        item.HasUpgradeProcess = true;
        item.ButtonClaim.Interactable = false;
        item.ButtonUpgrade.Interactable = false;
        if (item.Tweener is not { HasEnded: false } countAnimation || StartsResearch(item))
        {
            Finish();
            return;
        }

        ShowName(item, GetLevel(item) + 1);
        countAnimation.Unscaled().OnComplete(Finish).Resume();

        void Finish()
        {
            item.HasUpgradeProcess = false;
            item.ButtonClaim.Interactable = true;
            then();
        }
    }

    /// <summary>Whether the technology isn't learned at once, but has to be researched first.</summary>
    private bool StartsResearch(UiItemCastleUpgradesCastle item) =>
        lessons.TimeOf(item.Type) is null && lessons.NextOf(item.Type).LearnTime > 0;

    private int GetLevel(UiItemCastleUpgradesCastle item) => research.GetOrCreateUpgradeSequenceDto(item.Type).level;

    /// <summary>Shows the name, with the number of the level on offer if there are several.</summary>
    private void ShowName(UiItemCastleUpgradesCastle item, int level)
    {
        var levelCount = technologies.GetTechnoSequencesData()[item.Type].Length;
        var name = localization.Get(item.Label);
        item.TextName.Value = levelCount > 1 ? $"{name} {Math.Min(level + 1, levelCount)}" : name;
    }
}
