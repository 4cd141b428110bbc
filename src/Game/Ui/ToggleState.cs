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

    /// <summary>Whether the page isn't available yet.</summary>
    public bool IsLockedState => !Toggle.Object.Active;

    public void SetIndex(int index) => Index = index;

    public void SetLockedState(bool value) => Toggle.Object.Active = !value;

    protected override void OnCreated()
    {
        Toggle.Changed.Subscribe(UpdateState).EndWith(this);
        UpdateState(Toggle.IsOn);
    }

    private void UpdateState(bool isOpen) => StateOn?.Active = isOpen;
}
