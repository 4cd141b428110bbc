namespace Content.Theme;

/// <summary>Scales its content down if it is too large for the screen.</summary>
/// <param name="maxHeight">The available height.</param>
internal sealed class ScaledToFit(float maxHeight = float.PositiveInfinity) : SceneComponent
{
    private const float SideMargin = 24;

    protected override void OnLateUpdate()
    {
        var rows = this.RectOf();
        var availableWidth = ((RectTransform)Transform.Parent!).Size.X - 2 * SideMargin;
        var scale = MathF.Min(1, MathF.Min(availableWidth / rows.Size.X, maxHeight / rows.Size.Y));
        if (rows.LocalScale.X != scale)
            rows.LocalScale = new Vector3(scale);
    }
}
