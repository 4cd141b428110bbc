namespace Game.UiViews;

public sealed class UiDefeatView : UiBattleResultBase
{
    /// <summary>The heading tells whether the battle was lost or abandoned. The advice depends on it.</summary>
    public Text TextCaption { get; set; } = null!;

    public Text TextAdvice { get; set; } = null!;
}
