using Game.Ui;

namespace Content.Theme;

/// <summary>Keeps its position and scale aligned with another element, which may have a different parent.</summary>
internal sealed class StandsAt(RectTransform target) : SceneComponent
{
    // After the layout, which can move the parent.
    protected override void OnEnabled() => Loop.On(LoopPhase.Layout, Align);

    protected override void OnDisabled() => Loop.Off(LoopPhase.Layout, Align);

    private void Align()
    {
        Transform.Position = target.GetHintPosition(Side.Center);
        Transform.LocalScale = target.WorldScale / Transform.Parent!.WorldScale;
    }
}
