using Content.Effects;
using Content.Moments;
using Content.Theme;
using Content.Units;
using Game.Units;
using Game.World;

namespace Content.Screens;

/// <summary>Lets the hero turn to the player and hold up the first of the received items, as a 3D model.</summary>
/// <param name="cells">Parent of the cells with the received items.</param>
internal sealed class HoldsUpItem(SceneObject cells) : SceneComponent
{
    /// <summary>Height above the hero's feet at which the item is held, in world units.</summary>
    private const float ItemHeight = 1.9f;

    /// <summary>Size of the item, in world units.</summary>
    private const float Size = 1.6f;

    /// <summary>Degrees by which the item turns to both sides.</summary>
    private const float Swing = 25;

    /// <summary>Seconds in which the item turns to both sides once.</summary>
    private const float SwingSeconds = 2.4f;

    /// <summary>
    /// Time between two searches for the item, in thirtieths of a second. PERF: searching the cells takes time.
    /// </summary>
    private const int SearchInterval = 5;

    private CharacterView? _hero;
    private SceneObject? _item;
    private ModelPicture? _shownPicture;
    private float _time;

    protected override void OnLateUpdate()
    {
        if (Clock.EveryThirtieths(SearchInterval))
            UpdateItem();
        if (!_hero.Exists() || _item is null)
            return;

        _time += Clock.UnscaledDelta;
        _item.Transform.Position = _hero.Transform.Position + new Vector3(0, ItemHeight, 0);
        var turn = 180 - _shownPicture!.Yaw + Swing * MathF.Sin(_time * MathF.Tau / SwingSeconds);
        _item.Transform.Rotation = Loop.Module<MainCamera>().View.Heading * Rotations.Euler(0, turn, 0);
        _item.Transform.LocalScale = new Vector3(Eases.At(Ease.OutBack, MathF.Min(1, _time / 0.35f)));
    }

    protected override void OnDisabled() => Remove();

    /// <summary>Replaces the model if another item has become the first.</summary>
    private void UpdateItem()
    {
        var picture = cells.GetAllInChildren<Image>().Select(static image => image.Picture).OfType<ModelPicture>()
            .FirstOrDefault();
        if (picture == _shownPicture)
            return;

        Remove();
        _shownPicture = picture;
        if (picture is not null)
            Raise(picture);
    }

    private void Raise(ModelPicture picture)
    {
        _hero = Loop.Module<HeroLocator>().Hero?.Get<CharacterView>();
        if (_hero is null)
            return;

        _time = 0;
        _item = CreateModel(picture);
        _hero.Object.Stage.Add(_item);
        _hero.Animator?.SetBool(FigureAnimator.HoldingUp, true);
        _hero.Object.GetInChildren<Expression>()?.Show(Mood.Happy, 4);
        _hero.Transform.Forward = Vector3.Transform(-Vector3.UnitZ, Loop.Module<MainCamera>().View.Heading);
        MomentEffects.StarBorn.Show(_hero.Transform.Position + new Vector3(0, ItemHeight + Size / 2, 0));
    }

    private void Remove()
    {
        if (_hero.Exists())
            _hero.Animator?.SetBool(FigureAnimator.HoldingUp, false);
        _item?.Destroy();
        _hero = null;
        _item = null;
        _shownPicture = null;
    }

    /// <summary>The model of the item, in front of a glow.</summary>
    private static SceneObject CreateModel(ModelPicture picture) => new("Held up")
    {
        Children =
        {
            new SceneObject("Halo")
            {
                Transform = { LocalPosition = new Vector3(0, Size / 2, 0) },
                Components =
                {
                    new SoftLight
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
