using Game.World;

namespace Game.Guide;

/// <summary>Creates arrows that point to objects in the world. An arrow is destroyed with its object.</summary>
public interface ITargetIndicatorsController
{
    TargetIndicatorView CreateIndicator(Transform root, float yOffset);

    TargetIndicatorUnlockView CreateIndicatorCommon(Transform root);

    TargetIndicatorBase CreateIndicatorByArrowType(MissionArrowType arrowType, Transform root, float yOffset);
}
