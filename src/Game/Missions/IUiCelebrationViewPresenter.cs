namespace Game.Missions;

/// <summary>Shows the feast in the player's honour: texts, and behind them what he has built.</summary>
public interface IUiCelebrationViewPresenter
{
    /// <param name="complete">Called when the feast is over.</param>
    void Open(Action complete);
}

/// <summary>Scenes of the feast, in their order.</summary>
public enum ECelebrationScene
{
    /// <summary>The whole map, while night falls.</summary>
    Holm,

    /// <summary>The houses.</summary>
    Village,

    /// <summary>The crowd in front of the castle.</summary>
    People,

    /// <summary>The whole map with fireworks.</summary>
    Castle,
}

/// <summary>Sent when a scene of the feast begins, and when the feast is over.</summary>
/// <param name="Scene">Null when the feast is over.</param>
public readonly record struct SignalCelebration(ECelebrationScene? Scene);
