using Game.Buildings;
using Game.Goods;

namespace Game.Rewards;

/// <summary>The cart with a load of goods for whoever watches a film.</summary>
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
