using Game.Ui;

namespace Game.Battle;

/// <summary>Sign above the ballista that shows its level and experience after each use.</summary>
public class UiBallistaLevelView : UiView
{
    private PartSwitch? _switch;

    public SceneObject ProgressBarXpRoot { get; set; } = null!;

    /// <summary>Shown instead of the progress bar when the ballista reaches the next level.</summary>
    public SceneObject ProgressBarXpNextLevelRoot { get; set; } = null!;

    public SceneObject ProgressBarMaxLevel { get; set; } = null!;

    public Slider SliderXp { get; set; } = null!;

    public Slider SliderAddXp { get; set; } = null!;

    public Text TextProgressXp { get; set; } = null!;

    public Text TextLevelXp { get; set; } = null!;

    public Text TextNextLevelXp { get; set; } = null!;

    public Text TextMaxLevelXp { get; set; } = null!;

    public void ShowWithAnimation(bool isVisible)
    {
        _switch ??= new PartSwitch(Object);
        _switch.Set(isVisible);
    }
}
