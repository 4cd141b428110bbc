namespace Game.World;

/// <summary>Gives access to the hero. His object is replaced when he gets another skin.</summary>
public sealed class HeroLocator : LoopModule
{
    /// <summary>Height of the hero with his health bar, in world units.</summary>
    private const float Height = 2.3f;

    /// <summary>Half of the hero's width, in world units.</summary>
    private const float HalfWidth = 0.5f;

    private long _searchFrame = -1;

    public SceneObject? Hero
    {
        get
        {
            // PERF: only one search per frame, since it goes through all objects if there is no hero.
            if (!field.Exists())
            {
                field = _searchFrame == Loop.Clock.Frame ? null : Loop.Stage.FindWithTag(TriggerZone.HeroTag);
                _searchFrame = Loop.Clock.Frame;
            }

            return field;
        }
    }

    /// <summary>
    /// Returns the screen area that the hero covers, in pixels from the bottom left. Empty if he is behind the camera.
    /// </summary>
    public Rect GetScreenArea(CameraView view)
    {
        if (Hero is not { } hero)
            return default;

        var feet = hero.Transform.Position;
        var halfWidth = Vector3.Transform(new Vector3(HalfWidth, 0, 0), view.Heading);
        var lowerLeft = view.WorldToScreen(feet - halfWidth);
        var upperRight = view.WorldToScreen(feet + halfWidth + new Vector3(0, Height, 0));

        // Positions behind the camera are projected upside down.
        return lowerLeft.Z > 0 && upperRight.Z > 0 ? Rect.FromCorners(lowerLeft, upperRight) : default;
    }
}
