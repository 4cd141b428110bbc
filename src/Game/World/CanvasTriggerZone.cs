namespace Game.World;

/// <summary>The sign over a trigger zone, and how much has been paid there.</summary>
public class CanvasTriggerZone : SceneComponent
{
    private int _maxProgress;

    /// <summary>Shown while the zone is blocked.</summary>
    public SceneObject? LockSceneObject { get; init; }

    /// <summary>Lets the player pay immediately, in zones where the hero would otherwise have to wait.</summary>
    public Button? ButtonPay { get; init; }

    public int AccumulatedProgressAmount { get; set; }

    /// <summary>The fraction that has been paid, from 0 to 1.</summary>
    public float Progress => _maxProgress > 0 ? (float)AccumulatedProgressAmount / _maxProgress : 0;

    public void SetMaxProgress(int value) => _maxProgress = value;

    public void IncrementProgress(int value) => AccumulatedProgressAmount += value;

    public void Reset() => AccumulatedProgressAmount = 0;

    public virtual void SetProgress(float progress)
    {
    }
}
