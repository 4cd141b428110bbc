using Game.Buildings;
using Game.Goods;

namespace Game.Rewards;

/// <summary>The model of a cart with goods.</summary>
public sealed class RwCardLevelView : LevelViewSelfLogic
{
    public const string TriggerObjectTrigger = "objectTrigger";

    public const string TriggerObjectIdle = "objectIdle";

    public const string TriggerObjectDestroy = "objectDestroy";

    public const string TriggerObjectRespawn = "objectRespawn";

    public const string AnimationNameObjectDestroy = "Object Rewarded Resources Destroy";

    public StockFormation? StockFormation { get; init; }

    public StateAnimator? Animator { get; init; }

    /// <summary>The loaded cart.</summary>
    public SceneObject? RootRewardedVisual { get; init; }

    /// <summary>Effects that show that there is something to get.</summary>
    public SceneObject? RootFxRewardedVisual { get; init; }

    /// <summary>What remains of the cart for a moment.</summary>
    public SceneObject? RootDestroyedVisual { get; init; }

    public void ShowDestroyed(bool isDestroyed)
    {
        RootRewardedVisual?.Active = !isDestroyed;
        RootFxRewardedVisual?.Active = !isDestroyed;
        RootDestroyedVisual?.Active = isDestroyed;
    }
}
