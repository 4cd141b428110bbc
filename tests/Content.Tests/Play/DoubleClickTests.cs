using Engine.Input;
using Engine.Ui;
using Game.Goods;
using Game.Ui;
using Game.UiViews;
using R3;

namespace Content.Tests.Play;

/// <summary>Many people click twice on everything. What lies under a window that closes takes no gems for it.</summary>
public sealed class DoubleClickTests : IDisposable
{
    private readonly HomePlayer _player = new();

    public void Dispose() => _player.Dispose();

    [Theory]
    [InlineData(0.1)]
    [InlineData(0.3)]
    [InlineData(0.45)]
    public void Who_takes_what_was_in_a_chest_buys_none(double pause)
    {
        OpenShop(gems: 500);
        _player.Press<UiShopView>(static shop => shop.CollectionShopChest.GetItems()[0].ButtonCommon);
        _player.Play(2);
        var gems = _player["Gem"];
        Click(_player.Screen<UiCharItemReceivedInfoView>()!.ButtonClose, times: 8, pause);
        Assert.Equal(gems, _player["Gem"]);
    }

    [Theory]
    [InlineData(0.3)]
    [InlineData(0.45)]
    public void Who_buys_coins_gets_one_heap(double pause)
    {
        OpenShop(gems: 300);
        var shop = _player.Screen<UiShopView>()!;
        _player.Happen(() => shop.ScrollToTarget((RectTransform)shop.CollectionShopCoins.CollectionRoot.Transform));
        _player.Play(1);
        var heaps = 0;
        _player.Ask<ICurrencyController>().OnCurrencySpend.Subscribe(_ => heaps++);
        Click(shop.CollectionShopCoins.GetItems()[2].Button, times: 8, pause);
        Assert.Equal(1, heaps);
    }

    private void OpenShop(long gems)
    {
        _player.Play(3);
        _player.Give("Gem", gems);
        _player.Happen(() => _player.Ask<IUiShopViewPresenter>().Open());
        _player.Play(1);
    }

    private void Click(Selectable button, int times, double pause)
    {
        var place = ScriptedInput.PositionOf(button);
        for (var click = 0; click < times; click++)
        {
            _player.Finger.Click(place);
            _player.Play(pause);
        }

        _player.Play(3);
    }
}
