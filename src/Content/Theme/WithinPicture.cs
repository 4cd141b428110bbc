namespace Content.Theme;

/// <summary>Scales its content down if it is too wide for the screen.</summary>
internal sealed class WithinPicture : SceneComponent
{
    private const float SideMargin = 24;

    protected override void OnLateUpdate()
    {
        var (rows, availableWidth) = (this.RectOf(), ((RectTransform)Transform.Parent!).Size.X - 2 * SideMargin);
        var scale = rows.Size.X > availableWidth ? availableWidth / rows.Size.X : 1;
        if (rows.LocalScale.X != scale)
            rows.LocalScale = new Vector3(scale);
    }
}
