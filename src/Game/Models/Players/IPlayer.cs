/*
 * Exposes a level that readers can observe but not set.
 */
using R3;

namespace Game.Models.Players;

public interface IPlayer
{
    ReadOnlyReactiveProperty<int> Level { get; }
}
