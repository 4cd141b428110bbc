/*
 * Gives its entity two components during Init: itself as the transporter, and the places for his
 * signs.
 */
using Libs.OpenUI;

namespace Game.ObjectComponents.Characters;

public class CcResourceTransporter : ObjectComponent
{
    /// <summary>
    /// Set this before Init, which passes it on.
    /// </summary>
    public List<UiViewCanvasParent> UiViewCanvasParents { get; set; } = [];

    public override void Init()
    {
        base.Init();
        Entity.AddCharacterResourceTransporter(this);
        Entity.AddBotCanvasParent(UiViewCanvasParents);
    }
}
