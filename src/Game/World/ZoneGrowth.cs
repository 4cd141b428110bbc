namespace Game.World;

/// <summary>Plays the animation of a zone that appears, and then that of the sign with the goods it needs.</summary>
internal sealed class ZoneGrowth(TriggerZone zone)
{
    private const float PauseSeconds = 0.2f;

    private readonly Vector3 _size = zone.Transform.LocalScale;
    private readonly Transform? _needsSign = zone.Object.GetInChildren<UiBuildingNeedResources>(withInactive: true)?.Transform;
    private Sequence? _animation;

    public void Begin()
    {
        if (_animation is not null)
            return;

        zone.Transform.LocalScale = Vector3.Zero;
        _animation = new Sequence().Append(zone.Transform.PopTo(_size)).Wait(PauseSeconds);
        if (_needsSign is not null)
        {
            _needsSign.LocalScale = Vector3.Zero;
            _animation.Append(_needsSign.PopTo(1));
        }

        _animation.Unscaled().OnComplete(() => _animation = null).EndWith(zone);
    }

    /// <summary>Stops the animation and restores the normal size.</summary>
    public void End()
    {
        if (_animation is null)
            return;

        _animation.Kill();
        _animation = null;
        zone.Transform.LocalScale = _size;
        _needsSign?.LocalScale = Vector3.One;
    }
}
