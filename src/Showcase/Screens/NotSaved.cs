/*
 * Shows the save error with a sample message about a full disk, passed as the argument of the
 * localized text.
 */
using Game.UiViews;

namespace Showcase.Screens;

public sealed class NotSaved : ScreenExhibit<UiSaveErrorView>
{
    protected override void Fill(UiSaveErrorView view)
    {
        view.Object.Active = true;
        view.TextError.Value = Samples.Text("ui_save_fault",
            "No space left on device : '/home/ann/.local/share/Holmward/gamedata.bin13.tmp'");
    }
}
