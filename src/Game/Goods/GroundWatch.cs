namespace Game.Goods;

/// <summary>Lies on the ground until the hero comes by.</summary>
internal sealed class GroundWatch(LootAnimation item, ILootWorld world, Action picked)
{
    private LoopTask? _wait;

    /// <summary>The item lies there, or falls there.</summary>
    public bool IsOn { get; private set; }

    /// <summary>Only who stands in a zone for dropping gets it.</summary>
    public bool NeedsDropZone { get; set; }

    public void Expect() => IsOn = true;

    public void Start(LootDropOnGroundData data, float random)
    {
        var delay = data.LootStartDelay + (world.IsBattleWon ? 0 : data.LootStartDelayRandom * random);
        _wait = item.Loop.Timers.AfterUnscaled(delay, () =>
            _wait = item.Loop.Timers.EveryFrame(() => Look(data)).EndWith(item)).EndWith(item);
    }

    public void Stop()
    {
        _wait?.Kill();
        _wait = null;
        IsOn = NeedsDropZone = false;
    }

    private void Look(LootDropOnGroundData data)
    {
        if (!world.Hero.Exists() || (NeedsDropZone && !world.Hero.HasDropTriggerZoneActive))
            return;
        if (!world.IsBattleWon && !IsReached(data))
            return;
        if (item.ShouldStack && !world.Hero.CanStack())
        {
            world.Hero.ShowMaxStackIndicator();
            return;
        }

        Stop();
        picked();
    }

    /// <summary>Whoever was sent to it may have to wait for it there.</summary>
    private bool IsReached(LootDropOnGroundData data) =>
        Vector3.Distance(world.Hero!.Transform.Position, item.Transform.Position) < data.DropRadius
        && (world.Hero.CurrentNormalizedSpeed > data.MinMoveCharacterNormalizeSpeed
            || world.Hero.InputProvider?.Chosen == item);
}
