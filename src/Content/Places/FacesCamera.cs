using Content.Levels;

namespace Content.Places;

/// <summary>Keeps an object parallel to the screen, so that text in the world isn't distorted.</summary>
internal sealed class FacesCamera : SceneComponent
{
    private static readonly Quaternion Tilt = Rotations.Euler(FollowCameras.Pitch, 0, 0);

    protected override void OnEnabled()
    {
        FaceCamera();
        Loop.Module<MainCamera>().Updated += FaceCamera;
    }

    protected override void OnDisabled() => Loop.Module<MainCamera>().Updated -= FaceCamera;

    private void FaceCamera()
    {
        var rotation = Loop.Module<MainCamera>().View.Heading * Tilt;
        if (Transform.Rotation != rotation)
            Transform.Rotation = rotation;
    }
}
