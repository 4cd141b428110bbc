using Game.Buildings;
using Game.Goods;

namespace Game.Rewards;

/// <summary>The model of a cart with goods.</summary>
public sealed class RwCardLevelView : LevelViewSelfLogic
{
    public StockFormation? StockFormation { get; init; }

    public StateAnimator? Animator { get; init; }

    public const string TriggerObjectTrigger = "objectTrigger";

    public const string TriggerObjectIdle = "objectIdle";

    public const string TriggerObjectDestroy = "objectDestroy";

    public const string TriggerObjectRespawn = "objectRespawn";

    public const string AnimationNameObjectDestroy = "Object Rewarded Resources Destroy";
}
