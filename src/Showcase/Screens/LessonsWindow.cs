/*
 * Builds a list of technology cards, grouped in blocks under headers, and puts single cards into
 * different states. AddTechnologies creates a block, the private Fill writes what doesn't depend
 * on the state, and Show then adds the value, the timer and the buttons. The later steps don't
 * build such states themselves: they search the existing cards for one that is already in the
 * wanted state and select it, so they depend on what Fill has set up.
 */
using Game.Tables;
using Game.Ui;
using Game.UiViews;
using Game.Upgrades;

namespace Showcase.Screens;

/// <summary>
/// The castle's window with technologies that can be bought, are being learned, are ready or are still locked.
/// </summary>
public sealed class LessonsWindow : ScreenExhibit<UiUpgradesCastleView>
{
    /// <summary>
    /// Created at the first access and then kept, so that all blocks and prices come from the same
    /// provider.
    /// </summary>
    private TechnologiesDataProvider Technologies => field ??= new TechnologiesDataProvider(GameData);

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("All there is", () =>
        {
            // Blocks are counted from 1 and Fill has already added 2 to 4, so the remaining ones
            // start at 5. Each run appends its blocks again.
            for (var block = 5; block <= Technologies.GetTechnoUnlockOrderData().Count; block++)
            {
                foreach (var item in AddTechnologies(block, isLocked: false))
                    Show(item, FormatGain(6, 3), remainingSeconds: null);
            }
        }),
        new ExhibitStep("Learning", () => ChooseFirst(static item => item.UiTimerSpeedUp.Object.Active)),
        new ExhibitStep("Something is missing", () => ChooseFirst(static item => item.ButtonMissing.Object.Active)),
        new ExhibitStep("Another one is running", () => ChooseFirst(static item => item.ButtonLocked.Active)),
        new ExhibitStep("A task asks for it", () =>
        {
            // Takes the card that is selected at this moment, so the result depends on the step
            // before it.
            var item = FindFirst(static item => item.Choice.IsOn);
            item.IndicatorGo.AnimationShow();
            item.Hand.Object.Active = true;
        }),
    ];

    protected override void Fill(UiUpgradesCastleView view)
    {
        var pages = view.Object.GetAllInChildren<ToggleState>();
        pages[0].Toggle.IsOn = true;
        // Only the locking waits for the next frame; the first page is switched on at once.
        GameLoop.Current.Timers.NextFrame(() => pages[1].SetLockedState(true)).EndWith(view);
        // Inactive objects are included, so marks in parts that are hidden now are cleared too.
        foreach (var state in view.Object.GetAllInChildren<AttentionState>(withInactive: true))
            state.SetState(EAttentionState.None, checkState: false);

        // Indexes 0 and 1 are used below, so blocks 2 and 3 need at least two technologies each.
        var firstItems = AddTechnologies(2, isLocked: false);
        Show(firstItems[0], FormatValue("+11%", "5AA9E6"), remainingSeconds: 77);
        Show(firstItems[1], FormatGain(6, 3), remainingSeconds: null, isBlocked: true);
        var secondItems = AddTechnologies(3, isLocked: false);
        // Zero isn't the same as null here: ShowTime gets (0, 120), a timer that has run out,
        // instead of no timer.
        Show(secondItems[0], FormatValue("+20%", "F2C14E"), remainingSeconds: 0);
        Show(secondItems[1], FormatGain(40, 15), remainingSeconds: null, canPay: false);
        // Comes last because it picks from the cards of all three blocks, which must exist and
        // have their states.
        UiUpgradeCard.ChooseMostUrgent([.. firstItems, .. secondItems, .. AddTechnologies(4, isLocked: true)]);
    }

    private void ChooseFirst(Func<UiItemCastleUpgradesCastle, bool> condition) => FindFirst(condition).Choice.IsOn = true;

    /// <summary>
    /// Throws if no card matches, so a step fails visibly when Fill no longer produces its state.
    /// </summary>
    private UiItemCastleUpgradesCastle FindFirst(Func<UiItemCastleUpgradesCastle, bool> condition) =>
        View.Object.GetAllInChildren<UiItemCastleUpgradesCastle>().First(condition);

    private static string FormatValue(string text, string color) => $"<color=#{color}>{text}</color>";

    private static string FormatGain(int value, int gain) =>
        $"<nobr><color=#FFD38A>{value}</color> <color=#8DE66B>+{gain}</color></nobr>";

    /// <summary>
    /// The block is a position counted from 1, not a key: block 2 reads the element at index 1. The
    /// result holds only the cards under the new header.
    /// </summary>
    private IReadOnlyList<UiItemCastleUpgradesCastle> AddTechnologies(int block, bool isLocked)
    {
        var header = View.UiTabBuildingsView.CollectionUiItemCastleUpgradesHeader.AddItem();
        foreach (var entry in Technologies.GetTechnoUnlockOrderData().Values.ElementAt(block - 1))
        {
            var item = header.CollectionUiItemCastleUpgradesCastle.AddItem();
            item.TextCastleLevel.Value = $"{Samples.Text("general_need")} {Samples.Text("general_lvl")} {block}";
            Fill(entry, item, isLocked);
        }

        return header.CollectionUiItemCastleUpgradesCastle.GetItems();
    }

    /// <summary>
    /// Description keeps its {0} placeholder, which Show replaces later, so this has to run before
    /// Show.
    /// </summary>
    private void Fill(TechnoUnlockOrderData entry, UiItemCastleUpgradesCastle item, bool isLocked)
    {
        item.ShowLocked(isLocked);
        item.TextName.Value = Samples.Text(entry.Label) + " 2";
        item.Description = Samples.Text(entry.Description);
        item.Icon.Picture = GameData.GetIcon(entry.Icon);
        var price = Technologies.GetTechnoSequencesDataById(entry.Type, 1).Price!;
        item.CurrencyViewUpgradesPrice.SetCurrencyAmount(price);
    }

    /// <param name="remainingSeconds">Null if the technology isn't being learned.</param>
    private static void Show(UiItemCastleUpgradesCastle item, string value, int? remainingSeconds, bool canPay = true,
        bool isBlocked = false)
    {
        // Starts from the stored description, not from the shown text, so a second call can still
        // find the placeholder.
        item.TextDescription.Value = item.Description.Replace("{0}", value, StringComparison.Ordinal);
        item.ButtonUpgrade.Interactable = canPay;
        if (!canPay)
            Samples.ShowMissing(item.ButtonMissing, 2, GameData.CROWN);
        item.ShowWaiting(isBlocked);
        // The total is fixed at 120 seconds: 77 becomes (77, 120), while null is passed on as
        // null.
        item.ShowTime(remainingSeconds is { } seconds ? (seconds, 120) : null);
    }
}
