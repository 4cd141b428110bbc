using Game.UiViews;

namespace Showcase.Screens;

/// <summary>What lies in a chest that has washed ashore.</summary>
public sealed class ChestOffer : ScreenExhibit<UiChestReward>
{
    protected override void Fill(UiChestReward view)
    {
        (view.Caption.Value, view.Icon.Picture) = (Samples.Text("rw_chest_caption"), GameData.GetIcon("ChestWood"));
        view.UiCurrencyView.Set(GameData.GetCurrencyData("RegularCoins"), 240);
        view.ButtonTickets.Object.Active = false;
    }
}
