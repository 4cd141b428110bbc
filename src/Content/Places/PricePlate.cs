using System.Numerics;
using Engine.Scenes;
using Engine.Ui;
using Game.Models.GameZones;

namespace Content.Places;

/// <summary>Shows on the frame how much of the whole price is paid. A single currency gets all the room.</summary>
public sealed class PricePlate(CanvasBuild canvas, Image frame) : SceneComponent
{
    protected override void OnUpdate()
    {
        var (shown, paid) = (0, 0f);
        foreach (var row in canvas.Currencies.Values)
        {
            if (!row.Object.Active)
                continue;
            shown++;
            paid += Math.Clamp(row.Wallet.Progress, 0, 1);
        }

        frame.Fill = shown > 0 ? paid / shown : 0;
        Transform.LocalScale = new Vector3(shown switch { <= 1 => 1.75f, 2 => 1.35f, 3 => 1.1f, _ => 0.9f });
    }
}
