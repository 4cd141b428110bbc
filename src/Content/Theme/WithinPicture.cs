namespace Content.Theme;

/// <summary>Many things in a row are shown smaller rather than beyond the edge.</summary>
internal sealed class WithinPicture : SceneComponent
{
    private const float Edge = 24;

    protected override void OnLateUpdate()
    {
        var (rows, room) = (this.RectOf(), ((RectTransform)Transform.Parent!).Size.X - 2 * Edge);
        var scale = rows.Size.X > room ? room / rows.Size.X : 1;
        if (rows.LocalScale.X != scale)
            rows.LocalScale = new Vector3(scale);
    }
}
