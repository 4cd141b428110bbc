namespace Game.UiViews;

public sealed class UiDefeatView : UiBattleResultBase
{
    /// <summary>How it has ended, and what helps.</summary>
    public Text TextCaption { get; set; } = null!;

    public Text TextAdvice { get; set; } = null!;
}
