using Game.Guide;
using Game.Ui;

namespace Game.UiViews;

/// <summary>Something that can be learned: a picture among others. While it is chosen it tells all about itself.</summary>
public abstract class UiLearningCard : UiView
{
    public Toggle Choice { get; set; } = null!;

    public SceneObject StateRegularRoot { get; set; } = null!;

    /// <summary>Something has to come first.</summary>
    public SceneObject StateLockedRoot { get; set; } = null!;

    /// <summary>The same on the picture.</summary>
    public SceneObject Lock { get; set; } = null!;

    /// <summary>Under the picture of what can be bought or taken now.</summary>
    public SceneObject Offer { get; set; } = null!;

    public UiTimerSpeedUpItem UiTimerSpeedUp { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    public Button ButtonUpgrade { get; set; } = null!;

    public Button ButtonClaim { get; set; } = null!;

    /// <summary>Lit while a mission asks for it.</summary>
    public UiTutorialBacklightIndicatorView IndicatorGo { get; set; } = null!;

    /// <summary>Points at the lit button.</summary>
    public RectTransform Hand { get; set; } = null!;

    /// <summary>It costs something that the player has, or nothing any more.</summary>
    public virtual bool CanBeHad => StateRegularRoot.Active
        && (ButtonClaim.Object.Active || ButtonUpgrade is { Interactable: true, Object.Active: true });

    protected abstract string Id { get; }

    /// <summary>What a mission asks for, what can be had, or what is being learned.</summary>
    /// <param name="last">
    /// What was chosen last. Only a mission or something to take comes before it: whoever clicks where the button was shall
    /// not buy another thing.
    /// </param>
    public static void ChooseMostUrgent(IEnumerable<UiLearningCard> cards, string? last = null)
    {
        if (cards.MaxBy(card => card.GetUrgency(last)) is { } card)
            card.Choice.IsOn = true;
    }

    public static string? GetChosen(IEnumerable<UiLearningCard> cards) =>
        cards.FirstOrDefault(static card => card.Choice.IsOn)?.Id;

    public override void ResetItemState()
    {
        Choice.IsOn = IndicatorGo.Object.Active = false;
        ShowLocked(false);
    }

    public void ShowLocked(bool isLocked) =>
        (StateRegularRoot.Active, StateLockedRoot.Active, Lock.Active) = (!isLocked, isLocked, isLocked);

    protected override void OnUpdate() => Offer.Active = CanBeHad;

    private int GetUrgency(string? last) => IndicatorGo.Object.Active ? 5 : ButtonClaim.Object.Active ? 4 : Id == last ? 3
        : CanBeHad ? 2 : UiTimerSpeedUp.Object.Active ? 1 : 0;
}
