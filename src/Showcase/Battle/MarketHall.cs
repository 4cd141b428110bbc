/*
 * Sets up a market hall and a desk, and adds a Merchant that raises their levels and stocks the
 * counter. One second after its start, the Merchant does this once by itself; the steps repeat
 * either part on demand. Things creates the Merchant, so it has to run before Steps is called.
 */
using System.Numerics;
using Content.Buildings;
using Engine.Composition;
using Engine.Scenes;
using Engine.Storage;
using Game.Controllers.Currencies;
using Game.Models.Buildings;
using Game.Models.Currency;
using Game.ObjectComponents;

namespace Showcase.Battle;

/// <summary>Customers fetch goods from the counters and pay at the desk. The hero may bring more, and take the money.</summary>
public sealed class MarketHall : OutpostExhibit
{
    private Merchant _merchant = null!;

    public override string Group => "Places";

    public override float PictureAfter => 13;

    /// <summary>
    /// Naming the methods directly binds the current _merchant at once, so it must not be null
    /// here. A lambda would look it up only when the step runs.
    /// </summary>
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Fill", _merchant.Fill, 12),
        new("Rise", _merchant.Rise, 6),
    ];

    protected override IEnumerable<(SceneObject Thing, Vector2 Place)> Things(Assets assets)
    {
        var (hall, desk) = Marketplace.Build(assets);
        _merchant = new Merchant(assets, hall, desk);
        return [(hall.Object, new(6.6f, -4.5f)), (desk.Object, new(-8, -4.5f)), (new SceneObject("Merchant") { Components = { _merchant } }, new(0, 0))];
    }

    private sealed class Merchant(Assets assets, BuildingView hall, BuildingView desk) : InjectedSceneComponent
    {
        /// <summary>Enough to know all goods that are made on the holm.</summary>
        private const int Experience = 780;

        /// <summary>
        /// Filled by injection, so it can be used from OnStart on, but not in the constructor.
        /// </summary>
        [Inject]
        private readonly ICurrencyController _currencies = null!;

        /// <summary>
        /// Adds to the stock and does not reset it: each call brings another 20 of each kind.
        /// </summary>
        public void Fill()
        {
            foreach (var goods in new[] { "Plank", "Brick", "Cloth" })
                hall.Entity.Counter.Data.Stock.Add(goods, 20);
        }

        public void Rise()
        {
            hall.LevelUp();
            desk.LevelUp();
        }

        /// <summary>
        /// The experience is granted first, then both buildings rise, and the goods come last, so
        /// the counter is stocked at its new level.
        /// </summary>
        protected override void OnStart() => Loop.Timers.After(1, () =>
        {
            _currencies.AddCurrency(new CurrencyAmount(assets.Get<CurrencyData>("Game/Currency/Xp"), Experience));
            Rise();
            Fill();
        });
    }
}
