namespace Game.World;

/// <summary>What is written over a zone, and how much has been paid there.</summary>
public class CanvasTriggerZone : SceneComponent
{
    /// <summary>Units: what stands on a mark rises so far above it.</summary>
    public const float Upright = 1.1f;

    private int _maxProgress;

    public virtual float Height => Upright;

    /// <summary>Shown while the zone is blocked.</summary>
    public SceneObject? LockSceneObject { get; init; }

    /// <summary>For whoever wants to give what the zone takes, where standing there isn't enough.</summary>
    public Button? ButtonPay { get; init; }

    public int AccumulatedProgressAmount { get; set; }

    /// <summary>0 to 1.</summary>
    public float Progress => _maxProgress > 0 ? (float)AccumulatedProgressAmount / _maxProgress : 0;

    public void SetMaxProgress(int value) => _maxProgress = value;

    public void IncrementProgress(int value) => AccumulatedProgressAmount += value;

    public void Reset() => AccumulatedProgressAmount = 0;

    public virtual void SetProgress(float progress)
    {
    }
}
