namespace Content.Theme;

/// <summary>Lies over another part of the screen, wherever its own parent is and however large.</summary>
internal sealed class StandsAt(RectTransform place) : SceneComponent
{
    protected override void OnLateUpdate()
    {
        Transform.Position = place.TransformPoint(new(place.Rect.Center, 0));
        Transform.LocalScale = place.WorldScale / Transform.Parent!.WorldScale;
    }
}
