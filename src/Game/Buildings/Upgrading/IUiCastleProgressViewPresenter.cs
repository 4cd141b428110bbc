namespace Game.Buildings;

/// <summary>Shows the player's level, and how far the next one is.</summary>
public interface IUiCastleProgressViewPresenter
{
    /// <summary>Where experience flies to.</summary>
    RectTransform CollectPoint { get; }

    /// <summary>Some of it has arrived.</summary>
    void Pulse();
}
