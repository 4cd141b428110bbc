namespace Content.Theme;

/// <summary>Many things in a row are shown smaller rather than beyond the edge.</summary>
/// <param name="height">It may have.</param>
internal sealed class WithinPicture(float height = float.PositiveInfinity) : SceneComponent
{
    private const float Edge = 24;

    protected override void OnLateUpdate()
    {
        var (rows, room) = (this.RectOf(), ((RectTransform)Transform.Parent!).Size.X - 2 * Edge);
        var scale = MathF.Min(1, MathF.Min(room / rows.Size.X, height / rows.Size.Y));
        if (rows.LocalScale.X != scale)
            rows.LocalScale = new Vector3(scale);
    }
}
