/*
 * Turns the active canvases above characters in each update, for entities that have a character
 * view and a canvas parent and aren't destroyed.
 */
using Game.World;

namespace Game.Harvest;

/// <summary>Keeps the signs above workers and customers parallel to the screen.</summary>
public sealed class CharacterResourceHarvestBotExecuteSystem(GameContext gameContext, IGameCameraProvider gameCameraProvider)
    : IUpdateSystem
{
    private readonly Group<GameEntity> _group = gameContext.GetGroup(
        GameMatcher.AllOf(GameMatcher.CharacterView, GameMatcher.BotCanvasParent).NoneOf(GameMatcher.Destroyed));

    public void Update()
    {
        // One direction serves all signs: the Z axis turned by the camera's rotation. Aiming each
        // sign at the camera's position would tilt them against each other.
        var forward = Vector3.Transform(Vector3.UnitZ, gameCameraProvider.Camera.Rotation);
        foreach (var entity in _group)
        {
            foreach (var sign in entity.BotCanvasParent.UiViewCanvasParents)
            {
                if (sign is { Object.IsActiveInHierarchy: true, Canvas: { } canvas })
                    canvas.Transform.Forward = forward;
            }
        }
    }
}
