/*
 * Checks the indicator service that lights views by key. Tests register views under one shared
 * key, switch the key on with Active, and end that activation by disposing the object it returned.
 * The presenter of the hand is a fake that reads a field at each call, so a test can hide the hand
 * halfway through.
 */
using Engine.Loop;
using Engine.Scenes;
using Engine.Ui;
using Game.Services.Indicators;
using Game.Services.Indicators.Impls;
using Game.UiViews;
using Support;

namespace Game.Tests.Screens;

public sealed class ButtonLightTests : IDisposable
{
    private const string Key = "Shop";

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    private readonly IUiIndicatorService _lights;
    private bool _isHandOut;

    public ButtonLightTests() => _lights = new UiTutorialBacklightIndicatorService(
        StandIn.For<IUiAccentHandViewPresenter>((nameof(IUiAccentHandViewPresenter.IsShow), () => _isHandOut)));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_light_is_on_while_its_key_is_whoever_came_first()
    {
        var (early, late) = (Light(), Light());
        _lights.Register(Key, early);
        var mission = _lights.Active(Key);
        // This view is registered after the key became active and must light up without a second
        // call to Active.
        _lights.Register(Key, late);
        Assert.True(early.IsShow() && late.IsShow());

        mission.Dispose();
        Assert.False(early.IsShow() || late.IsShow());
    }

    [Fact]
    public void Nothing_shines_while_a_hand_points_elsewhere()
    {
        _isHandOut = true;
        var light = Light();
        _lights.Active(Key);
        _lights.Register(Key, light);
        Assert.False(light.IsShow());

        _isHandOut = false;
        // Changing the field notifies nobody, so ShowActive makes the service look at the active
        // key again.
        _lights.ShowActive(true);
        Assert.True(light.IsShow());
    }

    [Fact]
    public void A_hand_that_always_shows_stays_until_its_key_is_off()
    {
        var hand = Add(new RectTransform());
        var light = Light(isHandAlwaysShow: true);
        _lights.Register(Key, light, hand, null, null);
        var mission = _lights.Active(Key);
        _loop.RunVirtual(0.1);
        Assert.True(hand.Object.Active);

        // ShowActive(false) puts out the light but not a hand that always shows; that one goes
        // when the activation is disposed.
        _lights.ShowActive(false);
        Assert.Equal((false, true), (light.IsShow(), hand.Object.Active));
        mission.Dispose();
        Assert.False(hand.Object.Active);
    }

    private UiTutorialBacklightIndicatorView Light(bool isHandAlwaysShow = false)
    {
        var view = new UiTutorialBacklightIndicatorView
        {
            IsHandAlwaysShow = isHandAlwaysShow,
            HandPointRectTransform = Add(new RectTransform()),
        };
        // The object starts inactive, so a view isn't already on before the service has touched
        // it.
        _loop.Stage.Add(new SceneObject("light") { Active = false, Components = { view } });
        return view;
    }

    private RectTransform Add(RectTransform place)
    {
        _loop.Stage.Add(new SceneObject("place", place));
        return place;
    }
}
