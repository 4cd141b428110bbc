/*
 * Builds one cell per skin plus some placeholders, and keeps the cells, the buttons and the 3D
 * copy of the hero in step with the selected skin. Begin has to run once before Fill, because it
 * connects the buttons and creates the reward buttons that the later steps use. A click on a cell
 * goes through SkinSelect, which stores the id in _selectedId and updates the hero and the
 * buttons. Buying, equipping and watching an advertisement end in Refresh or PlayUnlock, which
 * read the state of the skins again instead of tracking changes.
 */
using Game.Equipment;
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Ui;
using Game.Units;
using R3;

namespace Game.UiViews;

/// <summary>Controls the page with the skins. A click shows a skin on the hero, and the buttons unlock or equip it.</summary>
public sealed class SkinsTab(
    UiCharacterUpgradeView window,
    HeroPreview heroPreview,
    ISkinsController skinsController,
    ICurrencyController currencyController,
    ICharactersController charactersController,
    IAdController adController,
    SignalBus signalBus,
    ILocalizationProvider localizationProvider)
{
    private readonly UiTabSkinsView _view = window.UiTabSkinsView;
    /// <summary>
    /// Null until Begin has run. SkinSetButtonsState uses it for skins that need advertisements.
    /// </summary>
    private RewardButtons _rewardButtons = null!;
    /// <summary>
    /// Survives the rebuilding of the cells, so that AddCell can mark the same skin as selected
    /// again.
    /// </summary>
    private string _selectedId = "";

    /// <summary>Id of the skin for which the player watches an advertisement or uses a ticket.</summary>
    private string _adSkinId = "";

    /// <summary>Id of the skin that the hero wears.</summary>
    private string? WornId =>
        charactersController.PlayerMain is { } hero ? skinsController.GetIdFromModel(hero.Object.Name) : null;

    public void Begin()
    {
        _view.ButtonUseSkin.Clicked.Subscribe(_ => EquipSkin()).EndWith(_view);
        _view.ButtonUnlockSoft.Clicked.Subscribe(_ => Buy()).EndWith(_view);
        // A change of currency can only affect whether the price can be paid, so nothing is
        // updated while the buy button is hidden.
        currencyController.OnCurrencyChange.Subscribe(_ =>
        {
            if (_view.ButtonUnlockSoft.Object.IsActiveInHierarchy)
                SkinSetButtonsState(_selectedId);
        }).EndWith(_view);

        // The player may select another skin before the advertisement starts.
        _view.ButtonUnlockRewarded.Button.Clicked.Merge(_view.ButtonUnlockTicket.Clicked)
            .Subscribe(_ => _adSkinId = _selectedId).EndWith(_view);

        // The offer counts as clicked only when the button is pressed, as it is visible whenever such a skin is selected.
        _view.ButtonUnlockRewarded.Button.Clicked.Subscribe(_ =>
        {
            // _rewardButtons is assigned further below, which is early enough because this only
            // runs on a click.
            if (_view.ButtonUnlockRewarded.CanActivate())
                _rewardButtons.Offer.ReportClicked(isAnnounced: true);
        }).EndWith(_view);

        var offer = new RewardOffer(AdPlacement.AdRewardedGetSkin, adController, signalBus);
        _rewardButtons = new RewardButtons(offer, currencyController, _view.ButtonUnlockRewarded, _view.ButtonUnlockTicket,
            OnAdWatched)
        {
            IsReusable = true,
        };
    }

    /// <summary>
    /// Rebuilds the cells and selects the worn skin. Without a main hero WornId is null, no cell
    /// matches, and the earlier selection stays.
    /// </summary>
    public void Fill()
    {
        TabSkinsShowItems();
        if (FindCell(WornId) is { } wornSkinCell)
            SkinSelect(wornSkinCell);
    }

    private UiSkinCellView? FindCell(string? id) =>
        _view.CollectionSkinsCell.GetItems().FirstOrDefault(cell => cell.Id == id);

    private void TabSkinsShowItems()
    {
        _view.CollectionSkinsCell.Clear();
        foreach (var skin in skinsController.GetSkinsData().Values)
        {
            var cell = AddCell(skin.SkinID);
            cell.Icon.Picture = skinsController.GetSkinIcon(skin.SkinID);
            cell.Caption.Value = localizationProvider.Get(skin.Name);
            SkinSetState(cell);
        }

        // The placeholders get their index as id, so a count of 3 gives "0", "1" and "2". They
        // have no skin data, and SkinSelect and SkinSetButtonsState handle them separately.
        for (var i = 0; i < UiTabSkinsView.LockedItemsCount; i++)
            AddCell($"{i}").SetState(ESkinState.Mystic);
    }

    private UiSkinCellView AddCell(string id)
    {
        var cell = _view.CollectionSkinsCell.AddItem();
        cell.Id = id;
        cell.AttentionState.SetState(EAttentionState.None, checkState: false);
        // Restores the highlight after a rebuild, as the new cells know nothing of the earlier
        // selection.
        cell.SelectedRoot.Active = id == _selectedId;
        cell.ButtonSelect.Clicked.Subscribe(_ => SkinSelect(cell)).EndWith(cell.Object);
        return cell;
    }

    /// <summary>Shows the state of a skin. If enough advertisements were watched for it, it is unlocked first.</summary>
    private void SkinSetState(UiSkinCellView cell)
    {
        var id = cell.Id;
        var isOwned = skinsController.IsAvailable(id);
        var needsAds = skinsController.HasUnlockRW(id, out var requiredAds);
        var watchedAds = skinsController.GetRwCommonAccumulatedViews();
        // The number of watched advertisements is shared by all skins, so one count can unlock
        // several of them. With 5 required and 5 watched, the skin is unlocked here. A skin that
        // requires just 1 is excluded, or any earlier view would unlock it, and is left to
        // OnAdWatched.
        if (!isOwned && requiredAds > 1 && watchedAds >= requiredAds)
        {
            skinsController.SkinUnlock(id);
            // Nothing is left to do after the animation, because the state of the cell is set just
            // below.
            cell.PlayAnimationUnlock(static () => { });
            isOwned = true;
        }

        if (isOwned)
        {
            cell.SetState(id == WornId ? ESkinState.Used : ESkinState.Owned);
            // The selected skin gets no badge, since the player is already looking at it.
            if (id != _selectedId && skinsController.GetSkinDataVo(id) is { HasApplied: false })
                cell.AttentionState.SetState(EAttentionState.New, checkState: true);
        }
        else if (skinsController.HasPrice(id, out var price))
        {
            // A price takes precedence over advertisements in the cell, while the buttons can
            // offer both at once.
            cell.SetState(ESkinState.Available);
            cell.UiCurrencyViewAvailable.Set(price!.Currency, price.Amount);
        }
        else if (needsAds)
        {
            cell.SetState(requiredAds > 1 ? ESkinState.AvailableRwBar : ESkinState.AvailableRwSingle);
            cell.TextRwAccumulated.Value = $"{watchedAds}/{requiredAds}";
            // The cast keeps the fraction: 2 of 5 views fill the bar to 0.4.
            cell.SliderRwCount.Fill = (float)watchedAds / requiredAds;
        }
        else
        {
            cell.SetState(ESkinState.Locked);
        }
    }

    private void SkinSelect(UiSkinCellView cell)
    {
        FindCell(_selectedId)?.Select(false);
        cell.Select(true);
        _selectedId = cell.Id;
        // A placeholder has no model to show, so the hero keeps the skin that he had before.
        if (cell.IsMystic)
        {
            SkinSetButtonsState(cell.Id);
            return;
        }

        // Selecting a skin is enough to remove its "new" badge, even if the hero never wears it.
        if (skinsController.GetSkinDataVo(cell.Id) is { HasApplied: false })
        {
            // Stored through the controller, so that SkinSetState doesn't show the badge again
            // when the cells are rebuilt.
            skinsController.SetHasApply(cell.Id, hasApplied: true);
            cell.AttentionState.SetState(EAttentionState.None, checkState: true);
        }

        var model = skinsController.GetSkinData(cell.Id)!.Model;
        if (skinsController.GetCharacterTemplateByName(model) is null)
        {
            Log.Error($"there is no hero template for the model '{model}'");
            return;
        }

        heroPreview.Create3dView(model);
        SkinSetButtonsState(cell.Id);
    }

    /// <summary>
    /// Chooses the buttons and the description for a skin. An id without skin data, such as that of
    /// a placeholder, shows only the locked button and no text.
    /// </summary>
    private void SkinSetButtonsState(string id)
    {
        if (skinsController.GetSkinData(id) is not { } skin)
        {
            ShowButtons(isLocked: true);
            _view.DescriptionText.Value = "";
            return;
        }

        var isOwned = skinsController.IsAvailable(id);
        var needsAds = skinsController.HasUnlockRW(id, out var requiredAds);
        var descriptionKey = isOwned ? skin.Description : skin.LockedDescription;
        _view.DescriptionText.Value = descriptionKey.Length > 0 ? localizationProvider.Get(descriptionKey, requiredAds) : "";
        if (isOwned)
        {
            ShowButtons(canWear: id != WornId);
            return;
        }

        var hasPrice = skinsController.HasPrice(id, out var price);
        // A ticket replaces a single advertisement only. With 1 required and a ticket at hand, the
        // ticket button is shown instead of the advertisement; with 3 required, tickets are
        // ignored.
        var hasTicket = requiredAds == 1 && currencyController.HasTickets();
        var canWatch = needsAds && !hasTicket && adController.IsRewardedOffered(AdPlacement.AdRewardedGetSkin);
        // Has to be read before ShowButtons overwrites it. It keeps Begin from running again when
        // the player moves between two skins that both show the advertisement button.
        var wasOffered = _view.ButtonUnlockRewarded.Object.Active;
        ShowButtons(canBuy: hasPrice, canWatch: canWatch, hasTicket: hasTicket,
            isLocked: !hasPrice && !hasTicket && !canWatch);
        if (price is not null)
        {
            _view.ButtonUnlockSoftUiCurrencyViewBase.Set(price.Currency, price.Amount);
            // The button stays visible with its price when the player can't pay, but it can't be
            // pressed.
            _view.ButtonUnlockSoft.Interactable = currencyController.HasCurrency(price);
        }

        _view.TextRewardedCount.Value = $"{skinsController.GetRwCommonAccumulatedViews()}/{requiredAds}";
        if (needsAds && !wasOffered)
            _rewardButtons.Begin(_rewardButtons.Offer.ReportListed);
    }

    /// <summary>
    /// Buttons that a caller doesn't name are hidden. For the worn skin all flags are false, so the
    /// root disappears as well.
    /// </summary>
    private void ShowButtons(bool canWear = false, bool canBuy = false, bool canWatch = false, bool hasTicket = false,
        bool isLocked = false)
    {
        _view.ButtonUseSkin.Object.Active = canWear;
        _view.ButtonUnlockSoft.Object.Active = canBuy;
        _view.ButtonUnlockRewarded.Object.Active = canWatch;
        _view.ButtonUnlockTicket.Object.Active = hasTicket;
        _view.ButtonLocked.Object.Active = isLocked;
        _view.ButtonsRoot.Active = canWear || canBuy || canWatch || hasTicket || isLocked;
    }

    private void EquipSkin()
    {
        skinsController.ApplySkin(_selectedId);
        // Rebuilds all cells, because the skin worn before has to change from used to owned too.
        Refresh();
    }

    private void Buy()
    {
        // The gems may have been spent since the price was shown, or the skin may already be unlocked.
        if (!skinsController.IsAvailable(_selectedId) && skinsController.SkinUnlockForCurrency(_selectedId))
            PlayUnlock(_selectedId);
        else
            Refresh();
    }

    private void OnAdWatched(bool isEarned)
    {
        if (!isEarned)
        {
            Refresh();
            return;
        }

        // Uses the skin stored at the click, not the selected one. If more advertisements are
        // required, the condition isn't met yet and Refresh just shows the new progress.
        skinsController.SkinSpendAdReward(_adSkinId);
        if (!skinsController.IsAvailable(_adSkinId) && skinsController.SkinUnlockIfRwCondition(_adSkinId))
            PlayUnlock(_adSkinId);
        else
            Refresh();
    }

    /// <summary>
    /// The id can differ from the selected skin, whose buttons are updated. The cells are rebuilt
    /// only after the animation, as rebuilding them earlier would remove the cell that plays it.
    /// </summary>
    private void PlayUnlock(string id)
    {
        // Updates the buttons first, so that the skin can't be bought again during the animation.
        SkinSetButtonsState(_selectedId);

        // The window may have been closed during the advertisement.
        if (FindCell(id) is { Object.IsActiveInHierarchy: true } cell)
            cell.PlayAnimationUnlock(Refresh);
    }

    private void Refresh()
    {
        TabSkinsShowItems();
        SkinSetButtonsState(_selectedId);
    }
}
