namespace Content.Theme;

/// <summary>
/// Only visible while its button is hovered or has the focus, or as long as the function returns true. It doesn't fade,
/// since half-transparent text is hard to read.
/// </summary>
internal sealed class ShowsWhileHovered(Selectable button, FadeGroup fade, Func<bool>? isForced = null) : SceneComponent
{
    protected override void OnEnabled() => fade.Show(false);

    protected override void OnUpdate() => fade.Show(button.IsPointedAt || isForced?.Invoke() == true);
}
