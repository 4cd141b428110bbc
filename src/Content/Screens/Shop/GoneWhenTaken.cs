namespace Content.Screens;

/// <summary>What the player has taken no longer stands there.</summary>
internal sealed class GoneWhenTaken(Selectable button, FadeGroup fade) : SceneComponent
{
    protected override void OnUpdate() => fade.Show(button.Interactable);
}
