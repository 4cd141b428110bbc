using Engine.Scenes;
using Engine.Tweens;
using Game.Models.Currency;

namespace Game.Controllers.Currencies;

/// <summary>Keeps what the player owns.</summary>
public interface ICurrencyController
{
    void AddCurrency(CurrencyAmount amount, bool playSound, bool skipConverted, bool skipSendAnalytics);

    CurrencyData? GetCurrencyDataById(string id);

    /// <summary>Flies there from the root, and is added when it lands.</summary>
    Sequence SpendToResourcePanel(CurrencyAmount amount, Transform root);
}
