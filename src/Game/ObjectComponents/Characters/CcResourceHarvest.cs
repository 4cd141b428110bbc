/*
 * Gives its entity two components during Init: itself as the resource harvester, and the list of
 * places for the signs over him.
 */
using Libs.OpenUI;

namespace Game.ObjectComponents.Characters;

public class CcResourceHarvest : ObjectComponent
{
    /// <summary>The ids of what he may harvest.</summary>
    public IReadOnlyList<string> AllowedResources { get; set; } = [];

    /// <summary>
    /// Set this before Init, which passes it to the entity.
    /// </summary>
    public List<UiViewCanvasParent> UiViewCanvasParents { get; set; } = [];

    public override void Init()
    {
        base.Init();
        Entity.AddCharacterResourceHarvest(this);
        Entity.AddBotCanvasParent(UiViewCanvasParents);
    }
}
