/*
 * Presses the buttons of the skills, castle and equipment windows for the player, and hands over
 * to the Settler when a lesson has to wait or can't be paid for. Train and Research serve one
 * requested lesson, while Improve looks through all lessons and buys only what is cheap enough,
 * then calls Dress. Every window is reached through Open, which lets the Settler answer first;
 * Visit adds the loop that presses lesson buttons. After their presses, Visit, Merge and Dress
 * call Answer again.
 */
using Content.Tests.Play;
using Engine.Ui;
using Game.Controllers.Upgrades;
using Game.Models.Currency;
using Game.Models.Upgrades;
using Game.UiViews;
using Libs.OpenUI;

namespace Playthrough;

/// <summary>Trains the hero, learns technologies and takes care of what the hero wears.</summary>
internal sealed class Student(HomePlayer player, Settler settler)
{
    /// <summary>For all that nobody asks for: the rest is for buildings.</summary>
    private const double Share = 3 / 8.0;

    /// <summary>
    /// Bounds the loops in Visit and Dress, which would otherwise go on for as long as a button
    /// stays pressable or a cell keeps its badge.
    /// </summary>
    private const int MostAtOnce = 25;

    /// <summary>One errand for the level that his task asks for.</summary>
    public void Train(string skill)
    {
        var training = player.Ask<HeroTraining>();
        // The text must equal the name of the line's type exactly; First throws if no line has it.
        var line = training.Lines.First(line => $"{line.Type}" == skill);
        // A training with time left, a locked line or a hero who is too young means other work.
        // Only a training that hasn't begun is checked for its price; one with 0 left skips that
        // and goes on to the window, where it can be claimed.
        if (training.TimeOf(line.Type) is { Left: > 0 } || training.IsLocked(line) || training.IsTooYoung(line.Type))
            settler.Work();
        else if (training.TimeOf(line.Type) is null && training.NextOf(line.Type) is { } next && Lacks(next.Price) is { } missing)
            settler.Fetch(missing);
        else
            Visit(static doors => doors.ButtonTools, (UiUpgradesSkillsView _) => Buttons(line.Type));
    }

    /// <inheritdoc cref="Train"/>
    public void Research(string technology)
    {
        var lessons = player.Ask<TechnologyLessons>();
        // Unlike in Train, another running lesson also blocks this one. He fetches only while none
        // is running, and otherwise works until the place is free.
        if (lessons.TimeOf(technology) is { Left: > 0 })
            settler.Work();
        else if (lessons.TimeOf(technology) is null && lessons.Running is null && lessons.NextOf(technology).Price is { } price
            && Lacks([price]) is { } missing)
            settler.Fetch(missing);
        else if (lessons.Running is not null && lessons.TimeOf(technology) is null)
            settler.Work();
        else
            Visit(static doors => doors.ButtonCastle, (UiUpgradesCastleView window) => Buttons(window, item => item.Type == technology));
    }

    /// <summary>Spends what he can spare on a stronger hero and a richer holm.</summary>
    public void Improve()
    {
        var training = player.Ask<HeroTraining>();
        // Checked beforehand so that the window isn't opened for nothing. The filter runs again
        // inside Visit, since each purchase leaves fewer coins for the next.
        if (training.Lines.Any(line => IsWorthIt(line)))
            Visit(static doors => doors.ButtonTools, (UiUpgradesSkillsView _) =>
                training.Lines.Where(IsWorthIt).SelectMany(line => Buttons(line.Type)));
        var lessons = player.Ask<TechnologyLessons>();
        Visit(static doors => doors.ButtonCastle, (UiUpgradesCastleView window) => Buttons(window,
            item => lessons.TimeOf(item.Type) is { Left: 0 } || (lessons.CanBuy(item.Type) && IsSmall([lessons.NextOf(item.Type).Price!]))));
        Dress();

        // A finished training is worth a visit whatever he owns, as claiming it has no price check
        // here. CanBuy comes before NextOf, whose result is used without a null check.
        bool IsWorthIt(UpgradeSequence line) => training.TimeOf(line.Type) is { Left: 0 }
            || (training.CanBuy(line) && IsSmall(training.NextOf(line.Type)!.Price));
    }

    /// <summary>Makes one better thing of several that are alike.</summary>
    public void Merge()
    {
        if (!Open<UiCharacterUpgradeView>(static doors => doors.ButtonInventory) || player.Screen<UiTabWeaponView>() is null)
            return;
        player.Press<UiTabWeaponView>(static page => page.ButtonMerge, atMost: 5);
        player.WaitForScreen<UiCharacterItemMergeView>();
        // Picks at most three cells. The list is read again each time, and cells already selected
        // or unable to merge are skipped, so that each press adds another one.
        for (var i = 0; i < 3 && player.Screen<UiCharacterItemMergeView>()!.CollectionInventoryCells.GetItems().FirstOrDefault(cell =>
                 !cell.MergeUnable.Active && !cell.MergeSelected.Active && player.CanPress(cell.ButtonSelect)) is { } cell; i++)
            player.Press<UiCharacterItemMergeView>(_ => cell.ButtonSelect, atMost: 5);
        if (player.CanPress(player.Screen<UiCharacterItemMergeView>()!.ButtonMerge))
            player.Press<UiCharacterItemMergeView>(static merge => merge.ButtonMerge, atMost: 5);
        player.Play(2);
        settler.Answer();
    }

