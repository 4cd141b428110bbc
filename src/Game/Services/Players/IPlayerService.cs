/*
 * Lets other code reach the player without being able to replace it.
 */
using Game.Models.Players;

namespace Game.Services.Players;

public interface IPlayerService
{
    IPlayer Player { get; }
}
