using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Game.Buildings;
using Game.Goods;
using Game.Guide;
using Game.Missions;
using Game.Tables;
using Game.Units;
using Game.World;

namespace Game.UiViews.Console.Completion;

/// <summary>
/// Base class of the strategies, with methods that check the mission's parameters, give currency to the player and move the
/// hero.
/// </summary>
public abstract class AMissionCompleteStrategy : IMissionCompleteStrategy
{
    [Inject]
    private readonly ICharactersController _charactersController = null!;

    [Inject]
    private readonly ICurrencyController _currencyController = null!;

    [Inject]
    private readonly IBuildingsProvider _buildingsProvider = null!;

    [Inject]
    private readonly IResourceTargetProvider _resourceTargetProvider = null!;

    [Inject]
    private readonly IInputProvider _inputProvider = null!;

    [Inject]
    private readonly ShipToIslands _shipToIslands = null!;

    public abstract string MissionType { get; }

    public void Complete(Mission mission) => OnComplete(mission.MissionData);

    protected abstract void OnComplete(MissionData mission);

    protected static void AssertTrue([DoesNotReturnIf(false)] bool condition, string message)
    {
        if (!condition)
            throw new MissionCompleteException(message);
    }

    protected static int AssertNumber(string text, string message)
    {
        AssertTrue(int.TryParse(text, CultureInfo.InvariantCulture, out var number), message);
        return number;
    }

    protected BuildingView AssertBuilding(string id)
    {
        var building = _buildingsProvider.GetBuildingViewById(id);
        AssertTrue(building is not null, $"No building '{id}'");
        return building;
    }

    protected CurrencyAmount AssertAmount(string amount, string currencyId)
    {
        AssertTrue(_currencyController.CurrencyData.TryGetValue(currencyId, out var currency), $"No currency '{currencyId}'");
        return new CurrencyAmount(currency, AssertNumber(amount, "Currency amount not a number"));
    }

    /// <summary>Checks that the player can obtain all of these currencies in the current level.</summary>
    protected void AssertCurrencyAvailable(IEnumerable<CurrencyAmount> amounts)
    {
        var errors = amounts.Where(amount => !IsAvailable(amount.Id))
            .Select(static amount => $"Unavailable resource '{amount.Id}'");
        var message = string.Join('\n', errors);
        AssertTrue(message.Length == 0, message);

        // Crowns and tokens come from the islands.
        bool IsAvailable(string id) => id is GameData.CROWN or GameData.TOKEN
            || _resourceTargetProvider.GetResourceTransformForCurrency(id) is not null;
    }

    protected void AddCurrencyToPlayer(CurrencyAmount amount) => _currencyController.AddCurrency(amount);

    /// <summary>Gives the player the difference between these prices and what he owns.</summary>
    protected void AddMissingToPlayer(IEnumerable<CurrencyAmount> prices)
    {
        foreach (var price in prices.ToArray())
        {
            if (price.Currency is not { IsXp: false })
                continue;

            var missingAmount = price.Amount - _currencyController.GetAmount(price.Id);
            if (missingAmount > 0)
                AddCurrencyToPlayer(new CurrencyAmount(price.Currency, missingAmount));
        }
    }

    /// <summary>
    /// Moves the hero to a position. If there is a trigger zone, it is selected, so that the hero also pays there.
    /// </summary>
    protected void PlayerMoveTo(Transform target)
    {
        CharactersHelper.SetAt(_charactersController.PlayerMain, target);
        if (target.Object.Get<TriggerZone>() is { } zone)
            _inputProvider.Choose(zone);
    }

    /// <summary>Moves the hero to where he leaves for the islands.</summary>
    protected void SetPlayerToBattleStartTriggerZoneTravel()
    {
        var ship = _shipToIslands.Find();
        AssertTrue(ship is not null, "There is no ship to the islands");
        PlayerMoveTo(ship);
    }
}
