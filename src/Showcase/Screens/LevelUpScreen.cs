using Game.Settings.Tables;
using Game.UiViews;

namespace Showcase.Screens;

public sealed class LevelUpScreen : ScreenExhibit<UiLevelUpView>
{
    protected override void Fill(UiLevelUpView view)
    {
        view.TextLevel.Value = "4";
        view.RewardUiCurrencyViewBase.Set(GameData.GetCurrencyData("RegularCoins"), 250);
        view.CurrencyViewButtonReward.Set(GameData.GetCurrencyData("RegularCoins"), 750);
        view.TextButtonRewardCaption.Value = "Take it ×3";
        view.ButtonContinue.Object.Active = view.ButtonTickets.Object.Active = false;
        foreach (var row in GameData.GetDataBase<LevelsData>().GetDataLevelUpgradesByLevel(4))
        {
            var item = view.CollectionLevelUpUnlockedGenericUpgradeItem.AddItem();
            item.Icon.Picture = GameData.GetIcon(row.Icon);
            item.TextCaption.Value = Samples.Text(row.CaptionLoc);
        }
    }
}
