/*
 * Shows two saved games to choose between, each with a sample mission, date and time.
 */
using Game.UiViews;

namespace Showcase.Screens;

public sealed class ChooseSaveWindow : ScreenExhibit<UiChooseSaveView>
{
    protected override void Fill(UiChooseSaveView view)
    {
        // Inside this method, Fill means the local function below, which hides the override's
        // name.
        Fill(view.ChooseSaveCurrent, "4", "24.12.2030", "09:12");
        Fill(view.ChooseSaveAlternative, "57", "21.12.2030", "06:40");

        void Fill(UiChooseSaveItem item, string mission, string date, string time)
        {
            item.TextLevel.Value = $"{Samples.Text("ui_chooseSave_mission")} {mission}";
            item.TextDate.Value = date;
            item.TextTime.Value = time;
        }
    }
}
