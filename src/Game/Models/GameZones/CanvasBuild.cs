/*
 * Holds two optional panels of a building's canvas and lets the container inject them when
 * InjectParts is called.
 */
using Engine.Composition;
using Libs.OpenUI;

namespace Game.Models.GameZones;

/// <summary>The prices of a building or of its next level.</summary>
public sealed class CanvasBuild : CanvasTriggerZone
{
    public UiView? CollectionCanvasResourcesMarketInfo { get; init; }

    public UiView? CollectionUiCanvasResourcesButton { get; init; }

    public void InjectParts(Container container)
    {
        // Either part may be unset and is then passed over.
        foreach (var part in new[] { CollectionCanvasResourcesMarketInfo, CollectionUiCanvasResourcesButton })
        {
            if (part is not null)
                container.Inject(part);
        }
    }
}
