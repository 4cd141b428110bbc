using Libs.OpenUI;

namespace Game.ObjectComponents.Characters;

public class CcCounterTrader : ObjectComponent
{
    public List<UiViewCanvasParent> UiViewCanvasParents { get; set; } = [];

    public override void Init()
    {
        base.Init();
        Entity.AddCharacterCounterTrader(this);
        Entity.AddBotCanvasParent(UiViewCanvasParents);
    }
}
