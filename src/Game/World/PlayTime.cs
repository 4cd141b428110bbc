using Game.Saves;

namespace Game.World;

/// <summary>Counts how long the player has played his game, over all days.</summary>
public sealed class PlayTime(IGameDataController gameDataController, Clock clock) : ILateTick
{
    private float _part;

    public void LateTick()
    {
        _part += clock.UnscaledDelta;
        var seconds = (int)_part;
        if (seconds == 0)
            return;
        _part -= seconds;
        if (gameDataController.CurrentGameData is { PlayedSeconds: >= 0 } record)
            record.PlayedSeconds += seconds;
    }
}
