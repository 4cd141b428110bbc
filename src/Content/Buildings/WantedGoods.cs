using Content.Screens;
using Game.Buildings;
using Game.Trade;
using R3;

namespace Content.Buildings;

/// <summary>Adds pictures of what a shop takes to the sign over its empty counter.</summary>
internal sealed class WantedGoods : SceneComponent
{
    private const int Most = 4;

    private readonly Image[] _pictures = new Image[Most];

    private BuildingView? _building;

    protected override void OnCreated()
    {
        _building = Object.GetInParents<BuildingView>();
        _building?.OnLevelChange.Subscribe(_ => Show()).EndWith(this);
    }

    protected override void OnEnabled() => Show();

    private void Show()
    {
        var goods = Object.GetInParents<ICurrencyGroupDataProvider>()?.GetCurrencyGroupLevelData(_building?.Level ?? 0) ?? [];
        Object.Get<Image>()!.Enabled = goods.Count > 0;
        for (var i = 0; i < Most; i++)
        {
            if (_pictures[i] is null)
                Object.Add((_pictures[i] = Pieces.Icon(72)).Object);
            _pictures[i].Object.Active = i < goods.Count;
            if (i < goods.Count)
                _pictures[i].Picture = goods[i].Currency.Icon;
        }
    }
}
