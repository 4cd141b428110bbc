using Game.Saves;

namespace Game.World;

/// <summary>Counts the total time that the player has played.</summary>
public sealed class PlayTime(IGameDataController gameDataController, Clock clock) : ILateTick
{
    private float _fraction;

    public void LateTick()
    {
        _fraction += clock.UnscaledDelta;
        var seconds = (int)_fraction;
        if (seconds == 0)
            return;

        _fraction -= seconds;
        if (gameDataController.CurrentGameData is { PlayedSeconds: >= 0 } record)
            record.PlayedSeconds += seconds;
    }
}
