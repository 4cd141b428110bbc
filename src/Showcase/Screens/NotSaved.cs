using Game.UiViews;

namespace Showcase.Screens;

public sealed class NotSaved : ScreenExhibit<UiSaveFaultView>
{
    protected override void Fill(UiSaveFaultView view)
    {
        view.Object.Active = true;
        view.TextFault.Value = Samples.Text("ui_save_fault",
            "No space left on device : '/home/ann/.local/share/Holmward/gamedata.bin13.tmp'");
    }
}
