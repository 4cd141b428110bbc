namespace Content.Units;

/// <summary>
/// The line from the camera to the hero, seen from above. Positions relative to it show who covers the hero on the screen.
/// </summary>
internal sealed class HeroSightLine
{
    /// <summary>Half the width of the hero, in world units.</summary>
    public const float HeroHalfWidth = 0.5f;

    /// <summary>Height of a person, in world units.</summary>
    public const float PersonHeight = 1.85f;

    /// <summary>Null while there is no hero. The other values are only valid if there is one.</summary>
    public Vector3? HeroPosition { get; private set; }

    /// <summary>Velocity of the hero, in world units per second.</summary>
    public Vector3 HeroVelocity { get; private set; }

    /// <summary>Horizontal distance between the camera and the hero.</summary>
    public float HeroDepth { get; private set; }

    public Vector3 CameraPosition { get; private set; }

    /// <summary>Horizontal direction from the camera to the hero.</summary>
    public Vector3 Forward { get; private set; }

    /// <summary>Horizontal direction to the right, as seen by the camera.</summary>
    public Vector3 Right { get; private set; }

    /// <summary>Updates the positions of the hero and the camera.</summary>
    public void Update(GameLoop loop, SceneObject? hero)
    {
        var previousPosition = HeroPosition;
        HeroPosition = hero?.Transform.Position;
        if (HeroPosition is not { } heroPosition)
            return;

        HeroVelocity = (heroPosition - (previousPosition ?? heroPosition)) / loop.Clock.Delta;
        CameraPosition = loop.Module<MainCamera>().View.Position;
        var offset = (heroPosition - CameraPosition) with { Y = 0 };
        HeroDepth = MathF.Max(offset.Length(), 1);
        Forward = offset / HeroDepth;
        Right = Vector3.Cross(Vector3.UnitY, Forward);
    }

    /// <returns>X is the distance to the right of the line, and Y the distance from the camera.</returns>
    public Vector2 ToView(Vector3 position) => ToViewOffset(position - CameraPosition);

    public Vector2 ToViewOffset(Vector3 offset) => new(Vector3.Dot(offset, Right), Vector3.Dot(offset, Forward));

    /// <summary>
    /// Whether something at this distance from the camera can overlap the hero. Otherwise, it is seen below or above him.
    /// </summary>
    public bool CanOverlapHero(float depth, float height)
    {
        var cameraHeight = CameraPosition.Y - HeroPosition!.Value.Y;
        var isAboveFeet = depth > HeroDepth * (cameraHeight - height) / cameraHeight;
        var isBelowHat = depth * (cameraHeight - PersonHeight) < HeroDepth * cameraHeight;
        return isAboveFeet && isBelowHat;
    }

    /// <summary>
    /// Returns the distance to the side of the hero at which somebody is seen beside him, with a gap between them.
    /// </summary>
    /// <param name="depth">Distance from the camera.</param>
    public float GetMinSideDistance(float depth, float halfWidth, float gap) =>
        HeroHalfWidth * depth / HeroDepth + halfWidth + gap;
}
