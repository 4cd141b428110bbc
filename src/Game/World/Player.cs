/*
 * Holds the player's experience and level, which starts at 1. The reactive properties stay silent
 * when an equal value is set, but the update command fires on each set.
 */
using R3;

namespace Game.World;

/// <inheritdoc/>
public sealed class Player : IPlayer
{
    private readonly ReactiveProperty<int> _xp = new();
    private readonly ReactiveProperty<int> _level = new(1);
    private readonly Subject<Unit> _updated = new();

    public ReadOnlyReactiveProperty<int> Xp => _xp;

    public ReadOnlyReactiveProperty<int> Level => _level;

    public Observable<Unit> UpdatePlayerReactiveCommand => _updated;

    public void SetXp(int value)
    {
        _xp.Value = value;
        _updated.OnNext(Unit.Default);
    }

    public void SetLevel(int value)
    {
        _level.Value = value;
        _updated.OnNext(Unit.Default);
    }
}
