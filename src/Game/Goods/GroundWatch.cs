using Game.Tables;

namespace Game.Goods;

/// <summary>Waits until the hero picks up an item from the ground.</summary>
internal sealed class GroundWatch(LootAnimation item, ILootWorld lootWorld, Action pickUp)
{
    private LoopTask? _timer;

    /// <summary>Whether the item is on the ground or falling.</summary>
    public bool IsOnGround { get; private set; }

    /// <summary>Whether the hero has to stand in a <see cref="LootDropTriggerZone"/> to pick it up.</summary>
    public bool NeedsDropZone { get; set; }

    public void BeginFall() => IsOnGround = true;

    /// <summary>Waits for the hero, after the item has reached the ground.</summary>
    /// <param name="random">Fraction of the random delay before the hero can pick it up, from 0 to 1.</param>
    public void Start(LootDropOnGroundData data, float random)
    {
        var delay = data.LootStartDelay + (lootWorld.IsBattleWon ? 0 : data.LootStartDelayRandom * random);
        _timer = item.Loop.Timers.AfterUnscaled(delay, WatchHero).EndWith(item);

        void WatchHero() => _timer = item.Loop.Timers.EveryFrame(() => CheckPlayerMainPosition(data)).EndWith(item);
    }

    public void Stop()
    {
        _timer?.Kill();
        _timer = null;
        IsOnGround = false;
        NeedsDropZone = false;
    }

    private void CheckPlayerMainPosition(LootDropOnGroundData data)
    {
        if (!lootWorld.Hero.Exists() || (NeedsDropZone && !lootWorld.Hero.HasDropTriggerZoneActive))
            return;

        if (!lootWorld.IsBattleWon && !IsReached(data))
            return;

        if (item.ShouldStack && !lootWorld.Hero.CanStack())
        {
            lootWorld.Hero.ShowMaxStackIndicator();
            return;
        }

        Stop();
        pickUp();
    }

    /// <summary>
    /// Whether the hero is close enough and moving. If the player has clicked the item, he may also stand still.
    /// </summary>
    private bool IsReached(LootDropOnGroundData data) =>
        Vector3.Distance(lootWorld.Hero!.Transform.Position, item.Transform.Position) < data.DropRadius
        && (lootWorld.Hero.CurrentNormalizedSpeed > data.MinMoveCharacterNormalizeSpeed
            || lootWorld.Hero.InputProvider?.ChosenObject == item);
}
