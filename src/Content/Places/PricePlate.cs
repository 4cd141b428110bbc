using System.Numerics;
using Engine.Scenes;
using Engine.Ui;
using Game.UiViews;
using Libs.OpenUI;

namespace Content.Places;

/// <summary>
/// Shows on the frame how much of the whole price is paid. A single currency gets all the room; without any price a sign
/// says what the place is for.
/// </summary>
public sealed class PricePlate(UiCollection<UiCurrencyView> prices, Image frame, Image sign) : SceneComponent
{
    protected override void OnUpdate()
    {
        var (rows, paid) = (prices.GetItems(), 0f);
        foreach (var row in rows)
            paid += Math.Clamp(row.Wallet.Progress, 0, 1);
        sign.Object.Active = rows.Count == 0;
        frame.Fill = rows.Count > 0 ? paid / rows.Count : 0;
        Transform.LocalScale = new Vector3(rows.Count switch { <= 1 => 1.75f, 2 => 1.35f, 3 => 1.1f, _ => 0.9f });
    }
}
