using Game.Ui;

namespace Content.Theme;

/// <summary>Keeps its position and scale aligned with another element, which may have a different parent.</summary>
internal sealed class StandsAt(RectTransform target) : SceneComponent
{
    protected override void OnLateUpdate()
    {
        Transform.Position = target.GetHintPosition(Side.Center);
        Transform.LocalScale = target.WorldScale / Transform.Parent!.WorldScale;
    }
}
