using Engine.Scenes;
using Engine.Ui;
using R3;

namespace Game.Ui;

/// <summary>The tab of a page: open, closed or locked.</summary>
public sealed class ToggleState : SceneComponent
{
    public required Toggle Toggle { get; init; }

    public SceneObject? StateOn { get; init; }

    /// <summary>The page.</summary>
    public required UiView View { get; init; }

    public int Index { get; private set; }

    /// <summary>A tab that is merely closed counts as locked too.</summary>
    public bool IsLockedState { get; private set; }

    public void SetIndex(int index) => Index = index;

    public void SetLockedState(bool value)
    {
        IsLockedState = value;
        Look(!value && Toggle.IsOn);
        Toggle.Interactable = !value;
    }

    protected override void OnCreated()
    {
        Toggle.Changed.Subscribe(SetState).EndWith(this);
        SetState(false);
    }

    private void SetState(bool value)
    {
        IsLockedState = !value;
        Look(Toggle.IsOn);
    }

    private void Look(bool isOpen)
    {
        if (StateOn is not null)
            StateOn.Active = isOpen;
    }
}
