using Libs.OpenUI;

namespace Game.ObjectComponents.Characters;

public class CcResourceHarvest : ObjectComponent
{
    public List<UiViewCanvasParent> UiViewCanvasParents { get; set; } = [];

    public override void Init()
    {
        base.Init();
        Entity.AddCharacterResourceHarvest(this);
        Entity.AddBotCanvasParent(UiViewCanvasParents);
    }
}
