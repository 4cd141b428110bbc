namespace Content.Theme;

/// <summary>Scales its content down if it is too large for the screen.</summary>
/// <param name="maxHeight">The available height.</param>
internal sealed class ScaledToFit(float maxHeight = float.PositiveInfinity) : SceneComponent
{
    private const float SideMargin = 24;

    protected override void OnLateUpdate()
    {
        var content = this.RectOf();
        var availableWidth = ((RectTransform)Transform.Parent!).Size.X - 2 * SideMargin;
        var scale = MathF.Min(1, MathF.Min(availableWidth / content.Size.X, maxHeight / content.Size.Y));
        if (content.LocalScale.X != scale)
            content.LocalScale = new Vector3(scale);
    }
}
