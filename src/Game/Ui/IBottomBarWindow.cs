namespace Game.Ui;

/// <summary>A large window with a button in the bottom bar. The button only appears if there is an implementation.</summary>
public interface IBottomBarWindow
{
    void Open();

    /// <summary>Whether the button has a badge, because the player can do something in the window.</summary>
    bool HasAttention();

    bool IsShow();

    /// <summary>Translated text about something that is waiting to be claimed in the window, or null.</summary>
    string? WaitingText => null;
}

/// <summary>The window with the technologies of the castle.</summary>
public interface IUiUpgradesCastleViewPresenter : IBottomBarWindow
{
    void Open(EFeatureUnlockType featureUnlockType);
}

/// <summary>The window with the upgrades of the hero's stats.</summary>
public interface IUiUpgradesSkillsViewPresenter : IBottomBarWindow
{
    UiView GetView();
}

/// <summary>The shop for chests, gems and coins.</summary>
public interface IUiShopViewPresenter : IBottomBarWindow
{
    void ScrollToGems();

    void ScrollToChests();
}

/// <summary>The window with the hero's equipment.</summary>
public interface IUiCharacterUpgradeViewPresenter : IBottomBarWindow
{
    /// <summary>Opens the page of this feature.</summary>
    void Open(EFeatureUnlockType featureUnlockType);

    /// <param name="isInternalClose">Whether it is only closed temporarily, for a popup of its own.</param>
    void Close(bool isInternalClose);
}
