namespace Game.Missions;

/// <summary>The whole holm thanks the player: words, and behind them what he has built.</summary>
public interface IUiFeastViewPresenter
{
    /// <param name="complete">Called when he has seen it.</param>
    void Open(Action complete);
}

/// <summary>What the level shows of it, in this order.</summary>
public enum EFeastScene
{
    /// <summary>Evening falls over the whole holm.</summary>
    Holm,

    /// <summary>The houses.</summary>
    Village,

    /// <summary>Everybody has come to the place before the castle.</summary>
    People,

    /// <summary>All of it, under fireworks.</summary>
    Castle,
}

/// <param name="Scene">Null when it is over.</param>
public readonly record struct SignalFeast(EFeastScene? Scene);
