using Game.Ui;
using Game.Upgrades;

namespace Game.UiViews;

/// <summary>Fills the cards of technologies.</summary>
public sealed class TechnologyCards(
    TechnologyPurchases technologyPurchases,
    ITechnologiesDataProvider technologiesDataProvider,
    IUpgradeTechnologiesSequenceController research,
    ILocalizationProvider localizationProvider,
    SourceVisits sourceVisits)
{
    public static void SetUp(TechnoUnlockOrderData entry, UiItemCastleUpgradesCastle item, Picture? icon)
    {
        item.Type = entry.Type;
        item.Label = entry.Label;
        item.Description = entry.Description;
        item.Icon.Picture = icon;
    }

    /// <param name="runningId">Id of the technology that is being researched, or null.</param>
    public void Show(UiItemCastleUpgradesCastle item, bool isLocked, string? runningId)
    {
        item.ShowLocked(isLocked);
        if (item.HasUpgradeProcess)
            return;

        // The card of a technology that is complete keeps its text until it is removed.
        if (technologyPurchases.IsOffered(item.Type))
            Describe(item);
        item.ShowTime(technologyPurchases.TimeOf(item.Type));
        ShowPrice(item, runningId);
    }

    public void ShowPrice(UiItemCastleUpgradesCastle item, string? runningId)
    {
        if (item.HasUpgradeProcess)
            return;

        var price = technologyPurchases.NextOf(item.Type).Price;
        if (price is not null)
            item.CurrencyViewUpgradesPrice.Set(price.Currency?.Icon, price.Amount.ToFormatNumber());
        item.ButtonUpgrade.Interactable = technologyPurchases.CanPay(item.Type);

        // IsOffered comes last, since it can update the level of the technology.
        var isForSale = price is not null && item.ButtonUpgrade.Object.Active && technologyPurchases.IsOffered(item.Type);
        sourceVisits.Offer(item.ButtonMissing, isForSale ? [price!] : []);

        var isOtherRunning = runningId is not null && runningId != item.Type;
        item.ShowWaiting(isOtherRunning && item.ButtonUpgrade.Interactable);
    }

    /// <summary>Animates the value to that of the next level, and then calls <paramref name="complete"/>.</summary>
    public void AnimateValue(UiItemCastleUpgradesCastle item, Action complete)
    {
        item.HasUpgradeProcess = true;
        item.ButtonClaim.Interactable = false;
        item.ButtonUpgrade.Interactable = false;
        if (item.Tweener is { HasEnded: false } countAnimation && !StartsResearch(item))
        {
            ShowName(item, GetLevel(item) + 1);
            countAnimation.Unscaled().OnComplete(Finish).Resume();
        }
        else
        {
            Finish();
        }

        void Finish()
        {
            item.HasUpgradeProcess = false;
            item.ButtonClaim.Interactable = true;
            complete();
        }
    }

    private void Describe(UiItemCastleUpgradesCastle item)
    {
        ShowName(item, GetLevel(item));

        var nextLevel = technologyPurchases.NextOf(item.Type);
        var effect = technologyPurchases.EffectOf(item.Type);
        var template = localizationProvider.Get(item.Description);
        item.Tweener?.Kill();
        item.Tweener = effect?.GetTemplateTweener(item.TextDescription, nextLevel, item.Type, template);
        if (item.Tweener is null)
            item.TextDescription.Value = effect?.GetTemplateValue(nextLevel, item.Type, template) ?? template;
    }

    /// <summary>Whether the technology isn't learned at once, but has to be researched first.</summary>
    private bool StartsResearch(UiItemCastleUpgradesCastle item) =>
        technologyPurchases.TimeOf(item.Type) is null && technologyPurchases.NextOf(item.Type).LearnTime > 0;

    private int GetLevel(UiItemCastleUpgradesCastle item) => research.GetOrCreateUpgradeSequenceDto(item.Type).level;

    /// <summary>Shows the name, with the number of the level on offer if there are several.</summary>
    private void ShowName(UiItemCastleUpgradesCastle item, int level)
    {
        var levelCount = technologiesDataProvider.GetTechnoSequencesData()[item.Type].Length;
        var name = localizationProvider.Get(item.Label);
        item.TextName.Value = levelCount > 1 ? $"{name} {Math.Min(level + 1, levelCount)}" : name;
    }
}