    /// <summary>Puts on what is better, and makes it better still.</summary>
    public void Dress()
    {
        if (!Open<UiCharacterUpgradeView>(static doors => doors.ButtonInventory))
            return;
        for (var i = 0; i < MostAtOnce && player.Screen<UiTabWeaponView>() is { } page; i++)
        {
            var cells = page.SlotsEquipped.Select(static slot => slot.UiInventoryCell).Concat(page.CollectionInventoryCells.GetItems());
            // Worn things come before those in the bag. Only the first cell with a badge is
            // considered: if it can't be pressed, the loop ends.
            if (cells.FirstOrDefault(static cell => cell.AttentionState.GetAttentionState() is not EAttentionState.None) is not { } cell
                || !player.CanPress(cell.ButtonSelect))
                break;
            player.Press<UiTabWeaponView>(_ => cell.ButtonSelect, atMost: 5);
            player.WaitForScreen<UiCharacterItemInfoView>();
            var card = player.Screen<UiCharacterItemInfoView>()!;
            // In order of preference: put it on, raise it to the highest level, raise it by one
            // button press.
            if (new[] { card.ButtonEquip, card.ButtonUpgradeMaxLvl, card.ButtonUpgrade }.FirstOrDefault(player.CanPress) is { } button)
                player.Press<UiCharacterItemInfoView>(_ => button, atMost: 5);
            player.Play(0.5);
            // The card may already have closed after the press, so it is closed only if it is
            // still there.
            if (player.Screen<UiCharacterItemInfoView>() is not null)
                player.Press<UiCharacterItemInfoView>(static item => item.ButtonClose, atMost: 5);
            player.WaitUntilClosed<UiCharacterItemInfoView>();
        }

        settler.Answer();
    }

    /// <summary>
    /// Gives the whole part of the price, not the shortfall: with 60 of 100 coins, Fetch receives
    /// the part of 100.
    /// </summary>
    private CurrencyAmount? Lacks(IEnumerable<CurrencyAmount> price) => price.FirstOrDefault(part => player[part.Id] < part.Amount);

    /// <summary>
    /// With 800 coins a part may cost up to 300 coins; other currencies may be spent entirely.
    /// </summary>
    private bool IsSmall(IEnumerable<CurrencyAmount> price) =>
        price.All(part => part.Amount <= player[part.Id] * (part.Id == "RegularCoins" ? Share : 1));

    /// <summary>
    /// Needs the skills window to be open. Claim precedes upgrade, and Visit presses the first
    /// button that it can.
    /// </summary>
    private IEnumerable<Button> Buttons(EUpgradeSequenceType type) => player.Screen<UiUpgradesSkillsView>()!.UiCharUpgradeView
        .CollectionCharUpgradeItem.GetItems().Where(item => item.Line.Type == type)
        .SelectMany(static item => new[] { item.ButtonClaim, item.ButtonUpgrade });

    private static IEnumerable<Button> Buttons(UiUpgradesCastleView window, Func<UiItemCastleUpgradesCastle, bool> isMeant) =>
        window.UiTabBuildingsView.CollectionUiItemCastleUpgradesHeader.GetItems()
            .SelectMany(static level => level.CollectionUiItemCastleUpgradesCastle.GetItems()).Where(isMeant)
            .SelectMany(static item => new[] { item.ButtonClaim, item.ButtonUpgrade });

    /// <summary>Presses one lesson after the other.</summary>
    private void Visit<T>(Func<UiBottomButtonsView, UiActivityButtonView> door, Func<T, IEnumerable<Button>> lessons)
        where T : UiView
    {
        if (!Open<T>(door))
            return;
        // Calls `lessons` anew in each round, so limits follow the purse: after 300 of 800 coins
        // are spent, Improve accepts at most 187 for the next.
        for (var i = 0; i < MostAtOnce && player.Screen<T>() is { } window && lessons(window).FirstOrDefault(player.CanPress) is { } lesson; i++)
        {
            player.Press<T>(_ => lesson, atMost: 5);
            player.Play(1);
        }

        settler.Answer();
    }

    /// <returns>False while the window isn't open to him yet.</returns>
    private bool Open<T>(Func<UiBottomButtonsView, UiActivityButtonView> door) where T : UiView
    {
        settler.Answer();
        // An inactive door button counts as closed, and the callers then give up without an error.
        if (player.Screen<UiBottomButtonsView>() is not { } doors || !door(doors).Visual.Active)
            return false;
        player.Press<UiBottomButtonsView>(doors => door(doors).Button, atMost: 5);
        if (!player.Until(() => player.Screen<T>() is not null, 5))
            return false;
        player.Play(1);
        return true;
    }
}
