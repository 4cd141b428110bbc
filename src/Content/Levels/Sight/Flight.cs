namespace Content.Levels;

/// <summary>How a camera looks at a place.</summary>
/// <param name="Middle">What is in the middle of the picture.</param>
/// <param name="Pitch">Degrees by which it looks down.</param>
/// <param name="Turn">Degrees; 0 looks to the north.</param>
public readonly record struct Sight(Vector3 Middle, float Distance, float Pitch, float Turn)
{
    public static Sight Between(in Sight from, in Sight to, float share) => new(
        Vector3.Lerp(from.Middle, to.Middle, share),
        float.Lerp(from.Distance, to.Distance, share),
        float.Lerp(from.Pitch, to.Pitch, share),
        float.Lerp(from.Turn, to.Turn, share));

    public void Place(VirtualCamera camera)
    {
        var look = Rotations.Euler(Pitch, Turn, 0);
        camera.Transform.Rotation = look;
        camera.Transform.Position = Middle - Vector3.Transform(Vector3.UnitZ, look) * Distance;
        camera.Snap();
    }
}

/// <summary>A slow way of the camera past something worth looking at.</summary>
public readonly record struct Flight(Sight From, Sight To)
{
    /// <summary>Round a building, coming nearer.</summary>
    public static Flight Round(Vector3 foot, float height, float turn = 0)
    {
        var middle = foot + new Vector3(0, height * 0.45f, 0);
        return new Flight(new Sight(middle, 13 + height * 2.2f, 27, turn - 32),
            new Sight(middle, 10 + height * 1.9f, 21, turn + 12));
    }

    public void Show(VirtualCamera camera, float share) => Sight.Between(From, To, share).Place(camera);
}
