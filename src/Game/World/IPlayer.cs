using R3;

namespace Game.World;

/// <summary>What the player has learned so far.</summary>
public interface IPlayer
{
    ReadOnlyReactiveProperty<int> Xp { get; }

    ReadOnlyReactiveProperty<int> Level { get; }

    /// <summary>Either of them was set.</summary>
    Observable<Unit> UpdatePlayerReactiveCommand { get; }

    void SetXp(int value);

    void SetLevel(int value);
}
