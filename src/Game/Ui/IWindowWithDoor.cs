using Game.World;

namespace Game.Ui;

/// <summary>A large window that a button of the bottom bar leads to. Until it is written its button stays away.</summary>
public interface IWindowWithDoor
{
    void Open();

    /// <summary>Something in it is worth a visit: its button gets a badge.</summary>
    bool HasAttention();

    bool IsShow();

    /// <summary>Something is the player's as soon as he fetches it here, and serves him in no way before.</summary>
    string? WordsOfWaiting => null;
}

/// <summary>What can be learned at the castle.</summary>
public interface IUiUpgradesCastleViewPresenter : IWindowWithDoor
{
    void Open(EFeatureUnlockType featureUnlockType);
}

/// <summary>What the hero can be trained in.</summary>
public interface IUiUpgradesSkillsViewPresenter : IWindowWithDoor
{
    UiView GetView();
}

/// <summary>Where chests, gems and coins are sold.</summary>
public interface IUiShopViewPresenter : IWindowWithDoor
{
    void ScrollToGems();

    void ScrollToChests();
}

/// <summary>What the hero wears and carries.</summary>
public interface IUiCharacterUpgradeViewPresenter : IWindowWithDoor
{
    /// <summary>At the page of this feature.</summary>
    void Open(EFeatureUnlockType featureUnlockType);

    /// <param name="isInternalClose">Only for a moment, to make room for a popup of its own.</param>
    void Close(bool isInternalClose);
}
