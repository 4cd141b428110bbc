using Content.Tests.Play;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.UiViews;
using Game.Units;
using Game.Upgrades;

namespace Playthrough;

/// <summary>Trains the hero's skills and researches technologies.</summary>
internal sealed class UpgradeBuyer(HomePlayer player, Settler settler, WindowOpener doors)
{
    private const int MaxActions = 25;

    /// <summary>Does one errand for the skill level that the mission asks for.</summary>
    public void Train(string skill)
    {
        var training = player.GetService<HeroUpgrades>();
        var line = training.Lines.First(line => $"{line.Type}" == skill);
        if (training.TimeOf(line.Type) is { Left: > 0 } || training.IsLocked(line) || training.IsLockedByPlayerLevel(line.Type))
            settler.Work();
        else if (training.TimeOf(line.Type) is null && training.NextOf(line.Type) is { } next && Lacks(next.Price) is { } missing)
            settler.Fetch(missing);
        else
            Visit(static bar => bar.ButtonTools, (UiUpgradesSkillsView _) => Buttons(line.Type));
    }

    /// <inheritdoc cref="Train"/>
    /// <returns>False if the price includes goods that only enemy islands have.</returns>
    public bool Research(string technology)
    {
        var lessons = player.GetService<TechnologyPurchases>();
        if (lessons.TimeOf(technology) is { Left: > 0 })
        {
            settler.Work();
        }
        else if (lessons.TimeOf(technology) is null && lessons.InProgress is null && lessons.NextOf(technology).Price is { } price
            && Lacks([price]) is { } missing)
        {
            if (missing.Id != "RegularCoins")
                return false;

            settler.Fetch(missing);
        }
        else if (lessons.InProgress is not null && lessons.TimeOf(technology) is null)
        {
            settler.Work();
        }
        else
        {
            Visit(static bar => bar.ButtonCastle, (UiUpgradesCastleView window) => Buttons(window, item => item.Type == technology));
        }

        return true;
    }

    /// <summary>Buys skill levels and technologies that are cheap enough.</summary>
    /// <param name="savings">Coins that aren't spent.</param>
    /// <param name="wanted">
    /// The technology that the mission asks for, or null. Only one is researched at a time, so no other may be started
    /// before it.
    /// </param>
    public void Improve(double savings, string? wanted)
    {
        var training = player.GetService<HeroUpgrades>();
        if (training.Lines.Any(line => IsWorthIt(line)))
        {
            Visit(static bar => bar.ButtonTools, (UiUpgradesSkillsView _) =>
                training.Lines.Where(IsWorthIt).SelectMany(line => Buttons(line.Type)));
        }

        var lessons = player.GetService<TechnologyPurchases>();
        Visit(static bar => bar.ButtonCastle, (UiUpgradesCastleView window) => Buttons(window,
            item => lessons.TimeOf(item.Type) is { Left: 0 } || ((wanted ?? item.Type) == item.Type
                && lessons.CanBuy(item.Type) && IsAffordable([lessons.NextOf(item.Type).Price!]))));

        bool IsAffordable(IEnumerable<CurrencyAmount> price) =>
            price.All(part => part.Amount <= player[part.Id] - (part.Id == "RegularCoins" ? savings : 0));

        bool IsWorthIt(UpgradeSequence line) => training.TimeOf(line.Type) is { Left: 0 }
            || (training.CanBuy(line) && IsAffordable(training.NextOf(line.Type)!.Price));
    }

    private CurrencyAmount? Lacks(IEnumerable<CurrencyAmount> price) =>
        price.FirstOrDefault(part => player[part.Id] < part.Amount);

    private IEnumerable<Selectable> Buttons(EUpgradeSequenceType type) => player.Screen<UiUpgradesSkillsView>()!.UiCharUpgradeView
        .CollectionCharUpgradeItem.GetItems().Where(item => item.Line.Type == type).SelectMany(Buttons);

    private static IEnumerable<Selectable> Buttons(UiUpgradesCastleView window, Func<UiItemCastleUpgradesCastle, bool> isMeant) =>
        window.UiTabBuildingsView.CollectionUiItemCastleUpgradesHeader.GetItems()
            .SelectMany(static level => level.CollectionUiItemCastleUpgradesCastle.GetItems()).Where(isMeant).SelectMany(Buttons);

    private static IEnumerable<Selectable> Buttons(UiUpgradeCard card) =>
        card.Choice.IsOn ? [card.ButtonClaim, card.ButtonUpgrade] : [card.Choice];

    /// <summary>Opens a window and presses its upgrade buttons one after the other.</summary>
    private void Visit<T>(Func<UiBottomButtonsView, UiActivityButtonView> door, Func<T, IEnumerable<Selectable>> lessons)
        where T : UiView
    {
        if (!doors.Open<T>(door))
            return;

        for (var i = 0; i < MaxActions && player.Screen<T>() is { } window
             && lessons(window).FirstOrDefault(static lesson => lesson is { Interactable: true, Object.IsActiveInHierarchy: true }) is { } lesson; i++)
        {
            player.ScrollTo(lesson);

            // A message may cover the button.
            if (!player.CanPress(lesson))
                break;

            player.Press<T>(_ => lesson, atMost: 5);

            // Until the next price is shown.
            player.Play(2.5);
        }

        player.CloseAllMessages();
    }
}
