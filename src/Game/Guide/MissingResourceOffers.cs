/*
 * Keeps an offer button for each registered building whose price the player can't pay, and shows
 * the one nearest to the hero. Callers register a building with Add, refresh its amounts with
 * Update and drop it with Remove. None of these shows a button: LateTick picks the nearest entry
 * of _offers in every frame and switches visibility, so OnShow follows from the hero's position,
 * not from Add.
 */
using Game.Buildings;
using Game.Goods;
using Game.Online;
using Game.Tables;
using Game.Ui;
using Game.Units;
using R3;

namespace Game.Guide;

/// <summary>Offers missing goods at the building closest to the hero. Only one offer is visible at a time.</summary>
public sealed class MissingResourceOffers(
    ICurrencyController currencyController,
    IAdController adController,
    ICharactersController charactersController,
    IFeatureUnlockController featureUnlockController,
    IUiPopupNotEnoughRwViewPresenter notEnoughPopup) : ILateTick
{
    private readonly Dictionary<GameEntity, UiCanvasResourcesButtonRwItem> _offers = [];
    private readonly Subject<GameEntity> _onShow = new();
    private readonly Subject<GameEntity> _onHide = new();

    public Observable<GameEntity> OnShow => _onShow;

    public Observable<GameEntity> OnHide => _onHide;

    private bool IsActive => featureUnlockController.IsFeatureActive(EFeatureUnlockType.RwContextGetOffer);

    public void Add(GameEntity entity, CanvasBuild canvas, IReadOnlyList<CurrencyAmount> missing)
    {
        // Nothing is registered in these cases, so later calls of Update and Remove find no entry
        // and do nothing.
        if (!IsActive || canvas.CollectionUiCanvasResourcesButton is not { } buttons
            || entity.HasProductionAdvancedCharacter)
        {
            return;
        }

        // The last button of a canvas is used again, so its click handler is subscribed only once,
        // in CreateOffer.
        var offer = buttons.Count() > 0 ? buttons.GetItems()[^1] : CreateOffer(buttons);
        Fill(offer, missing);
        _offers.TryAdd(entity, offer);
    }

    public void Update(GameEntity entity, IReadOnlyList<CurrencyAmount> missing)
    {
        if (IsActive && _offers.TryGetValue(entity, out var offer))
            Fill(offer, missing);
    }

    public void Remove(GameEntity entity)
    {
        // Unlike Add and Update, this doesn't ask IsActive, so an offer can still be withdrawn
        // once the feature is off.
        if (!_offers.Remove(entity, out var offer))
            return;

        offer.SetActive(false, useAnimation: true);
        _onHide.OnNext(entity);
    }

    public void LateTick()
    {
        // The count has to be checked first: MinBy throws on an empty dictionary, as its pairs are
        // structs.
        if (_offers.Count > 0 && IsActive && charactersController.PlayerMain is { } hero && hero.Exists())
            ShowNearest(hero.Transform.Position);
    }

    private void ShowNearest(Vector3 position)
    {
        var (entity, nearest) = _offers.MinBy(pair =>
            Vector3.DistanceSquared(pair.Key.Building.Transform.Position, position));
        // Runs even while the offer stays visible, so that it moves on to the next currency once
        // the player has enough of one.
        var isMissing = TrySelectCurrency(nearest);
        if (isMissing == nearest.IsActive)
            return;

        nearest.SetActive(isMissing, useAnimation: true);
        if (!isMissing)
        {
            _onHide.OnNext(entity);
            return;
        }

        nearest.Object.SetLastSibling();
        _onShow.OnNext(entity);
        // The others stay in _offers and can come back when the hero walks nearer to them.
        foreach (var other in _offers.Values.Where(other => other != nearest && other.IsActive))
            other.SetActive(false, useAnimation: true);
    }

    private UiCanvasResourcesButtonRwItem CreateOffer(UiCollection<UiCanvasResourcesButtonRwItem> buttons)
    {
        var offer = buttons.AddItem();
        // The amounts are read at the click, so the popup gets those of the latest Fill.
        // CurrencyAmount is set by TrySelectCurrency before the offer is shown.
        offer.Button.Clicked.Subscribe(_ => notEnoughPopup.Open(offer.CurrencyAmounts, offer.CurrencyAmount!)).EndWith(offer);
        offer.SetActive(false, useAnimation: false);
        return offer;
    }

    private void Fill(UiCanvasResourcesButtonRwItem offer, IReadOnlyList<CurrencyAmount> missing)
    {
        var rewards = notEnoughPopup.GetRewardCurrencies(missing);

        // Currencies that aren't offered for an advertisement are left out.
        (CurrencyAmount Missing, CurrencyAmount? Reward)[] offeredAmounts =
            [.. missing.Zip(rewards).Where(static pair => pair.Second is not null)];
        // Both lists come from the same filtered pairs, so an index means the same currency in
        // each; TrySelectCurrency relies on it. If the second of three rewards is null, both lists
        // have two entries.
        offer.UpdateCurrencyAmounts([.. offeredAmounts.Select(static pair => pair.Missing)]);
        offer.UpdateCurrencyAmountsReward([.. offeredAmounts.Select(static pair => pair.Reward!)]);
    }

    /// <summary>Selects the missing currency that is offered. Returns false if nothing is missing any more.</summary>
    private bool TrySelectCurrency(UiCanvasResourcesButtonRwItem offer)
    {
        var index = FindMissingCurrency(offer.CurrencyAmounts);
        if (index < 0)
            return false;
        if (offer.CurrencyAmount == offer.CurrencyAmounts[index])
            return true;

        var reward = offer.CurrencyAmountsReward[index];

        // For gems the player gets exactly what is missing, so there is no amount to show.
        if (currencyController.HasTickets() || adController.IsRewardedOffered(AdPlacement.AdRewardedContextGetOffer))
            offer.UiCurrencyView.SetCurrencyAmount(reward, addPlus: true);
        else
            offer.UiCurrencyView.Set(reward.Currency?.Icon, "+");

        offer.UpdateCurrencyAmount(offer.CurrencyAmounts[index]);
        return true;
    }

    /// <summary>Returns the index of the missing currency that is offered, or -1 if nothing is missing.</summary>
    private int FindMissingCurrency(IReadOnlyList<CurrencyAmount> amounts)
    {
        // If the skipped currency is missing at 0 and another at 2, the loop notes 0, goes on and
        // ends with 2. If only the skipped one is missing, 0 remains.
        var index = -1;
        for (var i = 0; i < amounts.Count; i++)
        {
            if (currencyController.HasCurrency(amounts[i]))
                continue;

            index = i;

            // The skipped currency is only offered if nothing else is missing.
            if (amounts[i].Id != adController.AdsData.RwContextGetOfferCurrencySkip)
                break;
        }

        return index;
    }
}
