using R3;

namespace Game.Ui;

/// <summary>The tab of a page. It is hidden while the page isn't available.</summary>
public sealed class ToggleState : SceneComponent
{
    public required Toggle Toggle { get; init; }

    public SceneObject? StateOn { get; init; }

    /// <summary>The page that the tab opens.</summary>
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
        Toggle.Changed.Subscribe(UpdateState).EndWith(this);
        UpdateState(Toggle.IsOn);
    }

    private void UpdateState(bool isOpen) => StateOn?.Active = isOpen;
}
