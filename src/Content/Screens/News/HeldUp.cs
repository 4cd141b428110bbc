using Content.Effects;
using Content.Moments;
using Content.Theme;
using Content.Units;
using Game.Units;

namespace Content.Screens;

/// <summary>The hero turns to the player and holds up the first of what he has won, as large as life.</summary>
/// <param name="cells">In which all of it lies.</param>
internal sealed class HeldUp(SceneObject cells) : SceneComponent
{
    /// <summary>Units over his feet, and how large a thing may be there.</summary>
    private const float Hands = 1.9f, Size = 1.6f;

    /// <summary>Degrees to both sides in which it is shown, and seconds for that.</summary>
    private const float Swing = 25, SwingSeconds = 2.4f;

    /// <summary>PERF: all cells are asked.</summary>
    private const int FramesBetween = 5;

    private CharacterView? _hero;
    private SceneObject? _thing;
    private ModelPicture? _shown;
    private float _played;

    protected override void OnLateUpdate()
    {
        if (Clock.Frame % FramesBetween == 0)
            Look();
        if (!_hero.Exists() || _thing is null)
            return;
        _played += Clock.UnscaledDelta;
        _thing.Transform.Position = _hero.Transform.Position + new Vector3(0, Hands, 0);
        _thing.Transform.Rotation = Loop.Module<MainCamera>().View.Heading * Rotations.Euler(0,
            180 - _shown!.Yaw + Swing * MathF.Sin(_played * MathF.Tau / SwingSeconds), 0);
        _thing.Transform.LocalScale = new Vector3(Eases.At(Ease.OutBack, MathF.Min(1, _played / 0.35f)));
    }

    protected override void OnDisabled() => Drop();

    private void Look()
    {
        var shown = cells.GetAllInChildren<Image>().Select(static image => image.Picture).OfType<ModelPicture>()
            .FirstOrDefault();
        if (shown == _shown)
            return;
        Drop();
        if ((_shown = shown) is not null)
            Raise(shown!);
    }

    private void Raise(ModelPicture picture)
    {
        _hero = Loop.Module<HeroOnStage>().Hero?.Get<CharacterView>();
        if (_hero is null)
            return;
        _played = 0;
        _hero.Object.Stage.Add(_thing = Copy(picture));
        _hero.Animator?.SetBool(FigureAnimator.HoldingUp, true);
        _hero.Object.GetInChildren<Expression>()?.Show(Mood.Happy, 4);
        _hero.Transform.Forward = Vector3.Transform(-Vector3.UnitZ, Loop.Module<MainCamera>().View.Heading);
        MomentEffects.StarBorn.Show(_hero.Transform.Position + new Vector3(0, Hands + Size / 2, 0));
    }

    private void Drop()
    {
        if (_hero.Exists())
            _hero.Animator?.SetBool(FigureAnimator.HoldingUp, false);
        _thing?.Destroy();
        (_hero, _thing, _shown) = (null, null, null);
    }

    /// <summary>As large as he can carry.</summary>
    private static SceneObject Copy(ModelPicture picture) => new("Held up")
    {
        Children =
        {
            new SceneObject("Halo")
            {
                Transform = { LocalPosition = new Vector3(0, Size / 2, 0) },
                Components =
                {
                    new Gleam
                    {
                        Size = new Vector2(Size * 0.85f),
                        Stands = true,
                        Seconds = 6,
                        Color = Color.Hex("#FFE9A0").WithAlpha(0.8f),
                        Strength = new() { { 0, 0 }, { 0.05f, 1 }, { 0.7f, 0.8f }, { 1, 0 } },
                    },
                },
            },
            Pictures.Model(picture, Size),
        },
    };
}
