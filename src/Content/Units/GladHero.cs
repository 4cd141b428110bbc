/*
 * Listens for currency gains and makes the hero look happy for 2.2 seconds when regular coins
 * arrive.
 */
using Engine.Scenes;
using Game.Controllers.Currencies;
using Game.Models.Character;
using Game.ObjectComponents;
using Game.Settings;
using R3;

namespace Content.Units;

/// <summary>The hero beams when he is paid.</summary>
internal sealed class GladHero : InjectedSceneComponent
{
    private const float Seconds = 2.2f;

    public void Construct(ICurrencyController currencies) => currencies.OnCurrencyAdd.Subscribe(gain =>
    {
        // The hero is looked up at each gain; without him or his Expression, nothing happens.
        if (gain.Id == GameData.REGULAR_COINS && Loop.Module<HeroOnStage>().Hero?.GetInChildren<Expression>() is { } face)
            face.Show(Mood.Happy, Seconds);
    }).EndWith(this);
}
