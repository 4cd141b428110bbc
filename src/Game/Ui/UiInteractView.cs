namespace Game.Ui;

/// <summary>Shows how long the hero still has to stand in a zone.</summary>
public sealed class UiInteractView : AProgressView
{
    private PartSwitch? _partSwitch;

    public Image ImageProgress { get; set; } = null!;

    public override void SetActive(bool isActive)
    {
        _partSwitch ??= new PartSwitch(Object);
        _partSwitch.Set(isActive);
    }

    protected override void OnProgress(float value)
    {
        if (value >= 1)
            SetActive(false);
        ImageProgress.Fill = value;
    }
}
