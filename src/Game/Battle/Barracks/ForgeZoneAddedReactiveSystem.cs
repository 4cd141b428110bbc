/*
 * Keeps a stock of currency per forge, which a payment in its zone fills and damage upgrades
 * drain. Connect empties the stock and subscribes to building activation, victory, currency
 * changes and new characters. Fill pays for what is missing, sets CanProduce and passes the
 * waiting soldiers to Upgrade, which also receives soldiers as they are created. Upgrade takes
 * each price from CurrencyCurrent and clears CanProduce when the stock is too small, which stops
 * upgrades until the next Fill.
 */
using Game.Buildings;
using Game.Components.Buildings;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.World;
using R3;

namespace Game.Battle;

/// <summary>
/// Forges, which increase the damage of soldiers. The hero fills them with a currency, and each upgrade uses up some of it.
/// Filling a forge upgrades all existing soldiers, and new ones are upgraded as long as the stock lasts. It closes at the
/// victory.
/// </summary>
public sealed class ForgeZoneAddedReactiveSystem(
    GameContext gameContext,
    ICharactersController charactersController,
    ICurrencyController currencyController,
    HeroDelivery heroDelivery,
    SoldierTraining soldierTraining,
    SignalBus signalBus)
    : ABuildingRoleSystem(gameContext, GameMatcher.ForgeZone)
{
    /// <summary>
    /// Evaluated anew on each enumeration. Soldiers with IsForged set are left out, so that a
    /// refill doesn't use up stock for them again.
    /// </summary>
    private IEnumerable<CharacterView> SoldiersToUpgrade => charactersController.Players
        .Where(static unit => unit is { CharacterData.UpgradeData: not null, IsForged: false });

    protected override void Connect(GameEntity entity)
    {
        var component = entity.ForgeZone;
        var building = entity.Building;
        var forge = component.Data;

        forge.CurrencyCurrent = new CurrencyAmount(forge.CurrencyRequired?.Currency, 0);
        forge.WorkIndicator?.Active = false;
        ShowZone(forge, building.IsActive);

        building.OnActive.Where(static isActive => isActive).Subscribe(_ => ShowZone(forge, true)).EndWith(building);
        signalBus.OnVictory(() => ShowZone(forge, false)).EndWith(building);
        currencyController.OnCurrencyChange.Where(id => id == forge.CurrencyRequired?.Id).Subscribe(_ => ShowAmount(forge))
            .EndWith(building);

        if (forge.ResourceTriggerZone is { } zone)
        {
            // Fill pays the whole gap at once, so with a capacity of 100 and a stock of 30 the
            // hero needs all 70.
            zone.IsUseful = () => GetMissingAmount(forge) is { Amount: > 0 } missingAmount
                && currencyController.HasCurrency(missingAmount);
            // Also true for a full forge, where the missing amount is 0.
            forge.Price?.IsUnaffordable = () => !zone.IsUseful();
            heroDelivery.ConnectPayButton(zone);
            zone.OnActivate.Subscribe(_ => Fill(component)).EndWith(zone);
        }

        // Soldiers who replace others keep their upgrade, which has been paid.
        charactersController.OnCreateCharacter.Where(unit => !unit.IsEnemy && !soldierTraining.IsReplacing)
            .Subscribe(unit => Upgrade(component, unit)).EndWith(building);
    }

    private void Fill(ForgeZoneComponent component)
    {
        if (GetMissingAmount(component.Data) is not { } missingAmount || !currencyController.TryPay(missingAmount))
            return;

        component.Data.CurrencyCurrent!.AddAmount(missingAmount.Amount);
        component.CanProduce = true;
        component.Data.WorkIndicator?.Active = true;
        ShowAmount(component.Data);
        // Copied first, because the lazy query would otherwise still be reading Players and
        // IsForged while Upgrade changes units.
        foreach (var soldier in SoldiersToUpgrade.ToList())
            Upgrade(component, soldier);
    }

    private static CurrencyAmount? GetMissingAmount(OcForgeZone forge) =>
        forge is { CurrencyRequired: { } capacity, CurrencyCurrent: { } stock }
            ? new CurrencyAmount(capacity.Currency, capacity.Amount - stock.Amount)
            : null;

    private void Upgrade(ForgeZoneComponent component, CharacterView unit)
    {
        if (!component.CanProduce || component.Data.CurrencyCurrent is not { } stock)
            return;

        var price = unit.CharacterData?.UpgradeData?.GetForLevels(level: 0).CurrencyAmount;
        // Skips the unit but leaves CanProduce set, so the next soldier still gets a chance.
        if (price is null || price.Id != stock.Id)
            return;

        // With a stock of 50 and a price of 20, two soldiers are upgraded and the third finds only
        // 10. The remainder stays and lowers the next payment, but until then cheaper soldiers are
        // refused too.
        if (stock.Amount < price.Amount)
        {
            component.CanProduce = false;
            component.Data.WorkIndicator?.Active = false;
            return;
        }

        unit.UpgradeDamage(level: 0);
        stock.RemoveAmount(price.Amount);
        component.CanProduce = stock.Amount > 0;
        ShowAmount(component.Data);
    }

    private void ShowZone(OcForgeZone forge, bool isOpen)
    {
        forge.ResourceTriggerZone?.Object.Active = isOpen;
        forge.TextAmount?.Object.Active = isOpen;
        ShowAmount(forge);
    }

    private void ShowAmount(OcForgeZone forge)
    {
        forge.TextAmount?.Value = (forge.CurrencyCurrent?.Amount ?? 0).ToFormatNumber();
        if (forge is not { Price: { } price, CurrencyRequired: { } capacity })
            return;

        // Capacity and stock are set before Remaining is read for the sign below.
        price.Wallet.SetMaxProgress(capacity.Amount);
        price.Wallet.SetAccumulatedProgressAmount(forge.CurrencyCurrent?.Amount ?? 0);

        // The sign also shows how much the player has, since on islands the screen only shows coins.
        price.UpdateAmount(price.Wallet.Remaining, currencyController.GetAmount(capacity.Id));
    }
}
