namespace Game.Goods;

/// <summary>Shows the player's level and the progress towards the next one.</summary>
public interface IUiCastleProgressViewPresenter
{
    /// <summary>Target of flying experience items.</summary>
    RectTransform CollectPoint { get; }

    /// <summary>Plays an animation when experience has arrived.</summary>
    void Pulse();
}
