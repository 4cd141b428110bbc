using Content.Tests.Play;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.UiViews;
using Game.Units;
using Game.Upgrades;

namespace Playthrough;

/// <summary>Trains the hero's skills and researches technologies.</summary>
internal sealed class UpgradeBuyer(HomePlayer player, Settler settler, WindowOpener windowOpener)
{
    private const int MaxActions = 25;

    /// <summary>Does one errand for the skill level that the mission asks for.</summary>
    public void Train(string skill)
    {
        var training = player.GetService<HeroUpgrades>();
        var line = training.Lines.First(line => $"{line.Type}" == skill);
        var time = training.TimeOf(line.Type);
        if (time is { RemainingSeconds: > 0 } || training.IsLocked(line) || training.IsLockedByPlayerLevel(line.Type))
            settler.Work();
        else if (time is null && training.NextOf(line.Type) is { } next && FindMissing(next.Price) is { } missing)
            settler.Fetch(missing);
        else
            Visit(static bar => bar.ButtonTools, (UiUpgradesSkillsView _) => GetSkillButtons(line.Type));
    }

    /// <inheritdoc cref="Train"/>
    /// <returns>False if the price includes goods that only enemy islands have.</returns>
    public bool Research(string technology)
    {
        var technologies = player.GetService<TechnologyPurchases>();
        var time = technologies.TimeOf(technology);
        var isOtherInProgress = time is null && technologies.RunningId is not null;
        if (time is { RemainingSeconds: > 0 } || isOtherInProgress)
        {
            settler.Work();
            return true;
        }

        if (time is null && technologies.NextOf(technology).Price is { } price && FindMissing([price]) is { } missing)
        {
            if (missing.Id != GameData.REGULAR_COINS)
                return false;

            settler.Fetch(missing);
            return true;
        }

        Visit(static bar => bar.ButtonCastle,
            (UiUpgradesCastleView window) => GetTechnologyButtons(window, type => type == technology));
        return true;
    }

    /// <summary>Buys skill levels and technologies that are cheap enough.</summary>
    /// <param name="savings">Coins that aren't spent.</param>
    /// <param name="missionTechnology">
    /// The technology that the mission asks for, or null. Only one is researched at a time, so no other may be started
    /// before it.
    /// </param>
    public void Improve(double savings, string? missionTechnology)
    {
        var training = player.GetService<HeroUpgrades>();
        if (training.Lines.Any(IsSkillWanted))
        {
            Visit(static bar => bar.ButtonTools, (UiUpgradesSkillsView _) =>
                training.Lines.Where(IsSkillWanted).SelectMany(line => GetSkillButtons(line.Type)));
        }

        var technologies = player.GetService<TechnologyPurchases>();
        Visit(static bar => bar.ButtonCastle,
            (UiUpgradesCastleView window) => GetTechnologyButtons(window, IsTechnologyWanted));

        bool IsSkillWanted(UpgradeSequence line)
        {
            var isFinished = training.TimeOf(line.Type) is { RemainingSeconds: 0 };
            return isFinished || (training.CanBuy(line) && IsAffordable(training.NextOf(line.Type)!.Price));
        }

        bool IsTechnologyWanted(string type)
        {
            if (technologies.TimeOf(type) is { RemainingSeconds: 0 })
                return true;

            return (missionTechnology is null || missionTechnology == type)
                && technologies.CanBuy(type)
                && IsAffordable([technologies.NextOf(type).Price!]);
        }

        bool IsAffordable(IEnumerable<CurrencyAmount> price) =>
            price.All(part => part.Amount <= player[part.Id] - (part.Id == GameData.REGULAR_COINS ? savings : 0));
    }

    /// <summary>Returns the first part of a price of which the player has too little, or null.</summary>
    private CurrencyAmount? FindMissing(IEnumerable<CurrencyAmount> price) =>
        price.FirstOrDefault(part => player[part.Id] < part.Amount);

    private IEnumerable<Selectable> GetSkillButtons(EUpgradeSequenceType type) =>
        player.Screen<UiUpgradesSkillsView>()!.UiCharUpgradeView.CollectionCharUpgradeItem.GetItems()
            .Where(item => item.Line.Type == type).SelectMany(GetButtons);

    private static IEnumerable<Selectable> GetTechnologyButtons(UiUpgradesCastleView window, Func<string, bool> isWanted) =>
        window.UiTabBuildingsView.CollectionUiItemCastleUpgradesHeader.GetItems()
            .SelectMany(static level => level.CollectionUiItemCastleUpgradesCastle.GetItems())
            .Where(item => isWanted(item.Type)).SelectMany(GetButtons);

    private static IEnumerable<Selectable> GetButtons(UiUpgradeCard card) =>
        card.Choice.IsOn ? [card.ButtonClaim, card.ButtonUpgrade] : [card.Choice];

    /// <summary>Opens a window and presses its upgrade buttons one after the other.</summary>
    private void Visit<T>(Func<UiBottomButtonsView, UiActivityButtonView> getOpener, Func<T, IEnumerable<Selectable>> getButtons)
        where T : UiView
    {
        if (!windowOpener.Open<T>(getOpener))
            return;

        for (var i = 0; i < MaxActions && player.Screen<T>() is { } window; i++)
        {
            var lesson = getButtons(window)
                .FirstOrDefault(static button => button is { Interactable: true, Object.IsActiveInHierarchy: true });
            if (lesson is null)
                break;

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
