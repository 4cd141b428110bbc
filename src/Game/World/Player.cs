using R3;

namespace Game.World;

/// <inheritdoc/>
public sealed class Player : IPlayer
{
    private readonly ReactiveProperty<int> _xp = new();
    private readonly ReactiveProperty<int> _level = new(1);

    public ReadOnlyReactiveProperty<int> Xp => _xp;

    public ReadOnlyReactiveProperty<int> Level => _level;

    public void SetXp(int value) => _xp.Value = value;

    public void SetLevel(int value) => _level.Value = value;
}
