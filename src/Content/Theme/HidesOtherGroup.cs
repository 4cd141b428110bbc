namespace Content.Theme;

/// <summary>Hides another group while this object is active, and removes it from the layout.</summary>
internal sealed class HidesOtherGroup(FadeGroup other) : SceneComponent
{
    protected override void OnEnabled() => Show(false);

    protected override void OnDisabled() => Show(true);

    private void Show(bool isVisible)
    {
        if (!other.Exists())
            return;

        other.Alpha = isVisible ? 1 : 0;
        other.RectOf().IgnoresLayout = !isVisible;
    }
}
