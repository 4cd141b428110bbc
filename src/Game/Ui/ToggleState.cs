using R3;

namespace Game.Ui;

/// <summary>The tab of a page: open or closed, or not there yet.</summary>
public sealed class ToggleState : SceneComponent
{
    public required Toggle Toggle { get; init; }

    public SceneObject? StateOn { get; init; }

    /// <summary>The page.</summary>
    public required UiView View { get; init; }

    public int Index { get; private set; }

    public bool IsAvailable
    {
        get => Toggle.Object.Active;
        set => Toggle.Object.Active = value;
    }

    public void SetIndex(int index) => Index = index;

    protected override void OnCreated()
    {
        Toggle.Changed.Subscribe(Look).EndWith(this);
        Look(Toggle.IsOn);
    }

    private void Look(bool isOpen) => StateOn?.Active = isOpen;
}
