namespace Content.Levels;

/// <summary>A position of the camera, given by the point that it looks at.</summary>
/// <param name="Middle">The point in the middle of the screen.</param>
/// <param name="Pitch">In degrees, downwards.</param>
/// <param name="Turn">In degrees from north.</param>
public readonly record struct CameraOrbit(Vector3 Middle, float Distance, float Pitch, float Turn)
{
    public static CameraOrbit Between(in CameraOrbit from, in CameraOrbit to, float fraction) => new(
        Vector3.Lerp(from.Middle, to.Middle, fraction),
        float.Lerp(from.Distance, to.Distance, fraction),
        float.Lerp(from.Pitch, to.Pitch, fraction),
        float.Lerp(from.Turn, to.Turn, fraction));

    public void ApplyTo(VirtualCamera camera)
    {
        var rotation = Rotations.Euler(Pitch, Turn, 0);
        camera.Transform.Rotation = rotation;
        camera.Transform.Position = Middle - Vector3.Transform(Vector3.UnitZ, rotation) * Distance;
        camera.Snap();
    }
}

/// <summary>A slow camera movement that shows something worth looking at.</summary>
public readonly record struct CameraFlight(CameraOrbit From, CameraOrbit To)
{
    /// <summary>Circles a building while moving closer.</summary>
    public static CameraFlight Around(Vector3 position, float height, float turn = 0)
    {
        var middle = position + new Vector3(0, height * 0.45f, 0);
        return new CameraFlight(
            From: new CameraOrbit(middle, Distance: 13 + height * 2.2f, Pitch: 27, Turn: turn - 32),
            To: new CameraOrbit(middle, Distance: 10 + height * 1.9f, Pitch: 21, Turn: turn + 12));
    }

    public void ApplyTo(VirtualCamera camera, float fraction) => CameraOrbit.Between(From, To, fraction).ApplyTo(camera);
}
