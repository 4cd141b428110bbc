using R3;

namespace Game.Ui;

/// <summary>The tab of a page. It can't be selected while the page isn't available.</summary>
public sealed class ToggleState : SceneComponent
{
    public required Toggle Toggle { get; init; }

    public SceneObject? StateOn { get; init; }

    /// <summary>Shown while the page isn't available.</summary>
    public SceneObject? StateLocked { get; init; }

    /// <summary>The page that the tab opens.</summary>
    public required UiView View { get; init; }

    public int Index { get; private set; }

    public bool IsLockedState => !Toggle.Interactable;

    public void SetIndex(int index) => Index = index;

    public void SetLockedState(bool isLocked)
    {
        Toggle.Interactable = !isLocked;
        StateLocked?.Active = isLocked;
    }

    protected override void OnCreated()
    {
        Toggle.Changed.Subscribe(UpdateState).EndWith(this);
        UpdateState(Toggle.IsOn);
    }

    private void UpdateState(bool isOpen) => StateOn?.Active = isOpen;
}
