using Engine.Animation;
using Game.Buildings;
using Game.Goods;

namespace Game.Rewards;

/// <summary>The cart with a load of goods for whoever watches a film.</summary>
public sealed class RwCardLevelView : LevelViewSelfLogic
{
    public StockFormation? StockFormation { get; init; }

    public StateAnimator? Animator { get; init; }

    public string TriggerObjectTrigger { get; init; } = "objectTrigger";

    public string TriggerObjectIdle { get; init; } = "objectIdle";

    public string TriggerObjectDestroy { get; init; } = "objectDestroy";

    public string TriggerObjectRespawn { get; init; } = "objectRespawn";

    public string AnimationNameObjectDestroy { get; init; } = "Object Rewarded Resources Destroy";
}
