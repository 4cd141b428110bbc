using Game.Equipment;
using Game.Goods;
using Game.Rewards;
using Game.Ui;
using Game.Units;
using R3;

namespace Game.UiViews;

/// <summary>The hero's clothes: he tries on what is pressed, and the buttons say how it becomes his.</summary>
public sealed class SkinsTab(UiCharacterUpgradeView window, HeroInWindow stage, ISkinsController skins,
    ICurrencyController currencies, ICharactersController characters, IAdController adController, SignalBus signalBus,
    ILocalizationProvider localization)
{
    private readonly UiTabSkinsView _view = window.UiTabSkinsView;
    private RewardChoice _rewarded = null!;
    private string _selectedId = "";
    private string _watchedForId = "";

    private string? WornId => characters.PlayerMain is { } hero ? skins.GetIdFromModel(hero.Object.Name) : null;

    public void Begin()
    {
        _view.ButtonUseSkin.Clicked.Subscribe(_ => Wear()).EndWith(_view);
        _view.ButtonUnlockSoft.Clicked.Subscribe(_ => Buy()).EndWith(_view);
        currencies.OnCurrencyChange.Subscribe(_ =>
        {
            if (_view.ButtonUnlockSoft.Object.IsActiveInHierarchy)
                ShowWays(_selectedId);
        }).EndWith(_view);
        // He may only be looking round: it counts as clicked when he does so.
        _view.ButtonUnlockRewarded.Button.Clicked.Subscribe(_ =>
        {
            if (_view.ButtonUnlockRewarded.CanActivate())
                _rewarded.Offer.Click(isAnnounced: true);
        }).EndWith(_view);
        _rewarded = new RewardChoice(new RewardOffer(AdPlacement.AdRewardedGetSkin, adController, signalBus), currencies,
            _view.ButtonUnlockRewarded, _view.ButtonUnlockTicket, Earn)
        {
            Repeats = true,
        };
    }

    public void Fill()
    {
        FillCells();
        if (Find(WornId) is { } worn)
            Select(worn);
    }

    private UiSkinCellView? Find(string? id) =>
        _view.CollectionSkinsCell.GetItems().FirstOrDefault(cell => cell.Id == id);

    private void FillCells()
    {
        _view.CollectionSkinsCell.Clear();
        foreach (var skin in skins.GetSkinsData().Values)
        {
            var cell = Add(skin.SkinID);
            cell.Icon.Picture = skins.GetSkinIcon(skin.SkinID);
            cell.Caption.Value = localization.Get(skin.Name);
            ShowState(cell);
        }

        for (var i = 0; i < UiTabSkinsView.LockedItemsCount; i++)
            Add($"{i}").SetState(ESkinState.Mystic);
    }

    private UiSkinCellView Add(string id)
    {
        var cell = _view.CollectionSkinsCell.AddItem();
        cell.Id = id;
        cell.AttentionState.SetState(EAttentionState.None, checkState: false);
        cell.SelectedRoot.Active = id == _selectedId;
        cell.ButtonSelect.Clicked.Subscribe(_ => Select(cell)).EndWith(cell.Object);
        return cell;
    }

    private void ShowState(UiSkinCellView cell)
    {
        var id = cell.Id;
        var isOwned = skins.IsAvailable(id);
        var takesViews = skins.HasUnlockRW(id, out var count);
        var watched = skins.GetRwCommonAccumulatedViews();
        if (!isOwned && count > 1 && watched >= count)
        {
            skins.SkinUnlock(id);
            cell.PlayAnimationUnlock(static () => { });
            isOwned = true;
        }

        if (isOwned)
        {
            cell.SetState(id == WornId ? ESkinState.Used : ESkinState.Owned);
            if (id != _selectedId && skins.GetSkinDataVo(id) is { HasApplied: false })
                cell.AttentionState.SetState(EAttentionState.New, checkState: true);
        }
        else if (skins.HasPrice(id, out var price))
        {
            cell.SetState(ESkinState.Available);
            cell.UiCurrencyViewAvailable.Set(price!.Currency, price.Amount);
        }
        else if (takesViews)
        {
            cell.SetState(count > 1 ? ESkinState.AvailableRwBar : ESkinState.AvailableRwSingle);
            cell.TextRwAccumulated.Value = $"{watched}/{count}";
            cell.SliderRwCount.Fill = (float)watched / count;
        }
        else
        {
            cell.SetState(ESkinState.Locked);
        }
    }

    private void Select(UiSkinCellView cell)
    {
        Find(_selectedId)?.Select(false);
        cell.Select(true);
        _selectedId = cell.Id;
        if (cell.State == ESkinState.Mystic)
        {
            ShowWays(cell.Id);
            return;
        }

        if (skins.GetSkinDataVo(cell.Id) is { HasApplied: false })
        {
            skins.SetHasApply(cell.Id, true);
            cell.AttentionState.SetState(EAttentionState.None, checkState: true);
        }

        var model = skins.GetSkinData(cell.Id)!.Model;
        if (skins.GetCharacterTemplateByName(model) is null)
        {
            Log.Error($"no hero for model = {model}");
            return;
        }

        stage.ShowClothes(model);
        ShowWays(cell.Id);
    }

    private void ShowWays(string id)
    {
        if (skins.GetSkinData(id) is not { } skin)
        {
            ShowButtons(isLocked: true);
            _view.DescriptionText.Value = "";
            return;
        }

        var isOwned = skins.IsAvailable(id);
        var text = isOwned ? skin.Description : skin.LockedDescription;
        _view.DescriptionText.Value = text.Length > 0 ? localization.Get(text) : "";
        if (isOwned)
        {
            ShowButtons(canWear: id != WornId);
            return;
        }

        var hasPrice = skins.HasPrice(id, out var price);
        var takesViews = skins.HasUnlockRW(id, out var count);
        var takesTicket = count == 1 && currencies.HasTickets();
        var canWatch = takesViews && !takesTicket && adController.IsRewardedOffered(AdPlacement.AdRewardedGetSkin);
        var wasOffered = _view.ButtonUnlockRewarded.Object.Active;
        ShowButtons(canBuy: hasPrice, canWatch: canWatch, takesTicket: takesTicket,
            isLocked: !hasPrice && !takesTicket && !canWatch);
        if (price is not null)
        {
            _view.ButtonUnlockSoftUiCurrencyViewBase.Set(price.Currency, price.Amount);
            _view.ButtonUnlockSoft.Interactable = currencies.HasCurrency(price);
        }

        _view.TextRewardedCount.Value = $"{skins.GetRwCommonAccumulatedViews()}/{count}";
        if (!takesViews)
            return;
        _watchedForId = id;
        if (!wasOffered)
            _rewarded.Begin(_rewarded.Offer.ShowAmongOthers);
    }

    private void ShowButtons(bool canWear = false, bool canBuy = false, bool canWatch = false, bool takesTicket = false,
        bool isLocked = false)
    {
        _view.ButtonUseSkin.Object.Active = canWear;
        _view.ButtonUnlockSoft.Object.Active = canBuy;
        _view.ButtonUnlockRewarded.Object.Active = canWatch;
        _view.ButtonUnlockTicket.Object.Active = takesTicket;
        _view.ButtonLocked.Object.Active = isLocked;
        _view.ButtonsRoot.Active = canWear || canBuy || canWatch || takesTicket || isLocked;
    }

    private void Wear()
    {
        skins.ApplySkin(_selectedId);
        Refresh();
    }

    private void Buy()
    {
        // The gems may have gone elsewhere since the price was shown, and the clothes may be his already.
        if (!skins.IsAvailable(_selectedId) && skins.SkinUnlockForCurrency(_selectedId))
            Cheer(_selectedId);
        else
            Refresh();
    }

    private void Earn(bool isEarned)
    {
        // The player may have turned to a place without clothes meanwhile.
        if (isEarned)
            skins.SkinSpendAdReward(_watchedForId);
        if (isEarned && !skins.IsAvailable(_watchedForId) && skins.SkinUnlockIfRwCondition(_watchedForId))
            Cheer(_watchedForId);
        else
            Refresh();
    }

    private void Cheer(string id)
    {
        // What is his can't be bought or watched for again while it is cheered.
        ShowWays(_selectedId);
        // The window may be closed before the advertisement ends.
        if (Find(id) is { Object.IsActiveInHierarchy: true } cell)
            cell.PlayAnimationUnlock(Refresh);
    }

    private void Refresh()
    {
        FillCells();
        ShowWays(_selectedId);
    }
}
