namespace Game.World;

/// <summary>Lets a zone pop up when it is shown, and after it what the player lacks there.</summary>
internal sealed class ZoneGrowth(TriggerZone zone)
{
    private const float Pause = 0.2f;

    private readonly Vector3 _size = zone.Transform.LocalScale;
    private readonly Transform? _needs = zone.Object.GetInChildren<UiBuildingNeedResources>(withInactive: true)?.Transform;
    private Sequence? _running;

    public void Begin()
    {
        if (_running is not null)
            return;
        zone.Transform.LocalScale = Vector3.Zero;
        _running = new Sequence().Append(zone.Transform.PopTo(_size)).Wait(Pause);
        if (_needs is not null)
        {
            _needs.LocalScale = Vector3.Zero;
            _running.Append(_needs.PopTo(1));
        }

        _running.Unscaled().OnComplete(() => _running = null).EndWith(zone);
    }

    /// <summary>It has its size at once, for the next time.</summary>
    public void End()
    {
        if (_running is null)
            return;
        _running.Kill();
        _running = null;
        zone.Transform.LocalScale = _size;
        if (_needs is not null)
            _needs.LocalScale = Vector3.One;
    }
}
