using Content.Models;
using Content.Theme;
using Content.Units;
using Game.Saves;
using Game.Units;

namespace Content.Screens;

/// <summary>The hero demonstrates the selected upgrade.</summary>
internal sealed class UpgradeDemo : HeroDemo
{
    /// <summary>Seconds between two repetitions.</summary>
    private const float RepeatSeconds = 1.9f;

    private static readonly Dictionary<EUpgradeSequenceType, Exercise> Exercises = new()
    {
        [EUpgradeSequenceType.Damage] = new(UnitAnimations.Strike, static () => Gear.Sword[0],
            static () => Beside(Barracks.Dummy, 0.8f))
        {
            // The hero is turned towards the dummy. Seen from the front, the sword would cover his face.
            Turn = 62,
        },
        [EUpgradeSequenceType.Health] = new(FigureAnimator.Stretch),
        [EUpgradeSequenceType.Speed] = new(FigureAnimator.Busy) { ConstantState = FigureAnimator.Speed, Turn = -34 },
        [EUpgradeSequenceType.MaxStack] = new(
            FigureAnimator.Busy, Item: static () => Pictures.Put(Goods.Wool, y: 1.66f, size: 1.1f))
        {
            ConstantState = FigureAnimator.HoldingUp,
        },
        [EUpgradeSequenceType.ObjectsDamageItemTypeAxe] =
            new(UnitAnimations.Chop, static () => Gear.Axe[0], static () => Beside(Trees.Oak[0], 0.6f)),
        [EUpgradeSequenceType.ObjectsDamageItemTypePickaxe] =
            new(UnitAnimations.Mine, static () => Gear.Pickaxe[0], static () => Beside(Nature.Rock[0], 0.7f)),
        [EUpgradeSequenceType.ObjectsDamageItemTypeFishingRod] = new(UnitAnimations.FishCast, static () => Gear.Rod[0]),
        [EUpgradeSequenceType.ObjectsDamageItemTypeScissors] =
            new(UnitAnimations.Shear, static () => Gear.Scissors[0],
                static () => Sheep.Build().Put(1.1f, GroundBesideHero, 0.35f, 30)),
    };

    private Exercise _exercise = Exercises[EUpgradeSequenceType.Damage];
    private float _timeToRepeat;

    public void Begin(EUpgradeSequenceType line)
    {
        _exercise = Exercises[line];
        _timeToRepeat = 0;
        Hold(_exercise.Tool?.Invoke());
        Show(_exercise.Item?.Invoke());
        Hero.Transform.LocalEulerAngles = new Vector3(0, _exercise.Turn, 0);
        foreach (var state in new[] { FigureAnimator.Speed, FigureAnimator.HoldingUp })
            Animator.SetBool(state, state == _exercise.ConstantState);
    }

    protected override void OnLateUpdate()
    {
        Smile(seconds: 1);
        _timeToRepeat -= Clock.UnscaledDelta;
        if (_timeToRepeat > 0)
            return;

        _timeToRepeat = RepeatSeconds;
        Animator.SetTrigger(_exercise.Trigger);
    }

    private static SceneObject Beside(Mesh target, float size) =>
        Pictures.Put(target, 1.15f, GroundBesideHero, -0.25f, -30, size);

    /// <param name="Trigger">Name of the animation that is repeated.</param>
    /// <param name="Item">Creates the object that the hero works on.</param>
    private sealed record Exercise(string Trigger, Func<Mesh>? Tool = null, Func<SceneObject>? Item = null)
    {
        /// <summary>Animation state that is active all the time.</summary>
        public string? ConstantState { get; init; }

        /// <summary>Direction of the hero in degrees. At 0, he faces the player.</summary>
        public float Turn { get; init; } = 4;
    }
}
