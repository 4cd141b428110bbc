using Game.Saves;

namespace Game.World;

/// <summary>Counts the total time that the player has played.</summary>
public sealed class PlayTime(IGameDataController gameDataController, Clock clock) : ILateTick
{
    private float _uncountedSeconds;

    public void LateTick()
    {
        _uncountedSeconds += clock.UnscaledDelta;
        var seconds = (int)_uncountedSeconds;
        if (seconds == 0)
            return;

        _uncountedSeconds -= seconds;
        if (gameDataController.CurrentGameData is { PlayedSeconds: >= 0 } record)
            record.PlayedSeconds += seconds;
    }
}
