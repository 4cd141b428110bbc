namespace Content.Levels;

/// <summary>How a camera stands to whom it follows.</summary>
/// <param name="Offset">From him to the camera, while it heads north.</param>
/// <param name="Pitch">Degrees by which it looks down.</param>
/// <param name="Aside">Degrees by which it looks past him, to the right.</param>
/// <param name="View">Degrees from the lower to the upper edge of the picture.</param>
internal readonly record struct Shot(Vector3 Offset, float Pitch, float Aside, float View);

/// <param name="Hero">Where he is.</param>
/// <param name="Velocity">Units a second, without short steps.</param>
/// <param name="Heading">Degrees, from north to the east, by which the camera has gone round him.</param>
/// <param name="Seconds">That have passed.</param>
/// <param name="IsFirst">Nobody has seen an earlier picture: no need to glide.</param>
internal readonly record struct ShotMoment(GameLoop Loop, Vector3 Hero, Vector3 Velocity, float Heading, float Seconds, bool IsFirst)
{
    /// <summary>Units a second.</summary>
    private const float Walking = 1;

    public bool IsWalking => Velocity.Length() > Walking;
}

/// <summary>Has a say in what a camera shows. It never touches the camera: <see cref="ShotComposer"/> asks it.</summary>
internal interface IShotPart
{
    /// <returns>Degrees by which the camera goes round somebody at this place.</returns>
    float HeadingAt(Vector3 place) => 0;

    /// <param name="shot">What those before it have made of the picture.</param>
    Shot Compose(Shot shot, in ShotMoment now);
}
