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
        ShowName(item, LevelOf(item));
        var next = lessons.NextOf(item.Type);
        var effect = lessons.EffectOf(item.Type);
        var template = localization.Get(item.Description);
        item.Tweener?.Kill();
        item.Tweener = effect?.GetTemplateTweener(item.TextDescription, next, item.Type, template);
        if (item.Tweener is null)
            item.TextDescription.Value = effect?.GetTemplateValue(next, item.Type, template) ?? template;
    }

    public void ShowPrice(UiItemCastleUpgradesCastle item, string? running)
    {
        if (item.HasUpgradeProcess)
            return;

        var price = lessons.NextOf(item.Type).Price;
        if (price is not null)
            item.CurrencyViewUpgradesPrice.Set(price.Currency?.Icon, price.Amount.ToFormatNumber());
        item.ButtonUpgrade.Interactable = lessons.CanPay(item.Type);
        visits.Offer(item.ButtonMissing,
            price is not null && item.ButtonUpgrade.Object.Active && lessons.IsOffered(item.Type) ? [price] : []);
        item.ShowWaiting(running is not null && running != item.Type && item.ButtonUpgrade.Interactable);
    }

    /// <summary>Animates the value to that of the next level, and then calls <paramref name="then"/>.</summary>
    public void Count(UiItemCastleUpgradesCastle item, Action then)
    {
        item.HasUpgradeProcess = true;
        item.ButtonUpgrade.Interactable = item.ButtonClaim.Interactable = false;
        if (item.Tweener is not { HasEnded: false } count
            || (lessons.TimeOf(item.Type) is null && lessons.NextOf(item.Type).LearnTime > 0))
        {
            Finish();
            return;
        }

        ShowName(item, LevelOf(item) + 1);
        count.Unscaled().OnComplete(Finish).Resume();

        void Finish()
        {
            item.HasUpgradeProcess = false;
            item.ButtonClaim.Interactable = true;
            then();
        }
    }

    private int LevelOf(UiItemCastleUpgradesCastle item) => research.GetOrCreateUpgradeSequenceDto(item.Type).level;

    /// <summary>Shows the name, with the number of the level on offer if there are several.</summary>
    private void ShowName(UiItemCastleUpgradesCastle item, int level)
    {
        var levels = technologies.GetTechnoSequencesData()[item.Type].Length;
        var name = localization.Get(item.Label);
        item.TextName.Value = levels > 1 ? $"{name} {Math.Min(level + 1, levels)}" : name;
    }
}
