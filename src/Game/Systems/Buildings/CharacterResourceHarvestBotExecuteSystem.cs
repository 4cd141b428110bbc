/*
 * Each update copies the camera's rotation onto the canvases listed in BotCanvasParent, for
 * characters that are not destroyed, so those canvases stay parallel to the screen.
 */
using Engine.Entities;
using Game.Providers.Cameras;

namespace Game.Systems.Buildings;

/// <summary>What people carry over their heads is turned to the player, whichever way they walk.</summary>
public sealed class CharacterResourceHarvestBotExecuteSystem(GameContext context, IGameCameraProvider cameraProvider)
    : IUpdateSystem
{
    private readonly Group<GameEntity> _group = context.GetGroup(
        GameMatcher.AllOf(GameMatcher.CharacterView, GameMatcher.BotCanvasParent).NoneOf(GameMatcher.Destroyed));

    public void Update()
    {
        var rotation = cameraProvider.Camera.Rotation;
        foreach (var entity in _group)
        {
            foreach (var view in entity.BotCanvasParent.UiViewCanvasParents)
            {
                // A hidden view keeps its old rotation until the first update after it is shown
                // again; a view without a canvas is passed over.
                if (view is { Object.IsActiveInHierarchy: true, Canvas: { } canvas })
                    canvas.Transform.Rotation = rotation;
            }
        }
    }
}
