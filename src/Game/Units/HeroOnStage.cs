namespace Game.Units;

/// <summary>Knows the hero, for all that keeps an eye on him. With other clothes he is made anew.</summary>
public sealed class HeroOnStage : LoopModule
{
    /// <summary>Of him with his health over his head, in units of the world.</summary>
    private const float Height = 2.3f, Reach = 0.5f;

    private long _searched = -1;

    /// <summary>Null while there is none.</summary>
    public SceneObject? Hero
    {
        get
        {
            // PERF: many ask, and where there is no hero each would look through the whole stage.
            if (!field.Exists())
            {
                field = _searched == Loop.Clock.Frame ? null : Loop.Stage.FindWithTag(CharactersHelper.MainPlayerTag);
                _searched = Loop.Clock.Frame;
            }

            return field;
        }
    }

    /// <summary>What he covers of the picture, in pixels from the bottom left; empty while he isn't before the camera.</summary>
    public Rect SeenBy(CameraView view)
    {
        if (Hero is not { } hero)
            return default;
        var (feet, aside) = (hero.Transform.Position, Vector3.Transform(new Vector3(Reach, 0, 0), view.Heading));
        var (left, right) = (view.WorldToScreen(feet - aside), view.WorldToScreen(feet + aside + new Vector3(0, Height, 0)));
        // What is behind it is projected upside down.
        return left.Z > 0 && right.Z > 0 ? Rect.FromCorners(left, right) : default;
    }
}
