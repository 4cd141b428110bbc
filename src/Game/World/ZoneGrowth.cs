namespace Game.World;

/// <summary>Plays the animation of a zone that appears, and then that of the sign with the goods it needs.</summary>
internal sealed class ZoneGrowth(TriggerZone zone)
{
    private const float PauseSeconds = 0.2f;

    private readonly Vector3 _size = zone.Transform.LocalScale;
    private readonly Transform? _needs = zone.Object.GetInChildren<UiBuildingNeedResources>(withInactive: true)?.Transform;
    private Sequence? _running;

    public void Begin()
    {
        if (_running is not null)
            return;

        zone.Transform.LocalScale = Vector3.Zero;
        _running = new Sequence().Append(zone.Transform.PopTo(_size)).Wait(PauseSeconds);
        if (_needs is not null)
        {
            _needs.LocalScale = Vector3.Zero;
            _running.Append(_needs.PopTo(1));
        }

        _running.Unscaled().OnComplete(() => _running = null).EndWith(zone);
    }

    /// <summary>Stops the animation and restores the normal size.</summary>
    public void End()
    {
        if (_running is null)
            return;

        _running.Kill();
        _running = null;
        zone.Transform.LocalScale = _size;
        _needs?.LocalScale = Vector3.One;
    }
}
