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

        // Saved games of older versions have a negative value, since their playing time is unknown.
        if (gameDataController.CurrentGameData is { PlayedSeconds: >= 0 } savedGame)
            savedGame.PlayedSeconds += seconds;
    }
}
