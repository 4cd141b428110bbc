using R3;

namespace Game.World;

/// <summary>Experience and level of the player.</summary>
public interface IPlayer
{
    ReadOnlyReactiveProperty<int> Xp { get; }

    ReadOnlyReactiveProperty<int> Level { get; }

    /// <summary>Raised when either is set, also to the same value.</summary>
    Observable<Unit> UpdatePlayerReactiveCommand { get; }

    void SetXp(int value);

    void SetLevel(int value);
}
