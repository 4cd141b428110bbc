using Game.Ui;

namespace Game.UiViews;

public sealed class UiChooseSaveView : UiViewCanvasGroup
{
    public UiChooseSaveItem ChooseSaveCurrent { get; set; } = null!;

    public UiChooseSaveItem ChooseSaveAlternative { get; set; } = null!;
}

/// <summary>Shows the progress of a saved game, and when it was last played.</summary>
public sealed class UiChooseSaveItem : UiView
{
    public Button ButtonChoose { get; set; } = null!;

    public Text TextLevel { get; set; } = null!;

    public Text TextDate { get; set; } = null!;

    public Text TextTime { get; set; } = null!;
}
