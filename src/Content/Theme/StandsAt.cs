namespace Content.Theme;

/// <summary>Keeps its position and scale aligned with another element, which may have a different parent.</summary>
internal sealed class StandsAt(RectTransform target) : SceneComponent
{
    protected override void OnLateUpdate()
    {
        Transform.Position = target.TransformPoint(new(target.Rect.Center, 0));
        Transform.LocalScale = target.WorldScale / Transform.Parent!.WorldScale;
    }
}
