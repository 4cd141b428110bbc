/*
 * Gives its entity two components during Init: itself as the counter trader, and the list of
 * places for the signs over him.
 */
using Libs.OpenUI;

namespace Game.ObjectComponents.Characters;

public class CcCounterTrader : ObjectComponent
{
    /// <summary>What he buys is multiplied by this.</summary>
    public float PurchaseMult { get; set; } = 1;

    /// <summary>
    /// Set this before Init, which passes it to the entity.
    /// </summary>
    public List<UiViewCanvasParent> UiViewCanvasParents { get; set; } = [];

    public override void Init()
    {
        base.Init();
        Entity.AddCharacterCounterTrader(this);
        Entity.AddBotCanvasParent(UiViewCanvasParents);
    }
}
