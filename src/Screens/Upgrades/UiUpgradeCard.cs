using Game.Guide;
using Game.Ui;

namespace Game.UiViews;

/// <summary>
/// Base class of the cards for upgrades and technologies. They are shown as icons, and the selected one also shows its
/// details.
/// </summary>
public abstract class UiUpgradeCard : UiView
{
    public Toggle Choice { get; set; } = null!;

    public SceneObject StateRegularRoot { get; set; } = null!;

    /// <summary>Shown while a requirement isn't met.</summary>
    public SceneObject StateLockedRoot { get; set; } = null!;

    /// <summary>Badge on the icon. Shown while a requirement isn't met.</summary>
    public SceneObject Lock { get; set; } = null!;

    /// <summary>Background of the icon while the upgrade can be bought or claimed.</summary>
    public SceneObject AvailableBackground { get; set; } = null!;

    public UiTimerSpeedUpItem UiTimerSpeedUp { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    public Button ButtonUpgrade { get; set; } = null!;

    public UiMissingButton ButtonMissing { get; set; } = null!;

    public Button ButtonClaim { get; set; } = null!;

    /// <summary>Highlighted while a mission asks for this upgrade.</summary>
    public UiTutorialBacklightIndicatorView IndicatorGo { get; set; } = null!;

    /// <summary>Points at the highlighted button.</summary>
    public RectTransform Hand { get; set; } = null!;

    /// <summary>Whether the player can buy or claim the upgrade now.</summary>
    public virtual bool CanBuyOrClaim => StateRegularRoot.Active
        && (ButtonClaim.Object.Active || ButtonUpgrade is { Interactable: true, Object.Active: true });

    protected abstract string Id { get; }

    /// <summary>
    /// Selects the card that is most important to the player: for a mission, because it can be claimed or bought, or because
    /// it is in progress.
    /// </summary>
    /// <param name="lastId">
    /// Id of the card that was selected before. Only a mission or a claim is more important, so that the next click at the
    /// same position doesn't buy something else.
    /// </param>
    public static void ChooseMostUrgent(IEnumerable<UiUpgradeCard> cards, string? lastId = null)
    {
        cards.MaxBy(card => card.GetUrgency(lastId))?.Choice.IsOn = true;
    }

    public static string? GetChosen(IEnumerable<UiUpgradeCard> cards) =>
        cards.FirstOrDefault(static card => card.Choice.IsOn)?.Id;

    public override void ResetItemState()
    {
        Hand.Object.Active = false;
        IndicatorGo.Object.Active = false;
        Choice.IsOn = false;
        ShowLocked(false);
    }

    public void ShowLocked(bool isLocked)
    {
        StateRegularRoot.Active = !isLocked;
        StateLockedRoot.Active = isLocked;
        Lock.Active = isLocked;
    }

    protected override void OnUpdate() => AvailableBackground.Active = CanBuyOrClaim;

    private int GetUrgency(string? lastId)
    {
        if (Hand.Object.Active)
            return 5;
        if (ButtonClaim.Object.Active)
            return 4;
        if (Id == lastId)
            return 3;
        if (CanBuyOrClaim)
            return 2;

        return UiTimerSpeedUp.Object.Active ? 1 : 0;
    }
}
