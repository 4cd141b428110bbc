using Game.Missions;

namespace Game.Guide;

/// <summary>Makes arrows that point to things of the world. They end with what they hang on.</summary>
public interface ITargetIndicatorsController
{
    TargetIndicatorView CreateIndicator(Transform root, float yOffset);

    TargetIndicatorUnlockView CreateIndicatorCommon(Transform root);

    TargetIndicatorBase CreateIndicatorByArrowType(MissionArrowType arrowType, Transform root, float yOffset);
}
