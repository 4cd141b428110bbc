/*
 * Builds the arrows that lead the player to a target. Each indicator hangs on its target's object
 * and so moves with it, while Init puts the visible arrow on the dynamic canvas.
 */
using Game.Ui;
using Game.World;

namespace Game.Guide;

/// <inheritdoc/>
public sealed class TargetIndicatorsController(Assets assets, IDynamicCanvasProvider dynamicCanvasProvider)
    : ITargetIndicatorsController
{
    public TargetIndicatorView CreateIndicator(Transform root, float yOffset)
    {
        var indicator = Create<TargetIndicatorView>(root);
        indicator.Transform.Position += Vector3.UnitY * yOffset;
        return indicator;
    }

    public TargetIndicatorUnlockView CreateIndicatorCommon(Transform root) => Create<TargetIndicatorUnlockView>(root);

    /// <summary>
    /// The offset counts only for the tutorial's arrow; the common one stays at the root. An
    /// unknown type throws.
    /// </summary>
    public TargetIndicatorBase CreateIndicatorByArrowType(MissionArrowType arrowType, Transform root, float yOffset) =>
        arrowType switch
        {
            MissionArrowType.Common => CreateIndicatorCommon(root),
            MissionArrowType.Tutorial => CreateIndicator(root, yOffset),
            _ => throw new ArgumentOutOfRangeException(nameof(arrowType), arrowType, null),
        };

    private T Create<T>(Transform root) where T : TargetIndicatorBase
    {
        var indicator = assets.Get<Template<T>>(ScreenPath.Of<T>()).Build(root.Object);
        // Init builds the arrow itself; until then the indicator has nothing to show or move.
        indicator.Init(dynamicCanvasProvider.Canvas);
        return indicator;
    }
}
