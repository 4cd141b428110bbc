using Content.Levels;

namespace Content.Places;

/// <summary>
/// What is written in the world turns with the camera and leans back like it, so that it is seen as it is drawn.
/// </summary>
internal sealed class FacesCamera : SceneComponent
{
    private static readonly Quaternion Lean = Rotations.Euler(PlayCameras.Pitch, 0, 0);

    protected override void OnEnabled()
    {
        Turn();
        Loop.Module<MainCamera>().Updated += Turn;
    }

    protected override void OnDisabled() => Loop.Module<MainCamera>().Updated -= Turn;

    private void Turn()
    {
        var wanted = Loop.Module<MainCamera>().View.Heading * Lean;
        if (Transform.Rotation != wanted)
            Transform.Rotation = wanted;
    }
}
