namespace Content.Theme;

/// <summary>Seen only while the pointer is on its button, or as long as it matters. Half faded nobody could read it.</summary>
internal sealed class UnderPointer(Selectable button, FadeGroup fade, Func<bool>? matters = null) : SceneComponent
{
    protected override void OnEnabled() => fade.Alpha = 0;

    protected override void OnUpdate() => fade.Alpha = button.IsPointedAt || matters?.Invoke() == true ? 1 : 0;
}
