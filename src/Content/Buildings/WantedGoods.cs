/*
 * Shows icons of up to four goods on a sign, read from the provider above it for the building's
 * current level. Show runs on enabling and on each level change, and reuses the icon objects it
 * has made.
 */
using Content.Screens;
using Game.Buildings;
using Game.Trade;
using R3;

namespace Content.Buildings;

/// <summary>Adds icons of the goods that a shop accepts to the sign above its empty counter.</summary>
internal sealed class WantedGoods : SceneComponent
{
    private const int MaxIcons = 4;

    private readonly Image[] _icons = new Image[MaxIcons];

    private BuildingView? _building;

    protected override void OnCreated()
    {
        _building = Object.GetInParents<BuildingView>();
        _building?.OnLevelChange.Subscribe(_ => Show()).EndWith(this);
    }

    protected override void OnEnabled() => Show();

    private void Show()
    {
        var shop = Object.GetInParents<ICurrencyGroupDataProvider>();
        // Without a provider the list is empty, which turns off the image and hides the icons.
        var goods = shop?.GetCurrencyGroupLevelData(_building?.Level ?? 0) ?? [];
        Object.Get<Image>()!.Enabled = goods.Count > 0;
        for (var i = 0; i < MaxIcons; i++)
        {
            if (_icons[i] is null)
            {
                _icons[i] = Elements.Icon(72);
                Object.Add(_icons[i].Object);
            }

            // With two goods, icons 0 and 1 show while 2 and 3 are hidden; a fifth good is left
            // out.
            _icons[i].Object.Active = i < goods.Count;
            if (i < goods.Count)
                _icons[i].Picture = goods[i].Currency.Icon;
        }
    }
}
