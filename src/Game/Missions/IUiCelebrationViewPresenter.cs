namespace Game.Missions;

/// <summary>Shows the celebration in the player's honour: texts, and behind them what he has built.</summary>
public interface IUiCelebrationViewPresenter
{
    /// <param name="complete">Called when the celebration has ended.</param>
    void Open(Action complete);
}

/// <summary>Scenes of the celebration, in their order.</summary>
public enum ECelebrationScene
{
    /// <summary>The whole map, while night falls.</summary>
    Holm,

    /// <summary>The buildings.</summary>
    Village,

    /// <summary>The crowd in front of the castle.</summary>
    People,

    /// <summary>The castle with fireworks.</summary>
    Castle,
}

/// <summary>Sent when a scene of the celebration begins, and when the celebration has ended.</summary>
/// <param name="Scene">Null when the celebration has ended.</param>
public readonly record struct SignalCelebration(ECelebrationScene? Scene);
